import { StyleSheet } from 'react-native';
import { HEADER_HEIGHT } from 'src/components/header/headerHeight';
import { commonStyles } from 'src/components/theme/commonStyles';
import { isTablet, landscapeAspectRatio } from 'src/platform/screen/scaling';
import type { ContentMetadata } from 'src/services/content/types';
import { EmbeddedPlayer } from './EmbeddedPlayer';

/** The player on a programme's page. It takes the place of the programme's picture. */
export const DetailPageEmbeddedPlayer = ({ item, isFromPlayer }: { item: ContentMetadata; isFromPlayer?: boolean }) => (
  <EmbeddedPlayer
    videoItem={item}
    isLive={false}
    poster={item.images?.gallery_16_9 ?? ''}
    embeddedStyle={place}
    isFromPlayer={isFromPlayer}
  />
);

const { paddingRight } = StyleSheet.flatten(commonStyles.headerDefaultPaddingRight);

const place = {
  marginTop: HEADER_HEIGHT,
  marginRight: paddingRight,
  aspectRatio: landscapeAspectRatio,
  ...(isTablet ? ({ position: 'absolute', right: 0, width: '50%' } as const) : { width: '100%' as const }),
};
