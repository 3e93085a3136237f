import { useState } from 'react';
import { useSelector } from 'react-redux';
import type { ContentRating, UserAvatar } from 'src/config/types';
import { validateProfileName } from 'src/services/profiles/profileNames';
import type { Profile } from 'src/services/profiles/profileTypes';
import { selectContentRatings } from 'src/store/config/selectors';
import { selectUserCountryCode } from 'src/store/user/selectors';
import { profileChanges, ratingAfterSwitch, switchText } from './profileChanges';

/** What the user has changed in the form, until it is saved. */
export function useEditedProfile(profile: Profile) {
  const ratings = useSelector(selectContentRatings);
  const countryCode = useSelector(selectUserCountryCode);
  const [avatar, setAvatar] = useState<UserAvatar>();
  const [name, setName] = useState(profile.name);
  const [isNameValid, setIsNameValid] = useState(true);
  const [isKids, setIsKids] = useState(!!profile.kids);
  const [rating, setRating] = useState<ContentRating>();
  const [infoText, setInfoText] = useState<string>();
  const currentRating = ratings?.find(({ value }) => value === profile.parentalLevel);

  return {
    avatar,
    setAvatar,
    name,
    isNameValid,
    changeName(text: string) {
      setName(text);
      setIsNameValid(true);
    },
    isKids,
    setIsKids,
    rating: rating ?? currentRating,
    setRating,
    /** Takes the place of the current limit after a switch of kids mode. */
    infoText,
    switchKidsMode(nowKids: boolean) {
      setRating(ratingAfterSwitch({ profile, isKids: nowKids, currentRating, ratings, countryCode }));
      setInfoText(switchText(profile, nowKids));
    },
    chooseRating(chosen: ContentRating | undefined) {
      setRating(chosen);
      setInfoText(undefined);
    },
    /** What to save; nothing while a blank name is the only change. */
    readChanges() {
      const isValid = validateProfileName(name);
      setIsNameValid(isValid);
      return isValid || avatar ? profileChanges(profile, { name, avatar, isKids, rating }) : undefined;
    },
  };
}
