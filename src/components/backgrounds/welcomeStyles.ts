import { StyleSheet } from 'react-native';
import { isTablet, heightPercentageToDP as tall, widthPercentageToDP as wide } from 'src/components/theme/scaling';

/** The welcome screen: text at the foot of its picture on phones, in a column beside it on tablets. */
export const welcomeStyles = StyleSheet.create({
  logo: { width: wide(170), height: tall(60), marginBottom: isTablet ? 46 : 22 },
  title: { fontSize: wide(28, 32), lineHeight: wide(32, 40) },
  description: { fontSize: wide(14, 16), lineHeight: wide(20, 24), marginVertical: tall(20) },
  textBlock: isTablet
    ? { width: wide(0, 483), marginLeft: wide(0, 44), flex: 1, justifyContent: 'center' }
    : { position: 'absolute', bottom: tall(40), alignSelf: 'center', alignItems: 'center' },
  backgroundImage: { width: wide(360), height: tall(640) },
  gradient: { position: 'absolute', bottom: 0, left: 0, right: 0, height: tall(440) },
  tabletButtons: { flexDirection: 'row', justifyContent: 'flex-start', gap: 12 },
  tabletButton: { width: 'auto', paddingHorizontal: 16, backgroundColor: 'transparent' },
  tabletLoginButton: { borderWidth: 0 },
});
