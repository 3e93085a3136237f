import { useEffect, useRef } from 'react';
import { Keyboard, StyleSheet, TextInput, View } from 'react-native';
import { SvgIconButton } from 'src/components/buttons/SvgIconButton';
import { CloseIcon, SearchIcon } from 'src/components/images/icons';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { Fonts } from 'src/components/text/fonts';
import { lightGrey } from 'src/config/colors';
import { useTestProps } from 'src/platform/accessibility';
import { useReachability } from 'src/platform/reachability';
import { useTranslate } from 'src/services/locale/useTranslate';
import { SHARED_TEXT_KEYS } from 'src/translations/keys/sharedTextKeys';

const testIds = APPIUM_KEYS.SEARCH;

/** An opacity of 15 %, as the last two digits of a colour. */
const FAINT = '26';

export interface SearchInputProps {
  searchValue: string;
  setSearchValue: (text: string) => void;
  onSubmitEditing: () => void;
  toggleSearchMode: () => void;
  /**
   * Despite its name, true while the page shows no results. Only in that case, the field takes the focus when it
   * appears.
   */
  hasItems: boolean;
  bodyColor?: string;
}

export function SearchInput({
  searchValue,
  setSearchValue,
  onSubmitEditing,
  toggleSearchMode,
  hasItems,
  bodyColor,
}: SearchInputProps) {
  const testProps = useTestProps();
  const translate = useTranslate();
  const input = useRef<TextInput>(null);
  const { isConnected } = useReachability();
  const mayFocus = hasItems && isConnected === true;
  const hasOpened = useRef(false);
  useEffect(() => {
    if (hasOpened.current || !mayFocus) return;
    hasOpened.current = true;
    input.current?.focus();
  }, [mayFocus]);

  return (
    <View style={[styles.box, { backgroundColor: `${bodyColor}${FAINT}` }]}>
      <SvgIconButton
        Svg={SearchIcon}
        svgStyle={{ width: 20, height: 20 }}
        fill={bodyColor}
        onPress={toggleSearchMode}
        testID={testIds.SEARCH_ICON}
        label="MODULE_MAIN_MENU_SEARCH"
        style={styles.icon}
      />
      <TextInput
        ref={input}
        value={searchValue}
        onChangeText={setSearchValue}
        onSubmitEditing={onSubmitEditing}
        blurOnSubmit={false}
        returnKeyType="search"
        autoCorrect={false}
        placeholder={translate(SHARED_TEXT_KEYS.SCREEN_SEARCH)}
        placeholderTextColor={lightGrey(0.5)}
        {...testProps(testIds.SEARCH_INPUT, translate(SHARED_TEXT_KEYS.SCREEN_SEARCH))}
        style={[styles.input, { color: bodyColor }]}
      />
      {searchValue !== '' && (
        <SvgIconButton
          Svg={CloseIcon}
          svgStyle={{ width: 18, height: 18 }}
          fill={bodyColor}
          onPress={() => {
            setSearchValue('');
            // Android's back key hides the keyboard, but leaves the focus in the field. `focus` alone then does nothing.
            if (!Keyboard.isVisible()) input.current?.blur();
            input.current?.focus();
          }}
          testID={testIds.SEARCH_X_BUTTON}
          label="DELETE_BUTTON"
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flex: 1, flexDirection: 'row', alignItems: 'center', height: 32, borderRadius: 4 },
  icon: { width: 20, height: 32, marginHorizontal: 10 },
  input: {
    flex: 1,
    // Without this, a text field in browsers is always at least 20 characters wide.
    minWidth: 0,
    height: 32,
    padding: 0,
    fontFamily: Fonts.main.regular,
    fontSize: 16,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});
