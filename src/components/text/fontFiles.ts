import { Fonts } from './fonts';

/**
 * The fonts that are loaded at the start. Each file is listed here, because importing the package itself would load
 * every style.
 */
export const fontFiles = {
  [Fonts.main.extrabold]: require('@expo-google-fonts/open-sans/800ExtraBold/OpenSans_800ExtraBold.ttf'),
  [Fonts.main.bold]: require('@expo-google-fonts/open-sans/700Bold/OpenSans_700Bold.ttf'),
  [Fonts.main.regular]: require('@expo-google-fonts/open-sans/400Regular/OpenSans_400Regular.ttf'),
};
