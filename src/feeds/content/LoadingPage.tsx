import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { Colors } from '../../account/Colors';
import type { ServerDataState } from '../../lib/server/useServerData';
import { ListStatus } from '../../ui/List';
import { Page } from '../../ui/Page';

interface Props {
  page: ServerDataState<unknown>;
  /** "The article" */
  what: string;
  /** Shows while the page is loading, in place of a spinner. */
  skeleton?: ReactElement;
}

/** Shows that an article or the like is loading or didn't load, on the same white background. */
export const LoadingPage = ({ page, ...rows }: Props) => (
  <Page solid backgroundColor={Colors.offWhite} style={styles.page}>
    <ListStatus list={page} textColor={Colors.gray6} {...rows} />
  </Page>
);

const styles = StyleSheet.create({ page: { justifyContent: 'center' } });
