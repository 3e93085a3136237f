import type { ReactNode } from 'react';
import { View } from 'react-native';
import Svg, { Path, Rect } from 'react-native-svg';
import { createIcon, type Icon, type IconProps } from 'src/components/images/createIcon';
import type { DictionaryLanguage } from 'src/translations/dictionaries';

/** A round flag, cut out of a square of 32 by 32. It has its own colours and ignores `fill`. */
function Flag({ field, children, width = 32, height = 32, style }: IconProps & { field: string; children: ReactNode }) {
  return (
    <View style={[{ width, height, borderRadius: width / 2, overflow: 'hidden' }, style]}>
      <Svg width={width} height={height} viewBox="2 2 28 28">
        <Rect width={32} height={32} fill={field} />
        {children}
      </Svg>
    </View>
  );
}

const NORDIC_CROSS = 'M12 0v32M0 16h32';
const SALTIRE = 'M0 0l32 32M32 0 0 32';
const UPRIGHT_CROSS = 'M16 0v32M0 16h32';
const cross = (color: string, width: number, path = NORDIC_CROSS) => (
  <Path d={path} stroke={color} strokeWidth={width} />
);

const British: Icon = (props) => (
  <Flag field="#1F3A83" {...props}>
    {cross('#FFFFFF', 6, SALTIRE)}
    {cross('#CF2436', 2, SALTIRE)}
    {cross('#FFFFFF', 9, UPRIGHT_CROSS)}
    {cross('#CF2436', 5, UPRIGHT_CROSS)}
  </Flag>
);
const Norwegian: Icon = (props) => (
  <Flag field="#C8243A" {...props}>
    {cross('#FFFFFF', 8)}
    {cross('#1B2F6B', 4)}
  </Flag>
);
const Swedish: Icon = (props) => (
  <Flag field="#1A6AA8" {...props}>
    {cross('#FFCD1F', 6)}
  </Flag>
);
const Danish: Icon = (props) => (
  <Flag field="#C8243A" {...props}>
    {cross('#FFFFFF', 5)}
  </Flag>
);
const Finnish: Icon = (props) => (
  <Flag field="#FFFFFF" {...props}>
    {cross('#1B3F8B', 7)}
  </Flag>
);

/** The flags by language id. "off" is the icon for no subtitles. */
export const FlagImages: Readonly<Record<string, Icon | undefined>> = {
  off: createIcon({ line: 'M12 3.25a8.75 8.75 0 1 0 0 17.5 8.75 8.75 0 1 0 0-17.5zM5.8 18.2 18.2 5.8' }),
  en: British,
  no: Norwegian,
  sv: Swedish,
  da: Danish,
  fi: Finnish,
} satisfies Record<DictionaryLanguage | 'off', Icon>;
