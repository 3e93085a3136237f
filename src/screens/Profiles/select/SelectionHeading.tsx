import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Fonts } from 'src/components/text/fonts';
import { LocalizedText } from 'src/components/text/LocalizedText';
import { useTestProps } from 'src/platform/accessibility';
import { isTablet } from 'src/platform/screen/scaling';
import { selectInitializedProfile, selectProfiles } from 'src/store/profiles/selectors';
import { selectionTexts } from './selectionTexts';

interface SelectionHeadingProps {
  isManaging: boolean;
  color?: string;
  secondaryColor: string;
  testIds: { TITLE: string; SUBTITLE: string };
}

/** The heading, which says what the user can do with the profiles below. */
export function SelectionHeading({ isManaging, color, secondaryColor, testIds }: SelectionHeadingProps) {
  const testProps = useTestProps();
  const profileCount = useSelector(selectProfiles)?.length ?? 0;
  const isInitialized = useSelector(selectInitializedProfile);
  const { title, description } = selectionTexts({ isManaging, isInitialized, profileCount });
  return (
    <View style={styles.texts}>
      <LocalizedText role="heading" textKey={title} {...testProps(testIds.TITLE)} style={[styles.title, { color }]} />
      {description && (
        <LocalizedText
          textKey={description}
          {...testProps(testIds.SUBTITLE)}
          style={[styles.description, { color: secondaryColor }]}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  texts: { alignItems: 'center', marginTop: 56, marginBottom: 24, paddingHorizontal: 16, gap: 8 },
  title: {
    fontFamily: isTablet ? Fonts.main.extrabold : Fonts.main.bold,
    fontSize: isTablet ? 32 : 24,
    textAlign: 'center',
  },
  description: { fontFamily: Fonts.main.regular, fontSize: isTablet ? 16 : 14, textAlign: 'center' },
});
