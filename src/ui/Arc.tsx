import Svg, { Path } from 'react-native-svg';

interface Props {
  /** Diameter of the whole ring. */
  size: number;
  /** How far inside of that the ring keeps. */
  inset?: number;
  width: number;
  color: string;
  /** Where the arc begins and how far it runs clockwise, in degrees from the top. */
  start?: number;
  sweep?: number;
  lineCap?: 'butt' | 'round' | 'square';
}

/** A part of a ring, or all of it. */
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
  // An arc that ends where it began would be none at all, so it goes by way of its middle.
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
