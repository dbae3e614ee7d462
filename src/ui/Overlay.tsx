/*
 * Draws what the modal window holds: one of three ready-made cards, or any component, centred on a
 * dark backdrop that keeps clear of the system bars. A given type selects the card, and the
 * remaining props are handed on to it. With a frame, the content goes into a scrolling panel whose
 * close button shuts the window through the shared rnModal handle and then tells the opener.
 */
import type { ReactElement, ReactNode } from 'react';
import { ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';
import { Colors } from '../account/Colors';
import { handles } from '../lib/handles';
import { Live } from '../lib/rendering/useLive';
import { platformName } from '../platform/platformName';
import { AlertCard } from './AlertCard';
import { ConfirmCard } from './ConfirmCard';
import { ForkCard, type ForkOption } from './ForkCard';
import { Ion } from './icons/Ion';

interface Props {
  /** The card to show instead of a component. */
  type?: 'alert' | 'confirm' | 'fork';
  /**
   * Ignored when `type` is set.
   */
  component?: ReactElement;
  /** Puts the component in a white, scrolling panel with a close button. A `ModalCard` doesn't need it. */
  isFramed?: boolean;
  headline?: string;
  text?: string;
  /**
   * The label of the alert's button, or of the confirming button of a confirm card. A fork doesn't
   * receive it.
   */
  buttonText?: string;
  cancelText?: string;
  confirmCallback?: () => void;
  cancelCallback?: () => void;
  forkOptions?: readonly ForkOption[];
  /** Called by the close button of the frame. */
  onCloseCallback?: () => void;
}

/** The content of the modal window: a card or a component above the dimmed screen. */
export function Overlay({ type, component, isFramed, onCloseCallback, ...card }: Props) {
  // The window closes before the callback runs, so a callback that opens the next modal doesn't
  // have it closed again at once.
  const close = () => {
    handles.rnModal?.closeModal();
    onCloseCallback?.();
  };
  // With neither a type nor a component, this is undefined and only the backdrop shows.
  const content = type ? cardOf(type, card) : component && <Live>{component}</Live>;
  return (
    <View style={styles.backdrop}>
      <View style={styles.area}>
        {isFramed ? (
          <Panel onClose={close}>{content}</Panel>
        ) : (
          <View style={styles.centred}>{content}</View>
        )}
      </View>
    </View>
  );
}

/**
 * Takes out the two props that not every card gets under the same name, and spreads the rest. A
 * fork without options still gets an empty list.
 */
function cardOf(
  type: 'alert' | 'confirm' | 'fork',
  { forkOptions = [], buttonText, ...card }: Props,
) {
  switch (type) {
    case 'alert':
      return <AlertCard {...card} buttonText={buttonText} />;
    case 'confirm':
      return <ConfirmCard {...card} confirmText={buttonText} />;
    case 'fork':
      return <ForkCard {...card} options={forkOptions} />;
  }
}

/**
 * The close button is a sibling of the scroll view, so it stays in its corner while the content
 * moves, and it comes second to lie on top. The scroll view may shrink but not grow: short content
 * gives a low panel, and tall content scrolls.
 */
const Panel = ({ onClose, children }: { onClose: () => void; children: ReactNode }) => (
  <View style={styles.panel}>
    <ScrollView
      testID="Modal Scroll"
      style={styles.scroll}
      contentContainerStyle={styles.scrolled}
      nestedScrollEnabled
    >
      {children}
    </ScrollView>
    <CloseButton onPress={onClose} />
  </View>
);

/**
 * The touch area is 50 points wide around a disc of 40, and hangs 20 points over the panel's
 * corner. That is also the side margin of the area, so it ends at the screen's edge.
 */
function CloseButton({ onPress }: { onPress: () => void }) {
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel="Close"
      testID="Close Modal Button"
      onPress={onPress}
      style={styles.close}
    >
      <View style={styles.disc}>
        <Ion name="md-close-circle" size={platformName === 'ios' ? 39 : 40} color={Colors.shadow} />
      </View>
    </TouchableOpacity>
  );
}

/** The sizes of the phone's system bars, because the window extends below them. */
const bars = { top: 0, bottom: 0, ...initialWindowMetrics?.insets };

const styles = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,.8)' },
  area: {
    flex: 1,
    justifyContent: 'center',
    marginTop: 20 + bars.top,
    marginBottom: 20 + bars.bottom,
    marginHorizontal: 20,
  },
  centred: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  panel: { flexShrink: 1 },
  scroll: { flexGrow: 0, flexShrink: 1, backgroundColor: Colors.offWhite, borderRadius: 10 },
  scrolled: { backgroundColor: 'white' },
  close: {
    position: 'absolute',
    top: -20,
    right: -20,
    width: 50,
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 25,
  },
  disc: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'white',
    borderRadius: 20,
  },
});
