import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

/** The content of an ad that the app draws itself. */
export interface NativeAdContent {
  title?: string;
  socialContext?: string;
  body?: string;
  callToAction?: string;
  coverImage?: { width?: number; height?: number };
}

export interface NativeAdHandle {
  loadNext(): void;
  /** Runs the action of the ad, like a press on it. */
  act(): void;
}

interface Props {
  placement: string;
  onLoad: (ad: NativeAdContent, token: string) => void;
  onFail: (error: string) => void;
  onClick: () => void;
  /** The ad has opened another app. */
  onLeaveApp: () => void;
  ref?: Ref<NativeAdHandle>;
  children: ReactNode;
}

/** The ad network's view around an ad. It requests the first ad when it is mounted. */
export function NativeAdView({ onFail, ref, children }: Props) {
  const latest = useRef(onFail);
  latest.current = onFail;
  const request = useRef<ReturnType<typeof setTimeout>>(undefined);
  const load = () => {
    clearTimeout(request.current);
    request.current = setTimeout(() => latest.current('No ad network is bound'), 500);
  };
  useImperativeHandle(ref, () => ({ loadNext: load, act() {} }));
  // biome-ignore lint/correctness/useExhaustiveDependencies: requests the first ad once
  useEffect(() => {
    load();
    return () => clearTimeout(request.current);
  }, []);
  return <View>{children}</View>;
}

/** The picture or video of the surrounding ad. */
export const NativeAdMedia = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View style={style} />
);
