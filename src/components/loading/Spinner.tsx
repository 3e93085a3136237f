import { useId } from 'react';
import Svg, { LinearGradient, Path, Stop } from 'react-native-svg';

interface SpinnerProps {
  color: string;
  width: number;
  height: number;
}

/** Three quarters of a ring: from twelve o'clock counterclockwise to three o'clock. It fades out towards the right. */
export function Spinner({ color, width, height }: SpinnerProps) {
  // In browsers, an id in an SVG applies to the whole page, so each spinner needs its own.
  const gradientId = useId();
  return (
    <Svg width={width} height={height} viewBox="0 0 48 48">
      <LinearGradient id={gradientId} gradientUnits="userSpaceOnUse" x1="0" y1="0" x2="48" y2="0">
        <Stop offset="0" stopColor={color} stopOpacity="1" />
        <Stop offset="1" stopColor={color} stopOpacity="0" />
      </LinearGradient>
      <Path
        d="M24 2 A22 22 0 1 0 46 24"
        fill="none"
        stroke={`url(#${gradientId})`}
        strokeWidth={4}
        strokeLinecap="round"
      />
    </Svg>
  );
}
