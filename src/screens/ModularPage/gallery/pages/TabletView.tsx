import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { carouselHeight } from 'src/components/gallery/gallerySizes';
import { isEditorialMetadata } from 'src/services/content/typeGuards';
import { endStartUp } from './endStartUp';
import type { GalleryPageProps } from './GalleryPageProps';
import { PageContext } from './GalleryPressable';
import { TabletEditorialContent } from './TabletEditorialContent';
import { TabletMixedContent } from './TabletMixedContent';

/** A gallery page on a tablet. */
export function TabletView({ item, ...page }: GalleryPageProps) {
  const { isCurrent } = useContext(PageContext);
  return (
    <View aria-hidden={!isCurrent} style={styles.page}>
      {isEditorialMetadata(item) ? (
        <TabletEditorialContent {...page} item={item} onLoadEnd={endStartUp} />
      ) : (
        <TabletMixedContent {...page} item={item} onLoadEnd={endStartUp} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ page: { width: '100%', height: carouselHeight } });
