import { useState } from 'react';
import { useSelector } from 'react-redux';
import type { ContentRating, UserAvatar } from 'src/config/types';
import { SCREEN } from 'src/services/navigation/screens';
import { validateProfileName } from 'src/services/profiles/profileNames';
import type { Profile } from 'src/services/profiles/profileTypes';
import { selectContentRatings } from 'src/store/config/selectors';
import { selectUserCountryCode } from 'src/store/user/selectors';
import { useDraft } from '../form/useDraft';
import { profileChanges, ratingAfterSwitch, switchText } from './profileChanges';

interface EditedProfileForm {
  avatar?: UserAvatar;
  name: string;
  isKids: boolean;
  rating?: ContentRating;
  /** The text key of a hint that is shown instead of the current age limit after a switch of kids mode. */
  infoText?: string;
}

/**
 * The profile's age limit, even if the configuration doesn't list it (any more). Without it, the form would choose the
 * lowest limit for a kids profile. Undefined if the profile has no limit of its own.
 */
const savedRating = ({ parentalLevel, kids }: Profile): ContentRating | undefined =>
  typeof parentalLevel === 'number' && parentalLevel >= 0 ? { value: parentalLevel, forKids: !!kids } : undefined;

const formOf = ({ name, kids }: Profile): EditedProfileForm => ({ name, isKids: !!kids });

/**
 * Returns the values of the form, and the functions that change them. The profile itself doesn't change until it is
 * saved.
 */
export function useEditedProfile(profile: Profile) {
  const ratings = useSelector(selectContentRatings);
  const countryCode = useSelector(selectUserCountryCode);
  const [{ avatar, name, isKids, rating, infoText }, change] = useDraft(SCREEN.PROFILE_DELETE_EDIT, () =>
    formOf(profile),
  );
  const [isNameValid, setIsNameValid] = useState(true);
  const currentRating = savedRating(profile);

  return {
    avatar,
    setAvatar: (chosen: UserAvatar) => change({ avatar: chosen }),
    name,
    isNameValid,
    changeName(text: string) {
      change({ name: text });
      setIsNameValid(true);
    },
    isKids,
    setIsKids: (nowKids: boolean) => change({ isKids: nowKids }),
    rating: rating ?? currentRating,
    setRating: (chosen: ContentRating | undefined) => change({ rating: chosen }),
    infoText,
    switchKidsMode(nowKids: boolean) {
      change({
        rating: ratingAfterSwitch({ profile, isKids: nowKids, currentRating, ratings, countryCode }),
        infoText: switchText(profile, nowKids),
      });
    },
    chooseRating(chosen: ContentRating | undefined) {
      change({ rating: chosen, infoText: undefined });
    },
    /** Returns what to save. With a blank name it returns undefined, unless the user has chosen a new avatar. */
    readChanges() {
      const isValid = validateProfileName(name);
      setIsNameValid(isValid);
      return isValid || avatar ? profileChanges(profile, { name, avatar, isKids, rating }) : undefined;
    },
  };
}
