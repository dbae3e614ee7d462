import { DidNotLoad } from '../../ui/DidNotLoad';
import { Loader } from '../../ui/Loader';
import { Page } from '../../ui/Page';

interface Props {
  hasFailed: boolean;
  retry: () => void;
}

/** Shown while an order is loading or if it didn't load. */
export const LoadingOrder = ({ hasFailed, retry }: Props) =>
  hasFailed ? (
    <Page>
      <DidNotLoad what="Your order" onRetry={retry} />
    </Page>
  ) : (
    <Loader />
  );
