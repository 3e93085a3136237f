import { View } from 'react-native';
import { CloseIcon } from 'src/components/images/icons';
import { commonStyles } from 'src/components/theme/commonStyles';
import { usePageStyleFromTitle } from 'src/config/pageStyle';
import { SvgIconButton } from './SvgIconButton';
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
        <SvgIconButton Svg={CloseIcon} fill={bodyColor} onPress={onCloseButton ?? (() => navigation.popToTop())} />
      )}
    </View>
  );
}
