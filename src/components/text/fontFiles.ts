import { Fonts } from './fonts';

/** What the client loads at its start. The files are named one by one: the package's own entry brings all its faces. */
export const fontFiles = {
  [Fonts.main.extrabold]: require('@expo-google-fonts/open-sans/800ExtraBold/OpenSans_800ExtraBold.ttf'),
  [Fonts.main.bold]: require('@expo-google-fonts/open-sans/700Bold/OpenSans_700Bold.ttf'),
  [Fonts.main.regular]: require('@expo-google-fonts/open-sans/400Regular/OpenSans_400Regular.ttf'),
};
