import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

/** An ad that the app draws itself. */
export interface NativeAdContent {
  title?: string;
  socialContext?: string;
  body?: string;
  callToAction?: string;
  coverImage?: { width?: number; height?: number };
}

export interface NativeAdHandle {
  loadNext(): void;
  /** What a press on the ad does. */
  act(): void;
}

interface Props {
  placement: string;
  onLoad: (ad: NativeAdContent, token: string) => void;
  onFail: (error: string) => void;
  onClick: () => void;
  /** The ad has sent the member elsewhere. */
  onLeaveApp: () => void;
  ref?: Ref<NativeAdHandle>;
  children: ReactNode;
}

/** The partner's view around an ad. It asks for one as soon as it is there. */
export function NativeAdView({ onFail, ref, children }: Props) {
  const latest = useRef(onFail);
  latest.current = onFail;
  const request = useRef<ReturnType<typeof setTimeout>>(undefined);
  const load = () => {
    clearTimeout(request.current);
    request.current = setTimeout(() => latest.current('No ad network is bound'), 500);
  };
  useImperativeHandle(ref, () => ({ loadNext: load, act() {} }));
  // biome-ignore lint/correctness/useExhaustiveDependencies: the first ad
  useEffect(() => {
    load();
    return () => clearTimeout(request.current);
  }, []);
  return <View>{children}</View>;
}

/** The picture or the clip of the ad around it. */
export const NativeAdMedia = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View style={style} />
);
