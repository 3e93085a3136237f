import { View, type ViewProps, type ViewStyle } from 'react-native';

/** A list cell with a start at which the browser can stop scrolling. */
export const SnapCell = ({ style, ...cell }: ViewProps) => <View {...cell} style={[style, stop]} />;

const stop = { scrollSnapAlign: 'start' } as ViewStyle;
