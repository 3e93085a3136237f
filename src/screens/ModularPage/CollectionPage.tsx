import { useCallback, useMemo } from 'react';
import { View } from 'react-native';
import { drawRootHeaderRight } from 'src/components/header/RootNavigationHeaderRight';
import { useHeaderConfig } from 'src/components/header/useHeaderConfig';
import { wholeList } from 'src/components/rows/engine/sourcesOf';
import { commonStyles } from 'src/components/theme/commonStyles';
import { usePageStyleFromTitle } from 'src/components/theme/pageStyle';
import type { TileItem } from 'src/components/tiles/Tile';
import { isChannelDataSource, isChannelsCatchupDataSource } from 'src/config/dataSourceKinds';
import { isTvChannel } from 'src/services/content/typeGuards';
import type { ContentMetadata } from 'src/services/content/types';
import { redirectTo } from 'src/services/navigation/navigation';
import { MODULE_MAIN_MENU_HOME_SCREEN_NAME, SCREEN } from 'src/services/navigation/screens';
import type { ScreenProps } from '../screenProps';
import { ItemGrid } from './ItemGrid';
import { useItemPress } from './useItemPress';

const hasCatchup = (item: TileItem) => !!(item as ContentMetadata).catchup;

/** All items of a row, or the channels that offer catch-up. */
export function CollectionPage({ navigation, route }: ScreenProps<SCREEN.COLLECTION>) {
  const { title, collection, moduleStyle, template, searchTerm } = route.params;
  const { backgroundColor } = usePageStyleFromTitle();
  const dataSource = collection?.datasource;
  const isCatchupList = isChannelsCatchupDataSource(dataSource);
  const sources = useMemo(() => wholeList('collection', dataSource), [dataSource]);
  const pressItem = useItemPress(navigation, { pageTitle: title });

  const goBack = useCallback(() => {
    // The catch-up list is the first page of its tab.
    if (!isCatchupList && navigation.canGoBack()) navigation.goBack();
    else redirectTo(SCREEN.ROOT, { screen: MODULE_MAIN_MENU_HOME_SCREEN_NAME });
  }, [isCatchupList, navigation]);
  useHeaderConfig({
    needsClose: false,
    needsCast: true,
    headerRight: isCatchupList ? drawRootHeaderRight : undefined,
    onCustomPress: goBack,
  });

  const openChannel = useCallback(
    (item: TileItem) => {
      if (isTvChannel(item)) navigation.navigate(SCREEN.CHANNEL_DETAILS, { title: item.title, channelId: item.id });
    },
    [navigation],
  );

  return (
    <View style={[commonStyles.flex, { backgroundColor }]}>
      <ItemGrid
        sources={sources}
        template={template}
        searchTerm={searchTerm}
        card={moduleStyle}
        hasSmallCards={isCatchupList || isChannelDataSource(dataSource) || template === 'PORTRAIT'}
        shows={isCatchupList ? hasCatchup : undefined}
        onItemPress={isCatchupList ? openChannel : pressItem}
      />
    </View>
  );
}
