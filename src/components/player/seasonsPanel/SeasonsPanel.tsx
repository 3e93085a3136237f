import { useCallback, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { SvgIconButton } from 'src/components/buttons/SvgIconButton';
import { useBackHandler } from 'src/components/header/useBackHandler';
import { CloseIcon } from 'src/components/images/icons';
import { Seasons } from 'src/components/seasons/Seasons';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { getModuleStyle } from 'src/config/cardGeometry';
import { blackTransparent } from 'src/config/colors';
import { CCQCcModuleTemplate } from 'src/config/libraryAliases';
import type { PageStyling } from 'src/config/types';
import { keyboardFocus } from 'src/platform/keyboardFocus';
import type { ContentMetadata, SeriesDetails } from 'src/services/content/types';
import { selectPurchasedContent } from 'src/store/stripe/selectors';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';
import { isEpisodeAvailable } from './isEpisodeAvailable';

interface SeasonsPanelProps {
  series: SeriesDetails;
  currentItem: ContentMetadata;
  pageStyle: PageStyling;
  onClose?: () => void;
}

const { stripe } = getModuleStyle(CCQCcModuleTemplate.LANDSCAPE_M.name);

const PANEL = 'player episodes';

/**
 * Shows the series' episodes over the picture. The play icon on a tile starts the episode; the tile itself does
 * nothing.
 */
export function SeasonsPanel({ series, currentItem, pageStyle, onClose }: SeasonsPanelProps) {
  useEffect(() => {
    keyboardFocus.save(PANEL);
    return () => keyboardFocus.restore(PANEL);
  }, []);
  useBackHandler(
    useCallback(() => {
      onClose?.();
      return onClose !== undefined;
    }, [onClose]),
  );
  const purchases = useSelector(selectPurchasedContent);
  const episodeFilter = useCallback(
    (episode: ContentMetadata) => isEpisodeAvailable(episode, purchases, Date.now()),
    [purchases],
  );
  return (
    <View style={styles.panel}>
      <View style={styles.episodes}>
        <Seasons
          isPlayer
          item={series}
          currentItem={currentItem}
          pageStyle={pageStyle}
          moduleStyle={stripe}
          episodeFilter={episodeFilter}
          handlePress={ignore}
        />
      </View>
      <SvgIconButton
        Svg={CloseIcon}
        fill={pageStyle.bodyColor}
        testID={APPIUM_KEYS.DETAIL.CLOSE_BUTTON}
        label={UI_TEXT_KEYS.CLOSE_BUTTON}
        onPress={onClose}
        style={styles.close}
      />
    </View>
  );
}

const ignore = () => {};

const styles = StyleSheet.create({
  panel: { position: 'absolute', inset: 0, zIndex: 4, pointerEvents: 'box-none' },
  episodes: { position: 'absolute', left: 0, right: 0, bottom: 16 },
  close: {
    position: 'absolute',
    top: 26,
    right: 34,
    width: 36,
    height: 36,
    borderRadius: 18,
    backgroundColor: blackTransparent(0.5),
  },
});
