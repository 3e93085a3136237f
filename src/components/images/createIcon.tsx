import type { ComponentProps, ComponentType } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { COLOR } from 'src/config/colors';
import { ICON_GRID, ICON_STROKE, type IconArt } from './iconArt';

export interface IconProps {
  width?: number;
  height?: number;
  /** The colour of the icon, both for lines and for filled shapes. */
  fill?: string;
  /** Used instead of `fill`. */
  stroke?: string;
  style?: StyleProp<ViewStyle>;
}

export type Icon = ComponentType<IconProps>;

export function createIcon({ line, solid }: IconArt): Icon {
  return ({ width = ICON_GRID, height = ICON_GRID, fill, stroke, style }) => {
    const color = stroke ?? fill ?? COLOR.WHITE;
    const pen = { stroke: color, strokeWidth: ICON_STROKE, strokeLinecap: 'round', strokeLinejoin: 'round' } as const;
    return (
      <Svg
        width={width}
        height={height}
        viewBox={`0 0 ${ICON_GRID} ${ICON_GRID}`}
        style={style as ComponentProps<typeof Svg>['style']}
      >
        {line && <Path d={line} fill="none" {...pen} />}
        {solid && <Path d={solid} fill={color} {...pen} />}
      </Svg>
    );
  };
}
