import { useState } from 'react';
import { type StyleProp, StyleSheet, View } from 'react-native';
import { SvgIconButton } from 'src/components/buttons/SvgIconButton';
import type { Icon } from 'src/components/images/createIcon';
import { playIcon } from 'src/components/images/icons';
import { hexColorToRGBA } from 'src/config/colors';
import type { PageStyling } from 'src/config/types';
import type { ImageStyle } from 'src/platform/image';
import { heightPercentageToDP, widthPercentageToDP } from 'src/platform/screen/scaling';
import { useIsOnAir } from 'src/services/content/useIsOnAir';
import { useTranslate } from 'src/services/locale/useTranslate';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';
import { Qualifiers } from '../qualifiers/Qualifiers';
import { useTileAction } from '../tileActions';
import { GradientLogo } from './GradientLogo';
import { Marker } from './Marker';
import { OverlayProgressbar } from './OverlayProgressbar';

interface ProgramOverlayProps {
  /** Air times are seconds since the epoch. */
  startTime?: number;
  endTime?: number;
  /** When a rental ends. */
  expiresAt?: string;
  isCatchup?: boolean;
  logo?: string;
  needsLogo?: boolean;
  logoStyle?: StyleProp<ImageStyle>;
  borderForGradient?: number;
  logoGradientAngle?: number;
  pageStyle?: PageStyling;
  /** The tile's width. */
  width: number;
  icons?: readonly Icon[];
  /** The watched share, 0 to 1. */
  bookmark?: number;
  hideContentMarker?: boolean;
  onPressPlaySeriesItem?: () => void;
}

/**
 * Everything that lies on a tile's picture. Only the play button can be pressed here; all other presses go to the tile.
 */
export function ProgramOverlay({
  startTime,
  endTime,
  expiresAt,
  isCatchup,
  logo,
  needsLogo = true,
  logoStyle,
  borderForGradient,
  logoGradientAngle,
  pageStyle,
  width,
  icons = [],
  bookmark,
  hideContentMarker = false,
  onPressPlaySeriesItem,
}: ProgramOverlayProps) {
  const translate = useTranslate();
  const playLabel = translate(UI_TEXT_KEYS.SCREEN_DETAIL_PLAY_BUTTON);
  const replaced = useTileAction(playLabel, onPressPlaySeriesItem);
  const { bodyColor, backgroundColor, blackColor } = pageStyle ?? {};
  const [badgeWidth, setBadgeWidth] = useState(0);
  const isCrowded = badgeWidth > 0 && badgeWidth + LOGO_ROOM > width;
  const live = useIsOnAir({ air_time_start: startTime, air_time_end: endTime });

  return (
    <View style={styles.overlay}>
      {!hideContentMarker && (startTime || expiresAt) && (
        <Marker
          startTime={startTime}
          endTime={endTime}
          expiresAt={expiresAt}
          isCatchup={isCatchup}
          pageStyle={pageStyle}
          style={styles.marker}
          // The badge is only measured on narrow tiles, where it may collide with the logo. Measuring it on every tile
          // would slow down the page.
          onLayout={
            width < MAX_CROWDED_WIDTH ? ({ nativeEvent }) => setBadgeWidth(nativeEvent.layout.width) : undefined
          }
          textStyle={{ color: bodyColor }}
        />
      )}
      {logo && needsLogo && (
        <GradientLogo
          logoUrl={logo}
          logoStyle={isCrowded ? [logoStyle, styles.logoBelowBadge] : logoStyle}
          borderForGradient={borderForGradient}
          gradientColor={backgroundColor}
          gradientAngle={logoGradientAngle}
          gradientWidth={width}
        />
      )}
      <OverlayProgressbar
        live={live}
        startTime={startTime}
        endTime={endTime}
        pageStyle={pageStyle}
        width={width}
        bookmark={bookmark}
      />
      {onPressPlaySeriesItem && (
        <View {...replaced} style={styles.middle}>
          <SvgIconButton
            Svg={playIcon}
            onPress={onPressPlaySeriesItem}
            label={playLabel}
            fill={bodyColor}
            svgStyle={playIconSize}
            style={[styles.play, { backgroundColor: hexColorToRGBA(blackColor, 0.5) }]}
          />
        </View>
      )}
      <View style={[styles.icons, { bottom: heightPercentageToDP(live || bookmark ? 20 : 8) }]}>
        {icons.map((Icon, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: icons are identified by their place.
          <Qualifiers key={place} Icon={Icon} bodyColor={bodyColor} />
        ))}
      </View>
    </View>
  );
}

/** The width that a logo needs at most, including its distances from the tile's edge and from the badge. */
const LOGO_ROOM = widthPercentageToDP(64) + 12;
const MAX_CROWDED_WIDTH = 3 * widthPercentageToDP(64);

const playIconSize = { width: widthPercentageToDP(20), height: widthPercentageToDP(20) };
const playSize = widthPercentageToDP(48);

const styles = StyleSheet.create({
  overlay: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
  // A logo has a dark shade behind it. The badge lies in front of this shade, so that it stays bright.
  marker: {
    zIndex: 1,
    position: 'absolute',
    top: 0,
    left: 0,
    pointerEvents: 'none',
    borderWidth: 2,
    borderBottomRightRadius: 2,
  },
  logoBelowBadge: { top: 26 },
  middle: {
    ...StyleSheet.absoluteFill,
    pointerEvents: 'box-none',
    alignItems: 'center',
    justifyContent: 'center',
  },
  play: { width: playSize, height: playSize, borderRadius: playSize / 2 },
  icons: { position: 'absolute', right: 8, pointerEvents: 'none' },
});
