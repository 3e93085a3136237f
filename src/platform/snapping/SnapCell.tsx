import { View, type ViewProps, type ViewStyle } from 'react-native';

/** A list cell. The browser can stop scrolling at the cell's start. */
export const SnapCell = ({ style, ...cell }: ViewProps) => <View {...cell} style={[style, snapStyle]} />;

const snapStyle = { scrollSnapAlign: 'start' } as ViewStyle;
