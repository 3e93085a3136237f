import { Pressable, StyleSheet, View } from 'react-native';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { Fonts } from 'src/components/text/fonts';
import { LocalizedText } from 'src/components/text/LocalizedText';
import { lightGrey } from 'src/config/colors';
import { widthPercentageToDP } from 'src/platform/screen/scaling';
import { SHARED_TEXT_KEYS } from 'src/translations/keys/sharedTextKeys';
import { SearchInput, type SearchInputProps } from './SearchInput';

interface SearchHeaderProps extends SearchInputProps {
  closeSearch: () => void;
}

export function SearchHeader({ closeSearch, ...field }: SearchHeaderProps) {
  return (
    <View style={styles.header}>
      <SearchInput {...field} />
      <Pressable role="button" testID={APPIUM_KEYS.SEARCH.SEARCH_CANCEL_BUTTON} onPress={closeSearch} hitSlop={8}>
        <LocalizedText
          textKey={SHARED_TEXT_KEYS.CANCEL_BUTTON}
          numberOfLines={1}
          adjustsFontSizeToFit
          style={styles.cancel}
        />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 48,
    paddingLeft: widthPercentageToDP(16, 32),
    paddingRight: 16,
  },
  cancel: {
    marginLeft: 16,
    fontFamily: Fonts.main.regular,
    fontSize: 16,
    lineHeight: 24,
    color: lightGrey(1),
  },
});
