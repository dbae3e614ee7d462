import { Colors } from '../../account/Colors';
import type { ServerDataState } from '../../lib/server/useServerData';
import { NoRows } from '../../ui/List';
import { Page } from '../../ui/Page';

interface Props {
  page: ServerDataState<unknown>;
  /** "The article" */
  what: string;
}

/** Stands in for something to read until it comes, on the same white ground. */
export const LoadingPage = ({ page, what }: Props) => (
  <Page solid backgroundColor={Colors.offWhite}>
    <NoRows list={page} what={what} textColor={Colors.gray6} />
  </Page>
);
