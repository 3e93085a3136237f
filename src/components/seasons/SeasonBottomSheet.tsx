import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { ExpandIcon } from 'src/components/images/icons';
import { Fonts } from 'src/components/text/fonts';
import { StyledText } from 'src/components/text/StyledText';
import { lightGrey } from 'src/config/colors';
import type { PageStyling } from 'src/config/types';
import { noSeasonName } from 'src/services/content/seasons';
import { useTranslate } from 'src/services/locale/useTranslate';
import { SeasonSheet } from './SeasonSheet';
import { type SeasonPickerProps, seasonLabel, seasonsHeading } from './seasonLabel';

/** The season picker on phones: a button with the season's name, which opens a sheet with all seasons. */
export function SeasonBottomSheet({ testID, ...picker }: SeasonPickerProps & { pageStyle: PageStyling }) {
  const { list, selected, pageStyle } = picker;
  const { bodyColor } = pageStyle;
  const translate = useTranslate();
  const [isOpen, setIsOpen] = useState(false);
  const season = list.find(({ season_no }) => season_no === selected);
  const label = !season ? seasonsHeading(list) : season.title === noSeasonName ? seasonLabel(season) : season.title;

  return (
    <View style={styles.container} testID={testID}>
      <Pressable role="button" onPress={() => setIsOpen(true)} style={styles.button}>
        <StyledText style={[styles.buttonText, { color: bodyColor }]}>{translate(label)}</StyledText>
        <ExpandIcon fill={bodyColor} />
      </Pressable>
      {isOpen && <SeasonSheet {...picker} onClose={() => setIsOpen(false)} />}
    </View>
  );
}

const styles = StyleSheet.create({
  container: { alignItems: 'flex-start', marginTop: 24, marginHorizontal: 16 },
  button: {
    minHeight: 40,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingLeft: 16,
    paddingRight: 8,
    borderWidth: 1.5,
    borderRadius: 4,
    borderColor: lightGrey(0.7),
  },
  buttonText: { fontFamily: Fonts.main.bold, fontSize: 16 },
});
