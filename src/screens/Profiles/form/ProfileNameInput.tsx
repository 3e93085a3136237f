import { PROFILE_TEXT_KEYS } from 'src/components/profiles/profileTextKeys';
import { hexColorToRGBA } from 'src/config/colors';
import type { PageStyling } from 'src/config/types';
import { useTestProps } from 'src/platform/accessibility';
import { useTranslate } from 'src/services/locale/useTranslate';
import { MAX_NAME_INPUT_LENGTH } from 'src/services/profiles/profileNames';
import { CustomTextInput } from './CustomTextInput';

interface ProfileNameInputProps {
  name: string;
  onChangeName: (name: string) => void;
  isValid: boolean;
  pageStyle: PageStyling;
  testID: string;
}

export function ProfileNameInput({ name, onChangeName, isValid, pageStyle, testID }: ProfileNameInputProps) {
  const testProps = useTestProps();
  const translate = useTranslate();
  return (
    <CustomTextInput
      value={name}
      onChangeText={onChangeName}
      placeholder={PROFILE_TEXT_KEYS.PROFILE_NAME_HINT_TEXT}
      placeholderTextColor={hexColorToRGBA(pageStyle.whiteColor, 0.7)}
      maxLength={MAX_NAME_INPUT_LENGTH}
      {...testProps(testID, translate(PROFILE_TEXT_KEYS.PROFILE_NAME_HINT_TEXT))}
      style={{ borderColor: isValid ? pageStyle.whiteColor : pageStyle.errorColor }}
    />
  );
}
