import { useCallback, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { BackgroundIndex } from 'src/components/backgrounds/BackgroundIndex';
import { DialogView } from 'src/components/dialogs/DialogView';
import { errorDialogProps } from 'src/components/dialogs/errorDialogProps';
import { withErrorBoundary } from 'src/components/errorBoundary/withErrorBoundary';
import { belowHeader } from 'src/components/header/belowHeader';
import { useHeaderConfig } from 'src/components/header/useHeaderConfig';
import { EmptyListView } from 'src/components/loading/EmptyListView';
import { LoadingCircle } from 'src/components/loading/LoadingCircle';
import { RefreshControl } from 'src/components/loading/RefreshControl';
import { SkeletonLoading } from 'src/components/loading/SkeletonLoading';
import { RibbonItem } from 'src/components/rows/ribbon/RibbonItem';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { commonStyles } from 'src/components/theme/commonStyles';
import { usePageStyleFromTitle } from 'src/components/theme/pageStyle';
import type { TileItem } from 'src/components/tiles/content/tileItem';
import type { DataSource } from 'src/config/types';
import { usePageWidth } from 'src/platform/pageWidth';
import { widthPercentageToDP } from 'src/platform/screen/scaling';
import { APPLICATION_ERRORS } from 'src/services/errors/applicationErrors';
import { redirectTo } from 'src/services/navigation/navigation';
import { SCREEN } from 'src/services/navigation/screens';
import { selectHomeTab } from 'src/store/config/selectors';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';
import type { ScreenProps } from '../screenProps';
import { cardInColumn, gridColumns } from './collection/gridSizes';
import { useLeaveCollection } from './collection/useLeaveCollection';
import { useReloadOnReconnection } from './collection/useReloadOnReconnection';
import { useNowNextCollectionLazyLoading } from './nowNext/useNowNextCollectionLazyLoading';
import { useNowNextPress } from './nowNext/useNowNextPress';
import { PlaybackBlockedDialog } from './PlaybackBlockedDialog';

const emptySource: DataSource = {};

/** Shows what is broadcast now and next on every channel. */
function Page({ navigation, route }: ScreenProps<typeof SCREEN.NOW_NEXT_COLLECTION>) {
  const { collection, searchTerm, moduleStyle, template, hideContentMarker } = route.params;
  const pageStyle = usePageStyleFromTitle();
  const { backgroundColor, increasedTopMargin } = pageStyle;
  useHeaderConfig({
    needsClose: false,
    needsCast: true,
    onCustomPress: useLeaveCollection(navigation),
    titleTestID: APPIUM_KEYS.COLLECTION.TITLE,
  });

  const nowNext = useNowNextCollectionLazyLoading({ datasource: collection?.datasource ?? emptySource, searchTerm });
  const { items, isFetching, onRefresh } = nowNext;
  const isConnected = useReloadOnReconnection(onRefresh);
  const [isRefreshing, setRefreshing] = useState(false);
  const refresh = async () => {
    setRefreshing(true);
    await onRefresh();
    setRefreshing(false);
  };

  const { playNow, loginDialog, blockReason, clearBlockReason } = useNowNextPress(collection?.title);
  const { columns, columnWidth } = gridColumns({ pageWidth: usePageWidth(), margin: padding });
  const card = cardInColumn(moduleStyle, columnWidth);
  const pressItem = useCallback((item: TileItem) => playNow(item as never), [playNow]);

  const skeleton = <SkeletonLoading animationType="COLLECTION" customBackgroundColor={backgroundColor} />;
  if (!isConnected || (items.length === 0 && isFetching)) return skeleton;
  if (items.length === 0) return nowNext.hasFailed ? <FailedDialog /> : <EmptyListView />;
  return (
    <View style={[commonStyles.flex, { backgroundColor }]}>
      <FlatList
        {...belowHeader}
        // A FlatList can't change its number of columns. With a new key, React creates a new list.
        key={columns}
        data={items}
        numColumns={columns}
        keyExtractor={({ id }, index) => `${id}${index}`}
        renderItem={({ item, index }) => (
          <View style={[styles.cell, { width: columnWidth }]}>
            <RibbonItem
              item={item}
              index={index}
              isCollection
              pageStyle={pageStyle}
              moduleStyle={card}
              template={template}
              hideContentMarker={hideContentMarker}
              onPress={pressItem}
              testID={`${APPIUM_KEYS.COLLECTION.CARD_COLLECTION}${index}`}
            />
          </View>
        )}
        ListHeaderComponent={<BackgroundIndex extraStyle={styles.background} />}
        ListFooterComponent={nowNext.allItemsLoaded ? null : <LoadingCircle />}
        onEndReached={nowNext.onEndReached}
        onEndReachedThreshold={1}
        refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refresh} />}
        contentContainerStyle={[styles.content, increasedTopMargin && commonStyles.headerTopMargin]}
      />
      <PlaybackBlockedDialog blockReason={blockReason} onClose={clearBlockReason} />
      {loginDialog}
    </View>
  );
}

export const NowNextCollection = withErrorBoundary(Page);

function FailedDialog() {
  const homeTab = useSelector(selectHomeTab);
  return (
    <DialogView
      {...errorDialogProps(APPLICATION_ERRORS.AG99)}
      showTappableErrorURL
      actionButtonTitle={UI_TEXT_KEYS.OK_BUTTON}
      actionButtonOnPress={() => redirectTo(SCREEN.ROOT, { screen: homeTab })}
    />
  );
}

const padding = widthPercentageToDP(6, 16);

const styles = StyleSheet.create({
  background: { position: 'absolute', left: -padding },
  content: { paddingTop: 50, paddingHorizontal: padding },
  cell: { alignItems: 'center' },
});
