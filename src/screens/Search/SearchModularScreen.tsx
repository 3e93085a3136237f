import { useCallback } from 'react';
import { FlatList, Keyboard, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { BackgroundIndex } from 'src/components/backgrounds/BackgroundIndex';
import { SafeAreaView } from 'src/components/header/SafeAreaView';
import { LoadFailure } from 'src/components/loading/LoadFailure';
import { LoadingCircle } from 'src/components/loading/LoadingCircle';
import { Stripe } from 'src/components/rows/Stripe';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { AnnouncedText } from 'src/components/text/AnnouncedText';
import { Fonts } from 'src/components/text/fonts';
import { LocalizedText } from 'src/components/text/LocalizedText';
import { commonStyles } from 'src/components/theme/commonStyles';
import type { TileItem } from 'src/components/tiles/content/tileItem';
import { lightGrey, whiteTransparent } from 'src/config/colors';
import { CCQCcPageIntent } from 'src/config/libraryAliases';
import type { AppModuleConfig } from 'src/config/types';
import { isPersonMetadata } from 'src/services/content/typeGuards';
import type { ContentMetadata } from 'src/services/content/types';
import { leaveScreen } from 'src/services/navigation/leaveScreen';
import { SCREEN } from 'src/services/navigation/screens';
import { selectPageStylingByIntent } from 'src/store/config/selectors';
import { EventName, TimeTrackingService } from 'src/tracking/timing/TimeTrackingService';
import { SHARED_TEXT_KEYS } from 'src/translations/keys/sharedTextKeys';
import type { ScreenNavigation, ScreenProps } from '../screenProps';
import { SearchHeader } from './SearchHeader';
import { hasFoundNothing } from './searchMachine';
import { useSearchLogic } from './useSearchLogic';

const selectSearchStyle = selectPageStylingByIntent(CCQCcPageIntent.SEARCH.name);

/** Rows to browse until a term is searched; then the rows of what was found. */
export function SearchModularScreen({ navigation, route }: ScreenProps<SCREEN.SEARCH>) {
  const { backgroundColor, bodyColor } = useSelector(selectSearchStyle);
  const { modules, updateSearchValue, onSubmitEditing, onfetchEndCallback, noteFailure, retry, ...state } =
    useSearchLogic(route.params?.searched);
  const { text, term, isLoading, hasFound } = state;
  const isSearching = term !== '';

  return (
    <SafeAreaView edges={['top']} style={[commonStyles.flex, { backgroundColor }]}>
      <SearchHeader
        searchValue={text}
        setSearchValue={updateSearchValue}
        onSubmitEditing={onSubmitEditing}
        toggleSearchMode={Keyboard.dismiss}
        closeSearch={() => {
          Keyboard.dismiss();
          leaveScreen(navigation);
        }}
        hasItems={!hasFound}
        bodyColor={bodyColor}
      />
      <View style={styles.divider} />
      <View style={commonStyles.flex}>
        {!hasFound && <BackgroundIndex extraStyle={commonStyles.absolute} />}
        {hasFoundNothing(state) && (state.hasFailed ? <LoadFailure onRetry={retry} fillsPage /> : <NothingFound />)}
        {isSearching && !hasFoundNothing(state) && (
          <Rows
            modules={modules.search}
            searchTerm={term}
            navigation={navigation}
            onRowLoaded={onfetchEndCallback}
            onRowFailed={noteFailure}
          />
        )}
        <Rows modules={modules.landingSearch} searchTerm={term} navigation={navigation} isHidden={isSearching} />
        {isLoading && <LoadingCircle style={[StyleSheet.absoluteFill, styles.loading]} />}
      </View>
    </SafeAreaView>
  );
}

interface RowsProps {
  modules: AppModuleConfig[];
  searchTerm: string;
  navigation: ScreenNavigation;
  onRowLoaded?: (count: number, contentType?: string) => void;
  onRowFailed?: () => void;
  /** Out of sight, but still there: its rows need not load again. */
  isHidden?: boolean;
}

function Rows({ modules, searchTerm, navigation, onRowLoaded, onRowFailed, isHidden = false }: RowsProps) {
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
      data={modules}
      keyExtractor={({ id }) => id}
      renderItem={({ item: module, index }) => (
        <Stripe
          module={module}
          navigation={navigation}
          stripeIndex={index}
          searchTerm={searchTerm}
          fetchEndCallback={onRowLoaded}
          onFailure={onRowFailed}
          onItemPress={handlePressCard}
        />
      )}
      ListHeaderComponent={BackgroundIndex}
      ListHeaderComponentStyle={commonStyles.absolute}
      // Every row must load to tell what it holds.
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

const NothingFound = () => (
  <View testID={APPIUM_KEYS.SEARCH.SEARCH_NO_RESULTS} style={styles.nothing}>
    <AnnouncedText role="status" textKey={SHARED_TEXT_KEYS.SCREEN_SEARCH_NORESULTS} style={styles.nothingTitle} />
    <LocalizedText textKey={SHARED_TEXT_KEYS.SCREEN_SEARCH_NORESULTS_DESCRIPTION} style={styles.nothingText} />
  </View>
);

const styles = StyleSheet.create({
  divider: { height: 1, backgroundColor: whiteTransparent(0.1) },
  rows: { paddingBottom: 50 },
  hidden: { display: 'none' },
  loading: { pointerEvents: 'none' },
  nothing: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', padding: 24 },
  nothingTitle: {
    fontFamily: Fonts.main.bold,
    fontSize: 24,
    lineHeight: 32,
    textAlign: 'center',
    color: lightGrey(0.7),
  },
  nothingText: {
    marginTop: 5,
    fontFamily: Fonts.main.regular,
    fontSize: 16,
    textAlign: 'center',
    color: lightGrey(0.7),
  },
});
