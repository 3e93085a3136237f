import type { ReactNode } from 'react';
import { Pressable, Text, View } from 'react-native';
import { SvgIconButton } from 'src/components/buttons/SvgIconButton';
import type { Icon } from 'src/components/images/createIcon';
import { CloseIcon } from 'src/components/images/icons';
import { LocalizedText } from 'src/components/text/LocalizedText';
import type { TextKey } from 'src/translations/keys/TextKey';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';
import { castDialogStyles as styles } from './castDialogStyles';

export const CloseButton = ({ color, onPress }: { color: string; onPress: () => void }) => (
  <SvgIconButton Svg={CloseIcon} fill={color} label={UI_TEXT_KEYS.CLOSE_BUTTON} onPress={onPress} />
);

interface TitleRowProps {
  color: string;
  children: ReactNode;
  onPress?: () => void;
  onClose: () => void;
}

export const TitleRow = ({ color, children, onPress, onClose }: TitleRowProps) => (
  <View style={styles.titleRow}>
    <Text role="heading" suppressHighlighting onPress={onPress} style={[styles.title, { color }]}>
      {children}
    </Text>
    <CloseButton color={color} onPress={onClose} />
  </View>
);

interface IconRowProps {
  Svg: Icon;
  color: string;
  text: string;
  onPress?: () => void;
  children?: ReactNode;
}

export const IconRow = ({ Svg, color, text, onPress, children }: IconRowProps) => (
  <Pressable role={onPress && 'button'} disabled={!onPress} onPress={onPress} style={styles.row}>
    <Svg width={24} height={24} fill={color} />
    <LocalizedText textKey={text} style={[styles.rowText, { color }]} />
    {children}
  </Pressable>
);

export const DisconnectButton = ({
  textKey,
  color,
  onPress,
}: {
  textKey: TextKey;
  color: string;
  onPress: () => void;
}) => (
  <>
    <View style={styles.separator} />
    <Pressable role="button" onPress={onPress}>
      <LocalizedText textKey={textKey} style={[styles.action, { color }]} />
    </Pressable>
  </>
);
