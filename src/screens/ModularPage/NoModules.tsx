import { StyleSheet, View } from 'react-native';
import { BackgroundIndex } from 'src/components/backgrounds/BackgroundIndex';
import { EmptyListView } from 'src/components/loading/EmptyListView';
import { commonStyles } from 'src/components/theme/commonStyles';
import { SCREEN } from 'src/services/navigation/screens';
import { SHARED_TEXT_KEYS } from 'src/translations/keys/sharedTextKeys';

interface NoModulesProps {
  /** The page's id and intent. Either of them can say that this is the page of the favourites. */
  id: string;
  intent?: string;
  backgroundColor?: string;
}

/** Shown instead of a page without any content. */
export function NoModules({ id, intent, backgroundColor }: NoModulesProps) {
  const isForFavorites = [id, intent].includes(SCREEN.FAVORITES);
  return (
    <View style={[commonStyles.flex, { backgroundColor }]}>
      <BackgroundIndex extraStyle={StyleSheet.absoluteFill} />
      <EmptyListView
        titleKey={isForFavorites ? SHARED_TEXT_KEYS.SCREEN_FAVORITES_NOFAVORITE_ASSETS_DESCRIPTION : undefined}
      />
    </View>
  );
}
