import { type ReactNode, useRef, useState } from 'react';
import {
  ActivityIndicator,
  Animated,
  Easing,
  Pressable,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';

export interface RaisedButtonProps {
  /** The height of the raised face, in points. */
  raiseLevel?: number;
  borderColor?: string;
  borderRadius?: number;
  borderWidth?: number;
  paddingTop?: number;
  paddingHorizontal?: number;
  paddingBottom?: number;
  /** Fills the available width and ignores `width`. */
  stretch?: boolean;
  /** An element on the face, behind the label. */
  ExtraContent?: ReactNode;
  /** Lets the face bounce after a press. */
  springRelease?: boolean;
  /** The opacity and colour of the face while it is pressed. */
  activeOpacity?: number;
  backgroundActive?: string;
  /** The colour of the shadow. */
  backgroundShadow?: string;
  /** The colour of a bar that shows while the button has no content. */
  backgroundPlaceholder?: string;
  /** After a press, the face fills with `backgroundProgress`. Other presses are ignored until it is full. */
  progress?: boolean;
  progressLoadingTime?: number;
  backgroundProgress?: string;
  /** The colour of a spinner that replaces the label meanwhile. */
  activityColor?: string;
  disabled?: boolean;
  /** Keeps the button pressed, as the chosen one of several. */
  isSelected?: boolean;
  onPress?: () => void;
  testID?: string;
}

interface Props extends RaisedButtonProps {
  faceColor: string;
  sideColor: string;
  height: number;
  width: number;
  shadowStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A button with a raised face that goes down when it is pressed. */
export function RaisedButton({
  faceColor,
  sideColor,
  height,
  width,
  shadowStyle,
  children,
  raiseLevel = 4,
  borderColor,
  borderRadius = 7,
  borderWidth = 0,
  paddingTop = 0,
  paddingHorizontal = 0,
  paddingBottom = 0,
  stretch = false,
  ExtraContent,
  springRelease = true,
  activeOpacity = 1,
  backgroundActive = 'transparent',
  backgroundShadow,
  backgroundPlaceholder = 'transparent',
  progress = false,
  progressLoadingTime = 3000,
  backgroundProgress = 'transparent',
  activityColor,
  disabled = false,
  isSelected,
  onPress,
  testID,
}: Props) {
  const depth = useRef(new Animated.Value(0)).current;
  const filled = useRef(new Animated.Value(0)).current;
  const [isPressed, setIsPressed] = useState(false);
  const [isBusy, setIsBusy] = useState(false);

  const sink = () => {
    setIsPressed(true);
    Animated.timing(depth, {
      toValue: raiseLevel,
      duration: 60,
      easing: Easing.out(Easing.quad),
      useNativeDriver: true,
    }).start();
  };
  const rise = () => {
    setIsPressed(false);
    const release = { toValue: 0, useNativeDriver: true };
    if (springRelease) Animated.spring(depth, { ...release, speed: 40, bounciness: 9 }).start();
    else Animated.timing(depth, { ...release, duration: 100 }).start();
  };
  const press = () => {
    onPress?.();
    if (!progress) return;
    setIsBusy(true);
    filled.setValue(0);
    Animated.timing(filled, {
      toValue: 1,
      duration: progressLoadingTime,
      easing: Easing.linear,
      useNativeDriver: true,
    }).start(() => setIsBusy(false));
  };

  const shape = { borderRadius };
  const isBare = !children && !ExtraContent;
  return (
    <Pressable
      role="button"
      aria-selected={isSelected}
      testID={testID}
      disabled={disabled || isBusy}
      onPressIn={sink}
      onPressOut={rise}
      onPress={press}
      style={[styles.container, shape, { height }, stretch ? styles.stretched : { width }]}
    >
      <View
        style={[
          styles.side,
          shape,
          shadowStyle,
          // With an elevation, the side would cover the face.
          { top: raiseLevel, bottom: -raiseLevel, backgroundColor: sideColor, elevation: 0 },
          backgroundShadow ? { boxShadow: `0 3px 0 ${backgroundShadow}` } : undefined,
        ]}
      />
      <Animated.View
        style={[
          styles.face,
          shape,
          {
            backgroundColor: faceColor,
            borderColor,
            borderWidth,
            paddingTop,
            paddingHorizontal,
            paddingBottom,
            // A disabled button is flat.
            transform: [{ translateY: disabled ? raiseLevel : depth }],
          },
          isPressed && { opacity: activeOpacity },
        ]}
      >
        {ExtraContent}
        {progress && (
          <Animated.View
            style={[
              StyleSheet.absoluteFill,
              styles.progress,
              { backgroundColor: backgroundProgress, transform: [{ scaleX: filled }] },
            ]}
          />
        )}
        {isBare && (
          <View style={[styles.placeholder, { backgroundColor: backgroundPlaceholder }]} />
        )}
        {isBusy && activityColor ? <ActivityIndicator color={activityColor} /> : children}
        {isPressed && (
          <View
            pointerEvents="none"
            style={[StyleSheet.absoluteFill, { backgroundColor: backgroundActive }]}
          />
        )}
      </Animated.View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  container: { maxWidth: '100%' },
  stretched: { width: '100%' },
  side: { position: 'absolute', left: 0, right: 0 },
  face: { flex: 1, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  progress: { transformOrigin: 'left' },
  placeholder: { width: '60%', height: 16, borderRadius: 4 },
});
