import { useMemo } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { drawRootHeaderRight } from 'src/components/header/RootNavigationHeaderRight';
import { useHeaderConfig } from 'src/components/header/useHeaderConfig';
import { EmptyListView } from 'src/components/loading/EmptyListView';
import { commonStyles } from 'src/components/theme/commonStyles';
import { usePageStyleFromTitle } from 'src/components/theme/pageStyle';
import { useTranslate } from 'src/services/locale/useTranslate';
import type { SCREEN } from 'src/services/navigation/screens';
import { selectChannelDetailsModules } from 'src/store/config/selectors';
import type { ScreenProps } from '../screenProps';
import { channelDayRow } from './channelDays';
import { ModuleRow } from './ModuleRow';
import { useRowCounts } from './useRowCounts';

/** The programmes of one channel that can still be watched, a row a day. */
export function ChannelDetailsScreen({ navigation, route }: ScreenProps<SCREEN.CHANNEL_DETAILS>) {
  const { title = '', channelId = '' } = route.params;
  const { backgroundColor } = usePageStyleFromTitle();
  const translate = useTranslate();
  const modules = useSelector(selectChannelDetailsModules);
  const rows = useMemo(
    () => modules.map((module) => channelDayRow(module, channelId, Date.now(), translate)),
    [modules, channelId, translate],
  );
  useHeaderConfig({ needsClose: false, needsCast: true, headerRight: drawRootHeaderRight });

  const { noteCount, areAllEmpty } = useRowCounts();

  return (
    <View style={[commonStyles.flex, { backgroundColor }]}>
      {areAllEmpty(rows) ? (
        <EmptyListView />
      ) : (
        <FlatList
          data={rows}
          keyExtractor={({ id }) => id}
          renderItem={({ item }) => (
            <ModuleRow module={item} navigation={navigation} pageTitle={title} onLoaded={noteCount} />
          )}
          initialNumToRender={3}
          windowSize={rows.length + 1}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.content}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: 16, paddingBottom: 40 },
});
