import { ColoredSwitch } from 'src/components/buttons/ColoredSwitch';
import { useIdentify } from 'src/platform/assistance';
import { useTranslate } from 'src/services/locale/useTranslate';

interface ProfileSwitchProps {
  value: boolean;
  onValueChange: (value: boolean) => void;
  primaryColor?: string;
  /** The start of the test ID. The state of the switch is added to it. */
  testID: string;
  /** The text key of the setting that it switches. */
  label: string;
}

export function ProfileSwitch({ value, onValueChange, primaryColor, testID, label }: ProfileSwitchProps) {
  const identify = useIdentify();
  const translate = useTranslate();
  return (
    <ColoredSwitch
      value={value}
      onValueChange={onValueChange}
      color={primaryColor}
      {...identify(`${testID}_${value}`, translate(label))}
    />
  );
}
