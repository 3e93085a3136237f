import { useCallback, useMemo, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { RootNavigationHeaderRight } from 'src/components/header/RootNavigationHeaderRight';
import { useHeaderConfig } from 'src/components/header/useHeaderConfig';
import { EmptyListView } from 'src/components/loading/EmptyListView';
import { usePageStyleFromTitle } from 'src/config/pageStyle';
import { useTranslate } from 'src/services/locale/useTranslate';
import { selectChannelDetailsModules } from 'src/store/config/selectors';
import type { ScreenProps } from '../screenProps';
import { channelDayRow } from './channelDays';
import { ModuleRow } from './ModuleRow';

interface ChannelDetailsParams {
  title: string;
  channelId: string;
}

const rootHeaderRight = () => <RootNavigationHeaderRight />;

/** The programmes of one channel that can still be watched, a row a day. */
export function ChannelDetailsScreen({ navigation, route }: ScreenProps<ChannelDetailsParams>) {
  const { title, channelId } = route.params;
  const { backgroundColor } = usePageStyleFromTitle();
  const translate = useTranslate();
  const modules = useSelector(selectChannelDetailsModules);
  const rows = useMemo(
    () => modules.map((module) => channelDayRow(module, channelId, Date.now(), translate)),
    [modules, channelId, translate],
  );
  useHeaderConfig({ needsClose: false, needsCast: true, headerRight: rootHeaderRight });

  const [counts, setCounts] = useState<Record<string, number>>({});
  const noteCount = useCallback(
    (moduleId: string, count: number) => setCounts((known) => ({ ...known, [moduleId]: count })),
    [],
  );

  return (
    <View style={[styles.page, { backgroundColor }]}>
      {rows.every(({ id }) => counts[id] === 0) ? (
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
  page: { flex: 1 },
  content: { paddingTop: 16, paddingBottom: 40 },
});
