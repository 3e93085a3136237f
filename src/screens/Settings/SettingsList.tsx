import type { ReactNode } from 'react';
import { Pressable, ScrollView, StyleSheet, Switch, View } from 'react-native';
import type { Icon } from 'src/components/images/drawIcon';
import { BackIcon, CheckIcon } from 'src/components/images/icons';
import { Fonts } from 'src/components/text/fonts';
import { LocalizedText } from 'src/components/text/LocalizedText';
import { StyledText } from 'src/components/text/StyledText';
import { commonStyles } from 'src/components/theme/commonStyles';
import { usePageStyleOfIntent } from 'src/components/theme/pageStyle';
import { lightGrey, whiteTransparent } from 'src/config/colors';
import { CCQCcPageIntent } from 'src/config/libraryAliases';
import { isTablet, widthPercentageToDP } from 'src/platform/screen/scaling';
import { useTranslate } from 'src/services/locale/useTranslate';

/** Texts are text keys; finished texts may stand in their place. */
export interface SettingsRow {
  id: string;
  title: string;
  subtitle?: string;
  /** Shown at the row's end. */
  value?: string;
  LeftIcon?: Icon;
  /** Given on the rows of a choice. */
  isSelected?: boolean;
  /** Given on rows with a switch. */
  isOn?: boolean;
  onSwitch?: (isOn: boolean) => void;
  onPress?: () => void;
  /** The press leads to a page of its own. */
  opensPage?: boolean;
  testID?: string;
}

export interface SettingsSection {
  id: string;
  title?: string;
  rows: SettingsRow[];
}

interface SettingsListProps {
  sections: SettingsSection[];
  /** Dialogs of the page. */
  children?: ReactNode;
}

/** The one look of all settings pages: titled sections of rows. */
export function SettingsList({ sections, children }: SettingsListProps) {
  const { backgroundColor, bodyColor } = usePageStyleOfIntent(CCQCcPageIntent.SETTINGS);
  return (
    <View style={[commonStyles.flex, { backgroundColor }]}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        {sections.map(({ id, title, rows }) => (
          <View key={id} style={styles.section}>
            {title && (
              <StyledText role="heading" style={[styles.sectionTitle, { color: bodyColor }]}>
                <LocalizedText textKey={title} />
              </StyledText>
            )}
            {rows.map((row) => (
              <Row key={row.id} {...row} />
            ))}
          </View>
        ))}
      </ScrollView>
      {children}
    </View>
  );
}

function Row(row: SettingsRow) {
  const { foregroundColor } = usePageStyleOfIntent(CCQCcPageIntent.SETTINGS);
  const { onPress, isSelected, testID } = row;
  const look = [styles.row, { backgroundColor: foregroundColor }];
  // A disabled button would disable the switch inside it for screen readers.
  if (!onPress && isSelected === undefined) {
    return (
      <View testID={testID} style={look}>
        <RowContent {...row} />
      </View>
    );
  }
  return (
    <Pressable
      role={isSelected === undefined ? 'button' : 'radio'}
      aria-checked={isSelected}
      testID={testID}
      disabled={!onPress}
      onPress={onPress}
      style={({ pressed }) => [look, pressed && styles.pressed]}
    >
      <RowContent {...row} />
    </Pressable>
  );
}

function RowContent({ title, subtitle, value, LeftIcon, isSelected, isOn, onSwitch, opensPage }: SettingsRow) {
  const { bodyColor, primaryColor } = usePageStyleOfIntent(CCQCcPageIntent.SETTINGS);
  const translate = useTranslate();
  return (
    <>
      {LeftIcon && <LeftIcon width={28} height={28} fill={bodyColor} />}
      <View style={styles.texts}>
        <StyledText category="body1" style={{ color: bodyColor }}>
          <LocalizedText textKey={title} />
        </StyledText>
        {subtitle ? (
          <StyledText category="body2" color="low_contrast">
            <LocalizedText textKey={subtitle} />
          </StyledText>
        ) : null}
      </View>
      {value ? (
        <StyledText category="body2" color="low_contrast" style={styles.value}>
          <LocalizedText textKey={value} />
        </StyledText>
      ) : null}
      {isSelected && <CheckIcon fill={bodyColor} />}
      {opensPage && <BackIcon width={20} height={20} fill={bodyColor} style={styles.forward} />}
      {isOn !== undefined && (
        <Switch
          accessibilityLabel={translate(title)}
          value={isOn}
          onValueChange={onSwitch}
          trackColor={{ true: primaryColor, false: lightGrey(0.3) }}
          thumbColor={whiteTransparent(1)}
          {...browserThumb}
        />
      )}
    </>
  );
}

/** Browsers have a colour of their own for the thumb of a switch that is on. */
const browserThumb = { activeThumbColor: whiteTransparent(1) };

const styles = StyleSheet.create({
  content: { paddingHorizontal: widthPercentageToDP(16, 160), paddingVertical: 24 },
  section: { marginBottom: 24, gap: 8 },
  sectionTitle: { fontFamily: Fonts.main.bold, fontSize: 16, marginBottom: 4, marginLeft: 8 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: 60,
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderRadius: 4,
  },
  pressed: { opacity: 0.5 },
  texts: { flex: 1, gap: 2 },
  value: { flexShrink: 1, maxWidth: isTablet ? '50%' : '55%', textAlign: 'right' },
  forward: { transform: [{ rotate: '180deg' }] },
});
