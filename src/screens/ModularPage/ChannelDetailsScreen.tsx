import { useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useMemo } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { BackgroundIndex } from 'src/components/backgrounds/BackgroundIndex';
import { isGallery } from 'src/components/gallery/isGallery';
import { belowHeader } from 'src/components/header/belowHeader';
import { renderRootHeaderRight } from 'src/components/header/RootNavigationHeaderRight';
import { useHeaderConfig } from 'src/components/header/useHeaderConfig';
import { EmptyListView } from 'src/components/loading/EmptyListView';
import { LoadFailure } from 'src/components/loading/LoadFailure';
import { channelDayRow } from 'src/components/rows/channelDays/channelDays';
import { RowFailure } from 'src/components/rows/RowFailure';
import { Stripe } from 'src/components/rows/Stripe';
import { useRowStatuses } from 'src/components/rows/useRowStatuses';
import { commonStyles } from 'src/components/theme/commonStyles';
import type { TileItem } from 'src/components/tiles/content/tileItem';
import { CCQCcModuleType, CCQCcPageIntent } from 'src/config/libraryAliases';
import type { AppModuleConfig } from 'src/config/types';
import { useStableCallback } from 'src/platform/react/useStableCallback';
import type { ContentMetadata } from 'src/services/content/types';
import { SCREEN } from 'src/services/navigation/screens';
import { useTimeText } from 'src/services/refresh/useTimeText';
import { useRetryLater } from 'src/services/responseCache/useRetryLater';
import { TimeUnit } from 'src/services/time/TimeUnit';
import { selectChannelDetailsModules, selectPageStylingByIntent } from 'src/store/config/selectors';
import { selectLanguage } from 'src/store/user/selectors';
import { EventName, TimeTrackingService } from 'src/tracking/timing/TimeTrackingService';
import type { ScreenProps } from '../screenProps';

const selectPageStyle = selectPageStylingByIntent(CCQCcPageIntent.CHANNEL_DETAILS.name);

/**
 * An open page gets the row of a new day only in the morning. Right after midnight, the row would be empty, and it would
 * stay so, because its time ends when it is created.
 */
const NIGHT_MS = TimeUnit.HOURS.toMillis(6);

/** The programmes of one channel that can still be watched, with a row for each day. */
export function ChannelDetailsScreen({ navigation, route }: ScreenProps<typeof SCREEN.CHANNEL_DETAILS>) {
  const { title = '', channelId = '' } = route.params;
  const { backgroundColor, increasedTopMargin } = useSelector(selectPageStyle);
  useHeaderConfig({ needsClose: false, needsCast: true, headerRight: renderRootHeaderRight });

  const modules = useSelector(selectChannelDetailsModules);
  const language = useSelector(selectLanguage);
  const day = useTimeText(() => new Date(Date.now() - NIGHT_MS).toDateString());
  // biome-ignore lint/correctness/useExhaustiveDependencies: the rows depend on the day and the language.
  const rows = useMemo(
    () => modules.filter(isDayRow).map((module) => channelDayRow(module, channelId)),
    [modules, channelId, language, day],
  );
  const { reportCount, reportFailure, registerHandle, firstFailed, retryFailed, clearStatuses, isEmpty } =
    useRowStatuses(rows);
  const isFocused = useIsFocused();
  const retryOnReturn = useStableCallback(() => {
    if (firstFailed) retryFailed();
  });
  useEffect(() => {
    if (isFocused) retryOnReturn();
  }, [isFocused]);
  // The phone may still be connecting when the viewer returns on another day. If only some rows have failed, the others
  // would move at each retry. And on a covered page, screen readers would announce each failure.
  useRetryLater(isFocused && isEmpty ? firstFailed : undefined, retryFailed);

  const openDetails = useCallback(
    (item: TileItem, { title: stripeTitle }: AppModuleConfig) => {
      TimeTrackingService.startTrackTime(EventName.SHOW_DETAIL_PAGE);
      navigation.navigate(SCREEN.DETAILS, { item: item as ContentMetadata, prevScreen: title, stripeTitle });
    },
    [navigation, title],
  );

  return (
    <View style={[commonStyles.flex, { backgroundColor }]}>
      {isEmpty && (firstFailed ? <LoadFailure onRetry={clearStatuses} fillsPage /> : <EmptyListView />)}
      {!isEmpty && (
        <FlatList
          {...belowHeader}
          data={rows}
          keyExtractor={({ id }) => id}
          renderItem={({ item: row, index }) => (
            <>
              <Stripe
                ref={(handle) => registerHandle(row.id, handle)}
                module={row}
                navigation={navigation}
                stripeIndex={index}
                onItemPress={openDetails}
                onDataRetrieved={reportCount}
                onFailure={reportFailure}
                needsLogo={false}
                isChannelPage
              />
              {row.id === firstFailed && <RowFailure module={row} index={index} onRetry={retryFailed} />}
            </>
          )}
          ListHeaderComponent={<BackgroundIndex extraStyle={commonStyles.absolute} />}
          initialNumToRender={4}
          windowSize={rows.length + 1}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={[styles.content, increasedTopMargin && commonStyles.headerTopMargin]}
        />
      )}
    </View>
  );
}

const isDayRow = (module: AppModuleConfig) => module.module === CCQCcModuleType.STRIPE.name && !isGallery(module);

const styles = StyleSheet.create({ content: { paddingBottom: 40 } });
