import { View, type ViewProps, type ViewStyle } from 'react-native';

/** A list's cell that a browser stops at. */
export const SnapCell = ({ style, ...cell }: ViewProps) => <View {...cell} style={[style, stop]} />;

const stop = { scrollSnapAlign: 'start' } as ViewStyle;
