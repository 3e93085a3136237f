import { Switch } from 'react-native';
import { commonStyles } from 'src/components/theme/commonStyles';
import { COLOR, lightGrey } from 'src/config/colors';

interface ProfileSwitchProps {
  value: boolean;
  onValueChange: (value: boolean) => void;
  primaryColor?: string;
  /** Completed by the switch's state. */
  testID: string;
}

/** Browsers colour the thumb of a switch that is on by a property of their own. */
const browserThumb = { activeThumbColor: COLOR.WHITE };

export function ProfileSwitch({ value, onValueChange, primaryColor, testID }: ProfileSwitchProps) {
  const testIdOfState = `${testID}_${value}`;
  return (
    <Switch
      {...browserThumb}
      value={value}
      onValueChange={onValueChange}
      trackColor={{ true: primaryColor, false: lightGrey(0.3) }}
      ios_backgroundColor={lightGrey(0.3)}
      thumbColor={COLOR.WHITE}
      testID={testIdOfState}
      accessibilityLabel={testIdOfState}
      style={commonStyles.switch}
    />
  );
}
