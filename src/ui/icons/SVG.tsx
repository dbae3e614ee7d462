import { memo, useId } from 'react';
import { Platform, type StyleProp, View, type ViewStyle } from 'react-native';
import { SvgXml } from 'react-native-svg';
import { Colors } from '../../account/Colors';
import { Debug } from '../../lib/Debug';
import type { Drawing, Icon } from './drawing';
import { type IconName, SVGList } from './SVGList';

const themes = {
  primary: () => Colors.primary(),
  secondary: () => Colors.secondary(),
  tertiary: () => Colors.tertiary(),
  app_usage: () => Colors.activityPurple,
  goal: () => Colors.activityBrown,
  purchase: () => Colors.activityGreen,
  ad_supported: () => Colors.teal2,
  gold: () => Colors.getGold(),
  none: () => Colors.offWhite,
};

interface Props {
  name: IconName;
  /** Determines the colour if there are no `fills`. */
  theme?: keyof typeof themes;
  /** One colour, or a list of the main colour and those of other parts. */
  fills?: string | readonly string[];
  /** The width and height of a square icon. Otherwise, set `height` and `width`. */
  size?: number;
  height?: number;
  width?: number;
  /** Adds a black copy of the icon below it. */
  shadow?: boolean;
  shadowElevation?: number;
  shadowOpacity?: number;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** An icon of the icon set in the edition's colours. */
export const SVG = memo(function SVG({
  name,
  theme = 'gold',
  fills = [],
  size = 0,
  height = 25,
  width = 25,
  shadow = false,
  shadowElevation = 3,
  shadowOpacity = 0.5,
  style,
  testID = 'SVG',
}: Props) {
  const [color = themes[theme](), ...more] = typeof fills === 'string' ? [fills] : fills;
  const xml = getXmlByName(name, { fills: [color, ...more], height, width });
  if (!xml) return <View />;

  const box = { height: size || height, width: size || width };
  return (
    <View style={style} testID={testID}>
      <View style={{ zIndex: 1 }} aria-hidden>
        <Picture xml={xml} {...box} />
      </View>
      {shadow && (
        <View
          style={{ marginTop: shadowElevation - box.height, opacity: shadowOpacity }}
          aria-hidden
        >
          <Picture xml={getXmlByName(name, { fills: [Colors.shadow] })} {...box} />
        </View>
      )}
    </View>
  );
});

function getXmlByName(name: string, drawing: Drawing) {
  const icons: Record<string, Icon> = SVGList;
  const icon = Object.hasOwn(icons, name) && icons[name];
  if (icon) return icon(drawing);
  Debug.log('svg:icon', 'getXmlByName:error', 'SVGList[name] is not a function');
  return '';
}

function Picture({ xml, height, width }: { xml: string; height: number; width: number }) {
  const id = useId();
  // All icons of a web page share one id space, so ids must be unique. On phones, icons have no soft shadows,
  // because blurring them at each render would block the main thread.
  const text =
    Platform.OS === 'web'
      ? xml.replace(/ id="|url\(#/g, `$&${id}`)
      : xml.replace(/ filter="[^"]*"|<filter.*?<\/filter>/gs, '');
  return <SvgXml xml={text} override={{ height, width }} />;
}
