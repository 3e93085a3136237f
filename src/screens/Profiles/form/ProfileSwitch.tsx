import { ColoredSwitch } from 'src/components/buttons/ColoredSwitch';

interface ProfileSwitchProps {
  value: boolean;
  onValueChange: (value: boolean) => void;
  primaryColor?: string;
  /** Completed by the switch's state. */
  testID: string;
}

export function ProfileSwitch({ value, onValueChange, primaryColor, testID }: ProfileSwitchProps) {
  const testIdOfState = `${testID}_${value}`;
  return (
    <ColoredSwitch
      value={value}
      onValueChange={onValueChange}
      color={primaryColor}
      testID={testIdOfState}
      accessibilityLabel={testIdOfState}
    />
  );
}
