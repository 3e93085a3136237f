import { useEffect, useMemo } from 'react';
import { FlatList, Pressable, StyleSheet, View } from 'react-native';
import { BackIcon } from 'src/components/images/icons';
import { LoadFailure } from 'src/components/loading/LoadFailure';
import { sourcesOf } from 'src/components/rows/engine/sourcesOf';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { Fonts } from 'src/components/text/fonts';
import { LocalizedText } from 'src/components/text/LocalizedText';
import { StyledText } from 'src/components/text/StyledText';
import { CARD_GAP, PAGE_MARGIN } from 'src/components/theme/pageMargin';
import { Tile, type TileItem } from 'src/components/tiles/Tile';
import { COLOR } from 'src/config/colors';
import { isNowNextDataSource } from 'src/config/dataSourceKinds';
import type { AppModuleConfig, CardGeometry } from 'src/config/types';
import { isTablet, screenWidth } from 'src/platform/screen/scaling';
import { isEditorial } from 'src/services/content/typeGuards';
import { SCREEN } from 'src/services/navigation/screens';
import type { ScreenNavigation } from '../screenProps';
import { useItemPress } from './useItemPress';
import { useListItems } from './useListItems';

interface ModuleRowProps {
  module: AppModuleConfig;
  navigation: ScreenNavigation;
  pageTitle?: string;
  searchTerm?: string;
  /** Told after each load how many items the row holds. */
  onLoaded?: (moduleId: string, count: number) => void;
}

const TITLED_TEMPLATES = ['LANDSCAPE_M', 'LANDSCAPE_S'];
const BANNER_TEMPLATES = ['BANNER_XL', 'BANNER_XXL'];

/** Editorial cards show their title, except where their picture contains it: in banners, and in galleries on phones. */
const isNamedCard = (item: TileItem, template: string) =>
  isEditorial(item) && (template === 'GALLERY' ? isTablet : !BANNER_TEMPLATES.includes(template));

const galleryCard: Partial<CardGeometry> = {
  width: isTablet ? Math.round(screenWidth * 0.62) : screenWidth - 2 * PAGE_MARGIN,
  aspectRatio: 16 / 9,
  borderRadius: 8,
  imageWidth: 1344,
  imageHeight: 756,
};

/** A configured module: a title above one line of items. It disappears when it has no items. */
export function ModuleRow({ module, navigation, pageTitle, searchTerm, onLoaded }: ModuleRowProps) {
  const { id, title, type: template, collection } = module;
  const sources = useMemo(() => sourcesOf(module), [module]);
  const { items, status, loadMore, retry } = useListItems({ sources, template, searchTerm });
  const pressItem = useItemPress(navigation, { pageTitle, rowTitle: title });

  useEffect(() => {
    // A row that could not load is not empty: it offers to load again.
    if (status === 'loaded') onLoaded?.(id, items.length);
  }, [onLoaded, id, items.length, status]);

  if (status === 'loaded' && items.length === 0) return null;

  const card = template === 'GALLERY' ? galleryCard : (module.style?.stripe ?? {});
  const hasTitles = TITLED_TEMPLATES.includes(template);
  const openCollection = () =>
    navigation.navigate(isNowNextDataSource(collection?.datasource) ? SCREEN.NOW_NEXT_COLLECTION : SCREEN.COLLECTION, {
      title,
      collection,
      moduleStyle: module.style?.collection,
      template,
      searchTerm,
    });

  return (
    <View testID={`${APPIUM_KEYS.STRIPE.STRIPE}${id}`} style={styles.row}>
      {title && template !== 'GALLERY' ? (
        <Pressable
          role={collection ? 'button' : undefined}
          disabled={!collection}
          onPress={openCollection}
          style={styles.heading}
        >
          <StyledText role="heading" style={styles.title}>
            <LocalizedText textKey={title} />
          </StyledText>
          {collection && <BackIcon width={18} height={18} fill={COLOR.lowContrast} style={styles.forward} />}
        </Pressable>
      ) : null}
      {status === 'failed' && items.length === 0 ? (
        <LoadFailure onRetry={retry} />
      ) : (
        <FlatList<TileItem | undefined>
          horizontal
          data={items.length > 0 ? items : placeholders}
          // One item may stand in a row twice.
          keyExtractor={(item, index) => `${item?.id} ${index}`}
          renderItem={({ item, index }) =>
            item ? (
              <Tile
                item={item}
                card={card}
                hasTitle={hasTitles && !isEditorial(item)}
                titleOver={isNamedCard(item, template) ? (template === 'GALLERY' ? 'large' : 'small') : undefined}
                onPress={pressItem}
                testID={`${APPIUM_KEYS.STRIPE.CARD}${index}`}
              />
            ) : (
              <TilePlaceholder card={card} hasTitle={hasTitles} />
            )
          }
          initialNumToRender={isTablet ? 7 : 4}
          onEndReached={loadMore}
          onEndReachedThreshold={1}
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.items}
        />
      )}
    </View>
  );
}

const placeholders: undefined[] = Array(isTablet ? 7 : 4).fill(undefined);

function TilePlaceholder({ card, hasTitle }: { card: Partial<CardGeometry>; hasTitle: boolean }) {
  const { width = 216, aspectRatio = 16 / 9, borderRadius = 4 } = card;
  const height = Math.round(width / aspectRatio);
  return <View style={[styles.placeholder, { width, height, borderRadius }, hasTitle && styles.titleSpace]} />;
}

const styles = StyleSheet.create({
  row: { marginBottom: isTablet ? 28 : 20 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 4, marginHorizontal: PAGE_MARGIN, marginBottom: 10 },
  title: { fontFamily: Fonts.main.bold, fontSize: isTablet ? 20 : 18, lineHeight: 24, color: COLOR.highContrast },
  forward: { transform: [{ rotate: '180deg' }] },
  items: { paddingHorizontal: PAGE_MARGIN, gap: CARD_GAP },
  placeholder: { backgroundColor: COLOR.CYAN_BLUE, opacity: 0.6 },
  titleSpace: { marginBottom: 44 },
});
