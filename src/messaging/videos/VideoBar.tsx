import { Image, Pressable, StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Slider } from '../../platform/slider';
import { Dimensions } from '../../ui/Dimensions';
import { Ion, type IonName } from '../../ui/icons/Ion';
import { Text } from '../../ui/Text';
import type { VideoMessage } from './DozovErirManager';

interface Props {
  message: VideoMessage;
  isStarted: boolean;
  isPaused: boolean;
  /** The position in seconds, like the duration. */
  time: number;
  duration: number;
  onPlay: () => void;
  /** The member started dragging the slider. */
  onHold: () => void;
  onSeek: (seconds: number) => void;
  onClose: () => void;
}

/** The bar below a video: its title before the start, and its controls afterwards. */
export const VideoBar = ({ message, isStarted, isPaused, onPlay, onClose, ...slider }: Props) => (
  <View style={styles.bar}>
    {isStarted ? (
      <>
        <IconButton
          icon={isPaused ? 'play' : 'pause'}
          label={isPaused ? 'Play' : 'Pause'}
          onPress={onPlay}
        />
        <Slider
          label="Position"
          value={slider.time}
          maximum={slider.duration}
          color={Colors.primary()}
          trackColor={Colors.shadow3}
          onStart={slider.onHold}
          onChange={slider.onSeek}
          style={styles.slider}
        />
      </>
    ) : (
      <Pressable role="button" style={styles.title} onPress={onPlay}>
        <Image source={{ uri: message.thumbnail }} style={styles.thumbnail} />
        <View style={[styles.button, styles.overlay]}>
          <Ion name="play" size={26} color="white" />
        </View>
        <Text style={styles.text} numberOfLines={2}>
          {message.message}
        </Text>
      </Pressable>
    )}
    <IconButton icon="close" label="Close" onPress={onClose} />
  </View>
);

interface IconButtonProps {
  icon: IonName;
  label: string;
  onPress: () => void;
}

const IconButton = ({ icon, label, onPress }: IconButtonProps) => (
  <Pressable role="button" aria-label={label} style={styles.button} onPress={onPress}>
    <Ion name={icon} size={26} color="white" />
  </Pressable>
);

const styles = StyleSheet.create({
  bar: { height: 50, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  button: { width: 50, height: 50, alignItems: 'center', justifyContent: 'center' },
  title: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  thumbnail: { width: 50, height: 50 },
  overlay: { position: 'absolute', backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  text: { flex: 1, marginLeft: 12, color: 'white', fontSize: 16, fontWeight: 'bold' },
  slider: { width: Dimensions.SCREEN_WIDTH * 0.7 },
});
