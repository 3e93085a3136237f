import { Keyboard, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { BackgroundIndex } from 'src/components/backgrounds/BackgroundIndex';
import { SafeAreaView } from 'src/components/header/SafeAreaView';
import { LoadFailure } from 'src/components/loading/LoadFailure';
import { LoadingCircle } from 'src/components/loading/LoadingCircle';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { AnnouncedText } from 'src/components/text/AnnouncedText';
import { Fonts } from 'src/components/text/fonts';
import { LocalizedText } from 'src/components/text/LocalizedText';
import { commonStyles } from 'src/components/theme/commonStyles';
import { lightGrey, whiteTransparent } from 'src/config/colors';
import { CCQCcPageIntent } from 'src/config/libraryAliases';
import { leaveScreen } from 'src/services/navigation/leaveScreen';
import type { SCREEN } from 'src/services/navigation/screens';
import { selectPageStylingByIntent } from 'src/store/config/selectors';
import { SHARED_TEXT_KEYS } from 'src/translations/keys/sharedTextKeys';
import type { ScreenProps } from '../screenProps';
import { RowsToBrowse } from './RowsToBrowse';
import { SearchHeader } from './SearchHeader';
import { SearchRows } from './SearchRows';
import { hasFoundNothing } from './searchMachine';
import { useSearchLogic } from './useSearchLogic';

const selectSearchStyle = selectPageStylingByIntent(CCQCcPageIntent.SEARCH.name);

/** Shows rows to browse, and the results after a search. */
export function SearchModularScreen({ navigation, route }: ScreenProps<SCREEN.SEARCH>) {
  const { backgroundColor, bodyColor } = useSelector(selectSearchStyle);
  const { modules, updateSearchValue, onSubmitEditing, onfetchEndCallback, reportFailure, retry, ...state } =
    useSearchLogic(route.params?.searched);
  const { text, term, isLoading, hasFound, hasFailed } = state;
  const foundNothing = hasFoundNothing(state);
  // When the user empties the field, results stay visible for a moment. If there are none, the rows to browse are back
  // at once.
  const isBrowsing = term === '' || (text === '' && foundNothing);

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
        {!isBrowsing && foundNothing && (hasFailed ? <LoadFailure onRetry={retry} fillsPage /> : <NothingFound />)}
        {!isBrowsing && !foundNothing && (
          <SearchRows
            modules={modules.search}
            searchTerm={term}
            navigation={navigation}
            onRowLoaded={onfetchEndCallback}
            onRowFailed={reportFailure}
          />
        )}
        <RowsToBrowse modules={modules.landingSearch} navigation={navigation} isHidden={!isBrowsing} />
        {isLoading && <LoadingCircle style={[StyleSheet.absoluteFill, styles.loading]} />}
      </View>
    </SafeAreaView>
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
