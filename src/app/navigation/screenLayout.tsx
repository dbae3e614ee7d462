import { useIsFocused } from '@react-navigation/native';
import type { PropsWithChildren, ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { Boundary } from '../../ui/Boundary';
import { DidNotLoad } from '../../ui/DidNotLoad';
import { Page } from '../../ui/Page';
import { SettlingView } from '../../ui/SettlingView';

interface Props extends PropsWithChildren {
  /** Continues when the screen is broken and there is no way back. */
  onSkip?: () => void;
}

/**
 * If the screen breaks, an error takes its place, and the toolbar and tabs stay. While another screen
 * slides over it, it takes no presses.
 */
export const WholeScreen = ({ onSkip, children }: Props) => (
  <SettlingView isInFront={useIsFocused()} style={styles.screen}>
    <Boundary
      fallback={(retry) => (
        <Page footer={onSkip && <AwesomeButton text="Continue" onPress={onSkip} />}>
          <DidNotLoad what="This page" onRetry={retry} />
        </Page>
      )}
    >
      {children}
    </Boundary>
  </SettlingView>
);

/** Puts each screen of a navigator into a `WholeScreen`. */
export const screenLayout = ({ children }: { children: ReactElement }) => (
  <WholeScreen>{children}</WholeScreen>
);

const styles = StyleSheet.create({ screen: { flex: 1 } });
