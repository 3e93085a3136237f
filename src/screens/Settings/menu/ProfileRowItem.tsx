import { Pressable, StyleSheet, View } from 'react-native';
import { Fonts } from 'src/components/text/fonts';
import { StyledText } from 'src/components/text/StyledText';
import { BaseTileImage } from 'src/components/tiles/images/BaseTileImage';
import { COLOR } from 'src/config/colors';
import { option } from 'src/platform/accessibility';
import { isTablet, widthPercentageToDP } from 'src/platform/screen/scaling';

interface ProfileRowItemProps {
  name?: string;
  image?: string;
  selected?: boolean;
  selectedFillColor?: string;
  onPress: () => void;
}

const RING = 3;

export function ProfileRowItem({
  name,
  image,
  selected = false,
  selectedFillColor = COLOR.WHITE,
  onPress,
}: ProfileRowItemProps) {
  const size = selected ? widthPercentageToDP(48, 84) : widthPercentageToDP(52, 88);
  return (
    <Pressable {...option(selected)} aria-label={name} onPress={onPress} style={styles.profile}>
      <View style={[styles.ring, { borderColor: selected ? selectedFillColor : 'transparent' }]}>
        <BaseTileImage
          source={image}
          resizeMode="cover"
          style={{ width: size, height: size, borderRadius: size / 2, overflow: 'hidden' }}
        />
      </View>
      <StyledText style={[styles.name, selected && styles.selectedName]}>{name}</StyledText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  profile: { alignItems: 'center', gap: 4 },
  ring: { borderWidth: RING, borderRadius: 100 },
  name: { fontFamily: Fonts.main.bold, fontSize: isTablet ? 14 : 10, color: COLOR.WHITE, textAlign: 'center' },
  selectedName: { fontFamily: Fonts.main.extrabold, fontSize: isTablet ? 14 : 11 },
});
