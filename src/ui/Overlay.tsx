import type { ReactElement, ReactNode } from 'react';
import { ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';
import { Colors } from '../account/Colors';
import { handles } from '../lib/handles';
import { Live } from '../lib/useLive';
import { platformName } from '../platform/platformName';
import { AlertCard } from './AlertCard';
import { ConfirmCard } from './ConfirmCard';
import { Dimensions } from './Dimensions';
import { ForkCard, type ForkOption } from './ForkCard';
import { Ion } from './icons/Ion';
import { type ModalSettings, modalSettingsOf } from './modalSettings';

interface Props {
  /** "alert", "confirm" and "fork" draw that card, all others the component. */
  type?: string;
  component?: ReactElement;
  headline?: string;
  text?: string;
  buttonText?: string;
  cancelText?: string;
  confirmCallback?: () => void;
  cancelCallback?: () => void;
  forkOptions?: readonly ForkOption[];
  /** Belongs to the frame's own close button. */
  onCloseCallback?: () => void;
}

/** The frame in which the modal window shows a card or a component, over the dimmed screen. */
export function Overlay({ type = 'default', component, onCloseCallback, ...card }: Props) {
  const close = () => {
    handles.rnModal?.closeModal();
    onCloseCallback?.();
  };
  const closeButton = type.includes('default') && <CloseButton onPress={close} />;
  const drawn = cardOf(type, card);
  const live = component && <Live>{component}</Live>;
  const settings = drawn || !component ? { disableScrolling: true } : modalSettingsOf(component);

  return (
    <View style={styles.backdrop}>
      <View style={styles.area}>
        {settings.disableScrolling ? (
          <>
            <View style={styles.centred}>{drawn || live}</View>
            {closeButton}
          </>
        ) : (
          <Panel settings={settings} content={live} closeButton={closeButton} />
        )}
      </View>
    </View>
  );
}

function cardOf(type: string, { forkOptions = [], buttonText, ...card }: Props) {
  switch (type) {
    case 'alert':
      return <AlertCard {...card} buttonText={buttonText} />;
    case 'confirm':
      return <ConfirmCard {...card} confirmText={buttonText} />;
    case 'fork':
      return <ForkCard {...card} options={forkOptions} />;
    default:
      return null;
  }
}

interface PanelProps {
  settings: ModalSettings;
  content: ReactNode;
  closeButton: ReactNode;
}

function Panel({ settings, content, closeButton }: PanelProps) {
  const { topRubberBandColor = Colors.offWhite, bottomRubberBandColor = Colors.offWhite } =
    settings;
  return (
    <View style={styles.panel}>
      <View style={styles.bands}>
        <View style={[styles.band, { backgroundColor: topRubberBandColor }]} />
        <View style={[styles.band, styles.bottom, { backgroundColor: bottomRubberBandColor }]} />
      </View>
      <ScrollView
        testID="Modal Scroll"
        style={styles.scroll}
        contentContainerStyle={styles.scrolled}
        nestedScrollEnabled
      >
        {content}
      </ScrollView>
      {closeButton}
    </View>
  );
}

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

/** The window reaches under the phone's own bars. */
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
  bands: { ...StyleSheet.absoluteFill, overflow: 'hidden', borderRadius: 10 },
  band: { position: 'absolute', left: 0, right: 0, height: Dimensions.SCREEN_HEIGHT / 3 },
  bottom: { bottom: 0 },
  scroll: { flexGrow: 0, flexShrink: 1, borderRadius: 10 },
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
