import { View } from 'react-native';
import { withErrorBoundary } from 'src/components/errorBoundary/withErrorBoundary';
import { renderRootHeaderRight } from 'src/components/header/RootNavigationHeaderRight';
import { useHeaderConfig } from 'src/components/header/useHeaderConfig';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { commonStyles } from 'src/components/theme/commonStyles';
import { usePageStyleFromTitle } from 'src/components/theme/pageStyle';
import { isChannelsCatchupDataSource } from 'src/config/dataSourceKinds';
import type { DataSource } from 'src/config/types';
import type { SCREEN } from 'src/services/navigation/screens';
import type { ScreenProps } from '../screenProps';
import { Collection } from './collection/Collection';
import { useLeaveCollection } from './collection/useLeaveCollection';

const emptySource: DataSource = {};

/** All items of a row, or the channels that offer catch-up. */
function Page({ navigation, route }: ScreenProps<SCREEN.COLLECTION | SCREEN.CATCHUP_PAGE>) {
  const { collection, ...params } = route.params;
  const datasource = collection?.datasource ?? emptySource;
  const { backgroundColor } = usePageStyleFromTitle();
  useHeaderConfig({
    needsClose: false,
    needsCast: true,
    headerRight: isChannelsCatchupDataSource(datasource) ? renderRootHeaderRight : undefined,
    onCustomPress: useLeaveCollection(navigation),
    titleTestID: APPIUM_KEYS.COLLECTION.TITLE,
  });
  return (
    <View style={[commonStyles.flex, { backgroundColor }]}>
      <Collection navigation={navigation} datasource={datasource} {...params} />
    </View>
  );
}

export const CollectionPage = withErrorBoundary(Page);
