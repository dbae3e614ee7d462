import type { ComponentType } from 'react';
import { StyleSheet } from 'react-native';
import { Page } from './Page';

/** Turns a tile of a feed into a screen by putting it on a page. */
export const onPage =
  <Props extends object>(Part: ComponentType<Props>) =>
  (props: Props & { navigation?: object }) =>
    props.navigation ? (
      <Page style={styles.page}>
        <Part {...props} />
      </Page>
    ) : (
      <Part {...props} />
    );

const styles = StyleSheet.create({
  page: { justifyContent: 'center', paddingTop: 0, paddingBottom: 0 },
});
