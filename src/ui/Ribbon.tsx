import type { ReactNode } from 'react';
import { processColor, StyleSheet, View } from 'react-native';
import { Colors } from '../account/Colors';
import { Lib } from '../lib/Lib';

interface Props {
  /** The colour behind the ribbon, which its notches show. */
  background?: string;
  /** The colour of the band in front. Without it, the edition's colour is used for the ends. */
  color?: string;
  /** The colour of the ends. */
  color2?: string;
  children: ReactNode;
}

/** A banner around its content. The ends are a darker shade of the band. */
export function Ribbon({ background = '#fff', color = '', color2 = '', children }: Props) {
  const band = color ? Colors.readableBackground(color) : darkShade(Lib.Program.colors(1));
  const ends = color ? color2 || darkShade(color) : Lib.Program.colors(1);

  const end = (side: 'left' | 'right') => (
    <View style={styles.end}>
      <View style={[StyleSheet.absoluteFill, { [side]: 2, backgroundColor: ends }]} />
      <View style={[styles.notch, { [side]: -35, backgroundColor: background }]} />
    </View>
  );
  return (
    <View style={styles.ribbon}>
      <View style={styles.back}>
        {end('left')}
        {end('right')}
      </View>
      <View style={[styles.band, { backgroundColor: band }]}>
        <View style={styles.content}>{children}</View>
      </View>
    </View>
  );
}

/** Returns the same hue with a lightness of 20 %. */
function darkShade(color: string) {
  const number = Number(processColor(color));
  const channels = [16, 8, 0].map((shift) => ((number >> shift) & 255) / 255);
  const [r = 0, g = 0, b = 0] = channels;
  const max = Math.max(r, g, b);
  const min = Math.min(r, g, b);
  const range = max - min;
  if (!range) return 'hsl(0, 0%, 20%)';

  const sector =
    max === r ? (g - b) / range : max === g ? 2 + (b - r) / range : 4 + (r - g) / range;
  const hue = Math.round((sector * 60 + 360) % 360);
  const saturation = Math.round((100 * range) / (1 - Math.abs(max + min - 1)));
  return `hsl(${hue}, ${saturation}%, 20%)`;
}

const styles = StyleSheet.create({
  ribbon: { margin: 20 },
  back: { flexDirection: 'row', justifyContent: 'space-between' },
  // As wide as the band.
  end: { width: '15%', height: 55, overflow: 'hidden' },
  notch: { position: 'absolute', width: 55, height: 55, transform: [{ rotate: '45deg' }] },
  band: {
    width: '70%',
    height: 60,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: -45,
  },
  content: { marginHorizontal: 20 },
});
