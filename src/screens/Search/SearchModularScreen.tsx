import { useEffect, useState } from 'react';
import { Keyboard, Pressable, ScrollView, StyleSheet, TextInput, View } from 'react-native';
import { useSelector } from 'react-redux';
import { SvgIconButton } from 'src/components/buttons/SvgIconButton';
import { SafeAreaView } from 'src/components/header/SafeAreaView';
import { CloseIcon, SearchIcon } from 'src/components/images/icons';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { Fonts } from 'src/components/text/fonts';
import { LocalizedText } from 'src/components/text/LocalizedText';
import { StyledText } from 'src/components/text/StyledText';
import { commonStyles } from 'src/components/theme/commonStyles';
import { usePageStyleOfIntent } from 'src/components/theme/pageStyle';
import { lightGrey, whiteTransparent } from 'src/config/colors';
import { CCQCcPageIntent } from 'src/config/libraryAliases';
import { useTranslate } from 'src/services/locale/useTranslate';
import type { SCREEN } from 'src/services/navigation/screens';
import { selectSearchConfig } from 'src/store/config/routeSelectors';
import { selectPageConfigByIntent } from 'src/store/config/selectors';
import type { StoreState } from 'src/store/state';
import { SHARED_TEXT_KEYS } from 'src/translations/keys/sharedTextKeys';
// biome-ignore lint/plugin: moves to src/components with the rows
import { ModuleRow } from '../ModularPage/ModuleRow';
// biome-ignore lint/plugin: moves to src/components with the rows
import { useRowCounts } from '../ModularPage/useRowCounts';
import type { ScreenProps } from '../screenProps';

const testIds = APPIUM_KEYS.SEARCH;
const selectResultPage = selectPageConfigByIntent(CCQCcPageIntent.SEARCH.name);
const selectLandingPage = selectPageConfigByIntent(CCQCcPageIntent.SEARCH_LANDING.name);

/** Rows to browse until a term is searched; then the rows of what was found. */
export function SearchModularScreen({ navigation }: ScreenProps<SCREEN.SEARCH>) {
  const [text, setText] = useState('');
  const { term, searchNow } = useSearchTerm(text);
  const { backgroundColor, bodyColor } = usePageStyleOfIntent(CCQCcPageIntent.SEARCH);
  const translate = useTranslate();
  const modules = useSelector(term ? selectResultPage : selectLandingPage)?.modules ?? [];

  const { noteCount, areAllEmpty } = useRowCounts(term);
  const hasFoundNothing = !!term && areAllEmpty(modules);

  return (
    <SafeAreaView edges={['top']} style={[commonStyles.flex, { backgroundColor }]}>
      <View style={styles.header}>
        <View style={styles.field}>
          <SearchIcon width={20} height={20} fill={bodyColor} />
          <TextInput
            autoFocus
            value={text}
            onChangeText={setText}
            onSubmitEditing={searchNow}
            submitBehavior="submit"
            returnKeyType="search"
            autoCorrect={false}
            placeholder={translate(SHARED_TEXT_KEYS.SCREEN_SEARCH)}
            placeholderTextColor={lightGrey(0.5)}
            testID={testIds.SEARCH_INPUT}
            style={[styles.input, { color: bodyColor }]}
          />
          {text ? (
            <SvgIconButton
              Svg={CloseIcon}
              svgStyle={{ width: 18, height: 18 }}
              fill={bodyColor}
              onPress={() => setText('')}
              testID={testIds.SEARCH_X_BUTTON}
            />
          ) : null}
        </View>
        <Pressable role="button" testID={testIds.SEARCH_CANCEL_BUTTON} onPress={() => navigation.goBack()}>
          <StyledText category="body1" color="high_contrast">
            <LocalizedText textKey={SHARED_TEXT_KEYS.CANCEL_BUTTON} />
          </StyledText>
        </Pressable>
      </View>
      {hasFoundNothing && (
        <View testID={testIds.SEARCH_NO_RESULTS} style={styles.nothing}>
          <StyledText category="title2" color="low_contrast" center>
            <LocalizedText textKey={SHARED_TEXT_KEYS.SCREEN_SEARCH_NORESULTS} />
          </StyledText>
          <StyledText category="body1" color="low_contrast" center>
            <LocalizedText textKey={SHARED_TEXT_KEYS.SCREEN_SEARCH_NORESULTS_DESCRIPTION} />
          </StyledText>
        </View>
      )}
      <ScrollView
        // Another term has other rows: none may show what the last one found.
        key={term}
        keyboardShouldPersistTaps="handled"
        onScrollBeginDrag={Keyboard.dismiss}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.rows}
      >
        {modules.map((module) => (
          <ModuleRow
            key={module.id}
            module={module}
            navigation={navigation}
            searchTerm={term || undefined}
            onLoaded={noteCount}
          />
        ))}
      </ScrollView>
    </SafeAreaView>
  );
}

/** Searches when typing pauses. The search key searches at once, even for a short text. */
function useSearchTerm(text: string) {
  const shortest = useSelector((state: StoreState) => selectSearchConfig(state).key_threshold) ?? 3;
  const pauseMs = useSelector((state: StoreState) => selectSearchConfig(state).trigger_timeout) ?? 1000;
  const [term, setTerm] = useState('');

  useEffect(() => {
    // While characters are deleted the last results stay.
    if (text.length > 0 && text.length < shortest) return;
    const pause = setTimeout(() => setTerm(text), pauseMs);
    return () => clearTimeout(pause);
  }, [text, shortest, pauseMs]);

  return { term, searchNow: () => setTerm(text) };
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    height: 56,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: whiteTransparent(0.1),
  },
  field: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 36,
    paddingLeft: 10,
    borderRadius: 4,
    backgroundColor: whiteTransparent(0.12),
  },
  input: {
    flex: 1,
    height: 36,
    padding: 0,
    fontFamily: Fonts.main.regular,
    fontSize: 16,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  nothing: { paddingTop: 96, paddingHorizontal: 24, gap: 8 },
  rows: { paddingVertical: 20 },
});
