import { useIsFocused } from '@react-navigation/native';
import type { PropsWithChildren, ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { Boundary } from '../../ui/Boundary';
import { DidNotLoad } from '../../ui/DidNotLoad';
import { Page } from '../../ui/Page';
import { SettlingView } from '../../ui/SettlingView';

interface Props extends PropsWithChildren {
  /** The way on, where there is no way back. */
  onSkip?: () => void;
}

/**
 * A screen that breaks says so in its own place: the toolbar, the tabs and the way back stay. While
 * another one slides over it, it takes no presses.
 */
export const WholeScreen = ({ onSkip, children }: Props) => (
  <SettlingView isInFront={useIsFocused()} style={styles.screen}>
    <Boundary
      instead={(retry) => (
        <Page footer={onSkip && <AwesomeButton text="Continue" onPress={onSkip} />}>
          <DidNotLoad what="This page" onRetry={retry} />
        </Page>
      )}
    >
      {children}
    </Boundary>
  </SettlingView>
);

/** Makes a `WholeScreen` of each screen of a navigator. */
export const screenLayout = ({ children }: { children: ReactElement }) => (
  <WholeScreen>{children}</WholeScreen>
);

const styles = StyleSheet.create({ screen: { flex: 1 } });
