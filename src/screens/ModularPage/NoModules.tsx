import { StyleSheet, View } from 'react-native';
import { BackgroundIndex } from 'src/components/backgrounds/BackgroundIndex';
import { EmptyListView } from 'src/components/loading/EmptyListView';
import { commonStyles } from 'src/components/theme/commonStyles';
import { SCREEN } from 'src/services/navigation/screens';
import { SHARED_TEXT_KEYS } from 'src/translations/keys/sharedTextKeys';

interface NoModulesProps {
  /** The page's id. */
  id: string;
  backgroundColor?: string;
}

/** Shown instead of a page without any content. */
export function NoModules({ id, backgroundColor }: NoModulesProps) {
  return (
    <View style={[commonStyles.flex, { backgroundColor }]}>
      <BackgroundIndex extraStyle={StyleSheet.absoluteFill} />
      <EmptyListView
        titleKey={id === SCREEN.FAVORITES ? SHARED_TEXT_KEYS.SCREEN_FAVORITES_NOFAVORITE_ASSETS_DESCRIPTION : undefined}
      />
    </View>
  );
}
