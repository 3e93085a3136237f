import { memo, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { useBookmark, useFullyWatchedBookmark } from 'src/components/bookmarks/useBookmark';
import { moreIcon } from 'src/components/images/icons';
import { Fonts } from 'src/components/text/fonts';
import { StyledText } from 'src/components/text/StyledText';
import { backgroundTransparent, hexColorToRGBA } from 'src/config/colors';
import type { CardGeometry, PageStyling } from 'src/config/types';
import { linearGradient } from 'src/platform/gradient';
import { isTablet } from 'src/platform/screen/scaling';
import { activePurchase } from 'src/services/content/activePurchase';
import { isCatchup } from 'src/services/content/airTimes';
import { VodTypes } from 'src/services/content/enumerations';
import { isEditorialMetadata } from 'src/services/content/typeGuards';
import type { ContentMetadata, SeriesDetails } from 'src/services/content/types';
import { isPlayerScreen } from 'src/services/navigation/navigation';
import { selectPurchasedContent } from 'src/store/stripe/selectors';
import { selectIfUserIsGuest } from 'src/store/user/selectors';
import { OptimisedTileImage } from '../images/OptimisedTileImage';
import { MoreIcon, type RemovalCallbacks } from '../more/MoreIcon';
import { ProgramOverlay } from '../overlay/ProgramOverlay';
import { getIcons, IconsLocation } from '../qualifiers/getIcons';
import { BannerMetadata } from './BannerMetadata';
import { EpisodeOverlay } from './EpisodeOverlay';
import { RibbonTitle } from './RibbonTitle';
import { TopTenNumeral } from './TopTenNumeral';
import { type TileItem, tileFields, tilePicture } from './tileItem';
import { numeralWidth, pictureHeight, tileLayout } from './tileLayout';
import { useTileLogo } from './useTileLogo';

/** The direction of the shade behind a tile's logo, in degrees: towards the lower left. */
export const LOGO_GRADIENT_ANGLE = 200;

export interface CoreContentRibbonProps extends RemovalCallbacks {
  item: TileItem;
  pageStyle: PageStyling;
  /** The card's measures in its row or grid. */
  moduleStyle?: Partial<CardGeometry>;
  templateName?: string;
  isCollection?: boolean;
  needsLogo?: boolean;
  isSelected?: boolean;
  hideContentMarker?: boolean;
  isContinueWatching?: boolean;
  /** Whether the tile is in the list of a series' episodes. */
  isSeriesDetailPage?: boolean;
  isSportsPage?: boolean;
  needsSeasonAndEpisodeIndicator?: boolean;
  isTopTen?: boolean;
  index?: number;
  showDescription?: boolean;
  handleShowDescription?: (item: TileItem) => void;
  handleShowLoginDialog?: (isShown: boolean) => void;
  playDisabled?: boolean;
  seasonsData?: SeriesDetails;
  /** Whether the tile is on a channel's catch-up page. */
  isChannelPage?: boolean;
  /** Called when the picture has loaded or failed. */
  onLoadEnd?: () => void;
}

/**
 * The tile of any item. Only a channel with its current and next programme has another tile, `ProgramNowNextRibbon`.
 * Presses on the tile are handled by its parent.
 */
export const CoreContentRibbon = memo(function CoreContentRibbon(props: CoreContentRibbonProps) {
  const {
    item,
    pageStyle,
    moduleStyle: card = {},
    templateName,
    isCollection = false,
    needsLogo = true,
    isSelected = false,
    isTopTen = false,
    index = 0,
    showDescription = false,
  } = props;
  const { bodyColor } = pageStyle;
  const { style, description } = tileFields(item);
  const isEditorial = isEditorialMetadata(item);
  const { isPhoneXlBanner, hasTextTitle, hasOverlayMetadata } = tileLayout({
    templateName,
    isEditorial,
    isTablet,
  });

  const picture = tilePicture(item, templateName);
  const [failedPicture, setFailedPicture] = useState<string>();
  const lacksPicture = !picture || failedPicture === picture;
  const logo = useTileLogo(item, needsLogo);
  const progress = useShownProgress(tileFields(item));

  const width = card.width ?? 0;
  const pictureBox = {
    width: card.width,
    height: pictureHeight(card.width, card.aspectRatio),
    borderRadius: card.borderRadius,
    backgroundColor: style?.background_color,
  };

  const banner = (
    <BannerMetadata
      item={item}
      width={card.width}
      borderRadius={card.borderRadius}
      templateName={templateName}
      logoUrl={logo}
      pageStyle={pageStyle}
      overlayMetadata={hasOverlayMetadata}
    />
  );

  return (
    <View style={[styles.tile, { width: width + (isTopTen ? numeralWidth(index) : 0) }]}>
      <View style={styles.withNumeral}>
        {isTopTen && <TopTenNumeral index={index} hasTextTitle={hasTextTitle} />}
        <View style={[{ width }, isCollection && !hasTextTitle && styles.untitledInGrid]}>
          <View style={[styles.picture, pictureBox]}>
            {!style?.background_color && (
              <OptimisedTileImage
                // Lists reuse their tiles for other items. With a new key, the component forgets that the previous
                // picture has loaded or failed.
                key={picture}
                source={picture}
                resizeMode="cover"
                style={StyleSheet.absoluteFill}
                onError={() => setFailedPicture(picture)}
                onLoadEnd={props.onLoadEnd}
              />
            )}
            {!hasOverlayMetadata && <View style={styles.shade} />}
            {card.aspectRatio !== 1 && (
              <TileOverlay {...props} logo={logo} progress={progress} hasLogo={!hasOverlayMetadata} />
            )}
            {hasOverlayMetadata && banner}
            {isSelected && <View style={[styles.selection, { borderColor: bodyColor }]} />}
          </View>
          <View style={[styles.titleArea, hasTextTitle && styles.textTitleArea]}>
            <RibbonTitle
              item={item}
              style={{ color: bodyColor }}
              shouldDisplayText={hasTextTitle || lacksPicture}
              needsOverlayMetadata={hasOverlayMetadata || isPhoneXlBanner}
              isSportsPage={props.isSportsPage}
              showDescription={showDescription}
              subtitleStyle={{ color: hexColorToRGBA(bodyColor, 0.7) }}
              needsSeasonAndEpisodeIndicator={props.needsSeasonAndEpisodeIndicator}
            />
            {!isPlayerScreen() && (
              <MoreIcon
                currentItem={tileFields(item)}
                pageStyle={pageStyle}
                Icon={props.isContinueWatching || progress > 0 ? moreIcon : undefined}
                onRemoveBookmarkSuccess={props.onRemoveBookmarkSuccess}
                onRemoveBookmarkFailure={props.onRemoveBookmarkFailure}
              />
            )}
          </View>
          {showDescription && (
            <StyledText
              numberOfLines={5}
              onPress={() => props.handleShowDescription?.(item)}
              style={[styles.description, { color: hexColorToRGBA(bodyColor, 0.7) }]}
            >
              {description}
            </StyledText>
          )}
          {isPhoneXlBanner && banner}
        </View>
      </View>
    </View>
  );
});

/**
 * Returns the watched share, from 0 to 1. An item that was watched to the end has no progress any more, so this returns
 * 1 for it.
 */
function useShownProgress({ id, duration, air_time_start, air_time_end }: Omit<ContentMetadata, 'type'>): number {
  const [, progress] = useBookmark(id, duration, air_time_start, air_time_end);
  return useFullyWatchedBookmark(id) ? 1 : progress;
}

interface TileOverlayProps extends CoreContentRibbonProps {
  logo?: string;
  progress: number;
  hasLogo: boolean;
}

function TileOverlay({ logo, progress, hasLogo, ...tile }: TileOverlayProps): ReactNode {
  const { isChannelPage = false, moduleStyle: card } = tile;
  const item = tileFields(tile.item);
  const isGuest = useSelector(selectIfUserIsGuest);
  const purchase = activePurchase(useSelector(selectPurchasedContent), item.id);
  const isRental = item.vod_type === VodTypes.TVOD;
  const overlay = {
    startTime: item.air_time_start,
    endTime: item.air_time_end,
    expiresAt: purchase?.expires,
    isCatchup: isChannelPage || isCatchup(item),
    logo,
    needsLogo: hasLogo,
    borderForGradient: card?.borderRadius,
    logoGradientAngle: LOGO_GRADIENT_ANGLE,
    pageStyle: tile.pageStyle,
    width: card?.width ?? 0,
    icons: getIcons(IconsLocation.STRIPE_COLLECTION, item, undefined, isRental && !purchase && !isGuest, isChannelPage),
    bookmark: progress,
    hideContentMarker: tile.hideContentMarker,
  };
  const canPlayHere = tile.isSeriesDetailPage && (!isRental || purchase);
  return canPlayHere ? <EpisodeOverlay {...tile} overlay={overlay} /> : <ProgramOverlay {...overlay} />;
}

const styles = StyleSheet.create({
  tile: { zIndex: 100 },
  withNumeral: { flexDirection: 'row', justifyContent: 'flex-end' },
  untitledInGrid: { paddingBottom: 20 },
  picture: { overflow: 'hidden' },
  shade: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 72,
    opacity: 0.7,
    pointerEvents: 'none',
    ...linearGradient(`${backgroundTransparent(0)}, ${backgroundTransparent(1)}`),
  },
  selection: { ...StyleSheet.absoluteFill, borderWidth: 2, borderRadius: 4, pointerEvents: 'none' },
  titleArea: { flexDirection: 'row', justifyContent: 'flex-end', marginTop: 4 },
  textTitleArea: { minHeight: 44 },
  description: { fontFamily: Fonts.main.regular, fontSize: 12, lineHeight: 16 },
});
