import { Pressable, StyleSheet, View } from 'react-native';
import { ColoredSwitch } from 'src/components/buttons/ColoredSwitch';
import type { Icon } from 'src/components/images/createIcon';
import { LocalizedText } from 'src/components/text/LocalizedText';
import { StyledText } from 'src/components/text/StyledText';
import { usePageStyleOfOwnScreen } from 'src/components/theme/pageStyle';
import { hexColorToRGBA } from 'src/config/colors';
import { option, useTestProps } from 'src/platform/accessibility';
import { keyboardFocus } from 'src/platform/keyboardFocus';
import { fontScale, isTablet, widthPercentageToDP } from 'src/platform/screen/scaling';
import { useTranslate } from 'src/services/locale/useTranslate';

export interface SettingsRow {
  title?: string;
  testID?: string;
  /** The row isn't dimmed while it is pressed. */
  hideTouch?: boolean;
  LeftIcon?: Icon;
}

/** Each text is a text key, or the text itself. */
interface SettingsRowItemProps<Row extends SettingsRow> {
  item: Row;
  subTitle?: string;
  subtitleNumberOfLines?: number;
  rightTxt?: string;
  rightTxtTestID?: string;
  /** Replaces the item's own icon. */
  SvgLeftImage?: Icon;
  SvgRightImage?: Icon;
  /** The row ignores presses. A switch in it still works. */
  disabled?: boolean;
  /** For a row that is one of several options: whether it is the chosen one. */
  isChosen?: boolean;
  onPress?: (item: Row) => void;
  bodyColor?: string;
  rightSwicthButton?: boolean;
  rightSwicthButtonEnabled?: boolean;
  /** Called when the user presses the switch. The switch only moves when the caller passes the new value. */
  swicthPressed?: (item: Row, value: boolean) => void;
}

/** A row of a settings page. All settings pages use this component. */
export function SettingsRowItem<Row extends SettingsRow>({
  disabled = false,
  isChosen,
  onPress,
  ...content
}: SettingsRowItemProps<Row>) {
  const { item } = content;
  const { foregroundColor } = usePageStyleOfOwnScreen();
  const look = [styles.row, { backgroundColor: foregroundColor }];
  const rowTestProps = useTestProps()(item.testID);
  // A row that can't be pressed is a plain view. If it were a disabled button, screen readers would treat the switch
  // inside it as disabled, too.
  if (disabled || !onPress) {
    return (
      <View {...rowTestProps} style={look}>
        <RowContent {...content} />
      </View>
    );
  }
  return (
    <Pressable
      {...rowTestProps}
      {...(isChosen === undefined ? { role: 'button' } : option(isChosen))}
      onPress={keyboardFocus.trackPress(() => onPress(item))}
      style={({ pressed }) => [look, pressed && !item.hideTouch && styles.pressed]}
    >
      <RowContent {...content} />
    </Pressable>
  );
}

function RowContent<Row extends SettingsRow>({
  item,
  subTitle,
  subtitleNumberOfLines = 2,
  rightTxt,
  rightTxtTestID,
  SvgLeftImage = item.LeftIcon,
  SvgRightImage,
  bodyColor,
  rightSwicthButton = false,
  rightSwicthButtonEnabled = false,
  swicthPressed,
}: SettingsRowItemProps<Row>) {
  const { primaryColor } = usePageStyleOfOwnScreen();
  const testProps = useTestProps();
  const translate = useTranslate();
  const secondary = { color: hexColorToRGBA(bodyColor, 0.7) };
  // Shown beside the title on tablets. On phones there is no room for it there, so it is shown below the title.
  const value = rightTxt ? (
    <StyledText
      category={isTablet ? 'body1' : 'body2'}
      numberOfLines={3}
      {...testProps(rightTxtTestID)}
      style={secondary}
    >
      <LocalizedText textKey={rightTxt} />
    </StyledText>
  ) : null;
  return (
    <>
      {SvgLeftImage && <SvgLeftImage width={32} height={32} fill={bodyColor} />}
      <View style={styles.texts}>
        {item.title ? (
          <StyledText category="body1" numberOfLines={2} style={[styles.title, { color: bodyColor }]}>
            <LocalizedText textKey={item.title} />
          </StyledText>
        ) : null}
        {subTitle ? (
          <StyledText
            category="body2"
            // Larger letters need more lines for the same text.
            numberOfLines={Math.ceil(subtitleNumberOfLines * fontScale)}
            style={[styles.subTitle, secondary]}
          >
            <LocalizedText textKey={subTitle} />
          </StyledText>
        ) : null}
        {!isTablet && value}
      </View>
      <View style={styles.end}>
        {isTablet && value}
        {SvgRightImage && <SvgRightImage width={24} height={24} fill={bodyColor} />}
        {rightSwicthButton && (
          <ColoredSwitch
            accessibilityLabel={translate(item.title)}
            color={primaryColor}
            value={rightSwicthButtonEnabled}
            onValueChange={(isOn) => swicthPressed?.(item, isOn)}
          />
        )}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: widthPercentageToDP(16, 16),
    minHeight: 60,
    marginBottom: 8,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderRadius: 4,
  },
  pressed: { opacity: 0.5 },
  texts: { flex: 1, gap: 2 },
  title: { maxWidth: '90%' },
  subTitle: { maxWidth: widthPercentageToDP(256, 520) },
  end: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 12,
    maxWidth: '50%',
    marginRight: 2,
  },
});
