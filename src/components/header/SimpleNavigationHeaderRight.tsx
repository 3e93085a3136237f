import { View } from 'react-native';
import { SvgIconButton } from 'src/components/buttons/SvgIconButton';
import { CloseIcon } from 'src/components/images/icons';
import { commonStyles } from 'src/components/theme/commonStyles';
import { usePageStyleFromTitle } from 'src/components/theme/pageStyle';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';
import type { HeaderNavigation } from './types';

export interface SimpleNavigationHeaderRightProps {
  navigation: Pick<HeaderNavigation, 'popToTop'>;
  needsClose?: boolean;
  onCloseButton?: () => void;
}

export function SimpleNavigationHeaderRight({
  navigation,
  needsClose,
  onCloseButton,
}: SimpleNavigationHeaderRightProps) {
  const { bodyColor } = usePageStyleFromTitle();
  return (
    <View style={[commonStyles.flexRow, commonStyles.headerDefaultPaddingRight]}>
      {needsClose && (
        <SvgIconButton
          Svg={CloseIcon}
          fill={bodyColor}
          label={UI_TEXT_KEYS.DETAILS_CLOSE_BUTTON}
          onPress={onCloseButton ?? (() => navigation.popToTop())}
        />
      )}
    </View>
  );
}
