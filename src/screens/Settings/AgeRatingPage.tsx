import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { leaveScreen } from 'src/services/navigation/leaveScreen';
import type { SCREEN } from 'src/services/navigation/screens';
import { shownAgeLimitOf } from 'src/services/profiles/ageLimit';
import { AGE_RATINGS } from 'src/services/profiles/ageRatings';
import { selectContentRatings } from 'src/store/config/selectors';
import { selectActiveProfile } from 'src/store/profiles/selectors';
import { selectUserCountryCode, selectUserData } from 'src/store/user/selectors';
import type { ScreenProps } from '../screenProps';
import { ChoiceList } from './ChoiceList';
import { LIMIT_BEHIND_PIN, onLimitPressed } from './onLimitPressed';
import { PinModal } from './pin/PinModal';
import { SettingsScrollPage } from './SettingsScrollPage';
import { isBeingSaved, useSaveToProfile } from './useSaveToProfile';
import { useSettingsHeader } from './useSettingsHeader';

const testIds = APPIUM_KEYS.SETTINGS.AGE_RATING;

/** The page to choose the highest age rating that the active profile may watch. */
export function AgeRatingPage({ navigation }: ScreenProps<SCREEN.AGE_RATING>) {
  useSettingsHeader(testIds.TITLE);
  const [asksForPin, setAsksForPin] = useState(false);
  const profile = useSelector(selectActiveProfile);
  const ratings = useSelector(selectContentRatings) ?? [];
  const tickedLimit = shownAgeLimitOf(profile, useSelector(selectUserCountryCode));
  const countryCode = useSelector(selectUserData)?.countryCode;
  const saveToProfile = useSaveToProfile();

  const leave = () => void leaveScreen(navigation);
  const save = async (limit: number) => {
    if (await saveToProfile({ parentalLevel: limit })) leave();
  };
  const choose = (limit: number) => {
    // While a change is being saved, the profile still contains the old limit. The user may want that one after all, so
    // it must be saved, too.
    const outcome = onLimitPressed(limit, isBeingSaved('parentalLevel') ? {} : profile, countryCode);
    if (outcome === 'leave') leave();
    else if (outcome === 'askForPin') setAsksForPin(true);
    else void save(limit);
  };

  const limits = ratings.map(({ value }) => ({
    id: String(value),
    title: AGE_RATINGS[value]?.text ?? '',
    subTitle: AGE_RATINGS[value]?.sublabel,
    testID: `${testIds.ITEM}${value}`,
  }));
  return (
    <SettingsScrollPage
      dialogs={
        <PinModal
          isVisible={asksForPin}
          onSubmit={() => save(LIMIT_BEHIND_PIN)}
          onClose={() => {
            Keyboard.dismiss();
            setAsksForPin(false);
          }}
        />
      }
    >
      <View style={asksForPin && styles.behindPin}>
        <ChoiceList choices={limits} chosenId={String(tickedLimit)} onChoose={({ id }) => choose(Number(id))} />
      </View>
    </SettingsScrollPage>
  );
}

const styles = StyleSheet.create({
  // The PIN entry has a transparent background. The list behind it is faded, so that the texts stay readable.
  behindPin: { opacity: 0.1 },
});
