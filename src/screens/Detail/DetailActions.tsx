import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { DetailFavorite } from 'src/components/favorites/DetailFavorite';
import { isTablet } from 'src/platform/screen/scaling';

interface DetailActionsProps
  extends Pick<
    ComponentProps<typeof DetailFavorite>,
    'item' | 'containerStyle' | 'pageStyle' | 'prevScreen' | 'stripeTitle'
  > {
  isFavoritable?: boolean;
}

/**
 * The buttons on a detail page that don't play the item. So far there is only the heart, which adds the item to the
 * favourites.
 */
export const DetailActions = ({ isFavoritable = false, ...favorite }: DetailActionsProps) => (
  <View style={!isTablet && styles.centered}>{isFavoritable && <DetailFavorite {...favorite} />}</View>
);

const styles = StyleSheet.create({ centered: { flexGrow: 1, alignItems: 'center' } });
