import type { ComponentType } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';

interface BannerIconProps {
  fill?: string;
  style?: StyleProp<ViewStyle>;
}

export type BannerIcon = ComponentType<BannerIconProps>;

const SIZE = 24;

/** `fill` is the colour of the disc. The checkmark is white, so it is visible with and without a fill. */
const CHECKMARK: BannerIcon = ({ fill, style }) => (
  <View style={style}>
    <Svg width={SIZE} height={SIZE} viewBox="0 0 24 24">
      <Circle cx={12} cy={12} r={10} fill={fill} stroke="white" strokeWidth={1.5} />
      <Path d="M7.5 12.4l3 3 6-6.4" fill="none" stroke="white" strokeWidth={2} strokeLinecap="round" />
    </Svg>
  </View>
);

const INFO: BannerIcon = ({ fill = 'white', style }) => (
  <View style={style}>
    <Svg width={SIZE} height={SIZE} viewBox="0 0 24 24">
      <Path
        fill={fill}
        fillRule="evenodd"
        d="M12 2a10 10 0 1 0 0 20 10 10 0 0 0 0-20zm-1.1 4.7h2.2v2.2h-2.2zm0 4h2.2v6.6h-2.2z"
      />
    </Svg>
  </View>
);

export const ActionBannerIcons = { CHECKMARK, INFO };
