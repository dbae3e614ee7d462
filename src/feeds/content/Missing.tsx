import { Empty } from '../../ui/Empty';
import { Page } from '../../ui/Page';

/** Stands in for something to read that did not come. The next return to the app asks for it again. */
export const Missing = ({ what }: { what: 'article' | 'page' }) => (
  <Page>
    <Empty icon="fontawesome|newspaper-o" message={`This ${what} is not available right now.`} />
  </Page>
);
