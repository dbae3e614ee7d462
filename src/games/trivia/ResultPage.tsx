import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Colors } from '../../account/Colors';
import { Page } from '../../ui/Page';

/** The black page after a game. */
export const ResultPage = ({ children }: { children: ReactNode }) => (
  <Page solid backgroundColor={Colors.shadow} style={styles.page}>
    {children}
  </Page>
);

const styles = StyleSheet.create({ page: { justifyContent: 'center', paddingHorizontal: 15 } });
