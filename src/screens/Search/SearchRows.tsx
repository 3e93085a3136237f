import { useCallback } from 'react';
import { FlatList, Keyboard, StyleSheet } from 'react-native';
import { BackgroundIndex } from 'src/components/backgrounds/BackgroundIndex';
import { belowHeader } from 'src/components/header/belowHeader';
import { RowFailure } from 'src/components/rows/RowFailure';
import { Stripe } from 'src/components/rows/Stripe';
import type { useRowStatuses } from 'src/components/rows/useRowStatuses';
import { commonStyles } from 'src/components/theme/commonStyles';
import type { TileItem } from 'src/components/tiles/content/tileItem';
import type { AppModuleConfig } from 'src/config/types';
import { isPersonMetadata } from 'src/services/content/typeGuards';
import type { ContentMetadata } from 'src/services/content/types';
import { SCREEN } from 'src/services/navigation/screens';
import { EventName, TimeTrackingService } from 'src/tracking/timing/TimeTrackingService';
import type { ScreenNavigation } from '../screenProps';

interface SearchRowsProps {
  modules: AppModuleConfig[];
  navigation: ScreenNavigation;
  searchTerm?: string;
  onRowLoaded?: (count: number, contentType?: string) => void;
  onRowFailed?: (moduleId: string) => void;
  /** If these are given, the list shows a retry button below the first row that has failed. */
  statuses?: ReturnType<typeof useRowStatuses>;
  isHidden?: boolean;
}

/** The rows of the search page, either with results or to browse. */
export function SearchRows({
  modules,
  navigation,
  searchTerm,
  onRowLoaded,
  statuses,
  onRowFailed = statuses?.reportFailure,
  isHidden = false,
}: SearchRowsProps) {
  const handlePressCard = useCallback(
    (item: TileItem) => {
      if (isPersonMetadata(item as ContentMetadata)) return;
      TimeTrackingService.startTrackTime(EventName.SHOW_DETAIL_PAGE, { from: 'Search Screen' });
      navigation.navigate(SCREEN.DETAILS, { item: item as ContentMetadata });
    },
    [navigation],
  );
  return (
    <FlatList
      {...belowHeader}
      data={modules}
      keyExtractor={({ id }) => id}
      renderItem={({ item: module, index }) => (
        <>
          <Stripe
            ref={statuses && ((handle) => statuses.registerHandle(module.id, handle))}
            module={module}
            navigation={navigation}
            stripeIndex={index}
            searchTerm={searchTerm}
            fetchEndCallback={onRowLoaded}
            onDataRetrieved={statuses?.reportCount}
            onFailure={onRowFailed}
            onItemPress={handlePressCard}
          />
          {module.id === statuses?.firstFailed && (
            <RowFailure module={module} index={index} onRetry={statuses.retryFailed} />
          )}
        </>
      )}
      ListHeaderComponent={BackgroundIndex}
      ListHeaderComponentStyle={commonStyles.absolute}
      // All rows are rendered at once, because each must load before it can report its number of results.
      initialNumToRender={modules.length}
      windowSize={modules.length + 1}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      onScrollBeginDrag={Keyboard.dismiss}
      nestedScrollEnabled
      contentContainerStyle={styles.rows}
      style={isHidden && styles.hidden}
    />
  );
}

const styles = StyleSheet.create({ rows: { paddingBottom: 50 }, hidden: { display: 'none' } });
