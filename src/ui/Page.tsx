import type { ComponentProps, ReactNode, Ref } from 'react';
import { type ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Background } from './Background';
import { RefreshControl } from './RefreshControl';
import { Scroller } from './Scroller';

/** The properties of the background. */
type BackgroundProps = Pick<
  ComponentProps<typeof Background>,
  'image' | 'backgroundColor' | 'solid'
>;

interface Props extends BackgroundProps {
  /** Reloads the page. Without it, the page can't be pulled to refresh. */
  onRefresh?: () => void;
  isRefreshing?: boolean;
  /** The style of the scrolling content. */
  style?: StyleProp<ViewStyle>;
  /** An element that stays at the bottom while the page scrolls, usually the main button. */
  footer?: ReactNode;
  testID?: string;
  children: ReactNode;
  ref?: Ref<ScrollView>;
}

/** The body of a screen. It scrolls above the edition's background. */
export const Page = ({
  onRefresh,
  isRefreshing = false,
  style,
  footer,
  testID,
  children,
  ref,
  ...background
}: Props) => (
  <View style={styles.page}>
    <Scroller
      ref={ref}
      testID={testID}
      automaticallyAdjustKeyboardInsets
      keyboardShouldPersistTaps="handled"
      refreshControl={
        onRefresh && <RefreshControl refreshing={isRefreshing} onRefresh={onRefresh} />
      }
      contentContainerStyle={[styles.content, style]}
    >
      {children}
    </Scroller>
    {footer && <View style={styles.footer}>{footer}</View>}
    <Background {...background} />
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flexGrow: 1, alignItems: 'center', paddingTop: 15, paddingBottom: 40 },
  footer: {
    alignItems: 'center',
    paddingBottom: 10,
    borderTopWidth: 1,
    borderTopColor: 'rgba(150, 160, 170, 0.35)',
  },
});
