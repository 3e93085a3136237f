import { ColoredSwitch } from 'src/components/buttons/ColoredSwitch';
import { useTestProps } from 'src/platform/accessibility';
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
  const testProps = useTestProps();
  const translate = useTranslate();
  return (
    <ColoredSwitch
      value={value}
      onValueChange={onValueChange}
      color={primaryColor}
      {...testProps(`${testID}_${value}`, translate(label))}
    />
  );
}
