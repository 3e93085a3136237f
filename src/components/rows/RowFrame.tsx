import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadingCircle } from 'src/components/loading/LoadingCircle';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import type { AppModuleConfig } from 'src/config/types';
import { isTablet } from 'src/platform/screen/scaling';
import { StripeHeader } from './StripeHeader';
import { useOpenCollection } from './useOpenCollection';

interface RowFrameProps {
  module: AppModuleConfig;
  /** The row's place on its page. */
  index: number;
  navigation?: { navigate(name: string, params?: object): void };
  totalItems: number;
  searchTerm?: string;
  bodyColor?: string;
  headerTestId?: string;
  children: ReactNode;
}

/**
 * The frame of every row: its title above its items. A press on the title opens the whole collection, if there is one.
 */
export function RowFrame({ module, index, headerTestId, bodyColor, children, ...link }: RowFrameProps) {
  const { id, title, type, collection, style, hideContentMarker } = module;
  const openCollection = useOpenCollection({
    ...link,
    title: title || collection?.title,
    collection,
    moduleStyle: style?.collection ?? style?.stripe,
    template: collection?.type || type,
    hideContentMarker,
  });
  return (
    <View testID={`${APPIUM_KEYS.STRIPE.STRIPE}${id}`} style={styles.container}>
      <StripeHeader
        title={title}
        index={index}
        needsCollection={!!collection?.datasource}
        goToCollection={openCollection}
        bodyColor={bodyColor}
        testId={headerTestId}
      />
      {children}
    </View>
  );
}

/**
 * Stands after the last tile while there are more pages to load. It only contains a spinner while the next page loads:
 * a phone renders the whole screen again for each frame of a spinner, even if nobody can see it.
 */
export const LoadingFooter = ({ isLoading }: { isLoading: boolean }) => (
  <View style={styles.loading}>{isLoading && <LoadingCircle />}</View>
);

const styles = StyleSheet.create({
  container: { width: '100%' },
  // The width never changes, because a list that gets longer or shorter reports its end again. After a failed request,
  // it would send the next one at once.
  loading: { width: 54, height: isTablet ? 116 : 122, alignItems: 'center', justifyContent: 'center' },
});
