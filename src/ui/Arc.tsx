import Svg, { Path } from 'react-native-svg';

interface Props {
  /** The diameter of the whole ring. */
  size: number;
  /** The distance between the ring and the edge of that diameter. */
  inset?: number;
  width: number;
  color: string;
  /** The beginning of the arc and its clockwise length, in degrees from the top. */
  start?: number;
  sweep?: number;
  lineCap?: 'butt' | 'round' | 'square';
}

/** Draws a ring or a part of one. */
export function Arc({
  size,
  inset = 0,
  width,
  color,
  start = 0,
  sweep = 360,
  lineCap = 'butt',
}: Props) {
  const radius = (size - width) / 2 - inset;
  const at = (degrees: number) => {
    const angle = ((degrees - 90) * Math.PI) / 180;
    return `${size / 2 + radius * Math.cos(angle)} ${size / 2 + radius * Math.sin(angle)}`;
  };
  // SVG draws no arc that ends where it began, so a full ring consists of two halves.
  const middle = start + sweep / 2;
  const leg = `A ${radius} ${radius} 0 0 1`;
  return (
    <Svg width={size} height={size} style={{ position: 'absolute' }}>
      {sweep > 0 && (
        <Path
          d={`M ${at(start)} ${leg} ${at(middle)} ${leg} ${at(start + sweep)}`}
          fill="none"
          stroke={color}
          strokeWidth={width}
          strokeLinecap={lineCap}
        />
      )}
    </Svg>
  );
}
