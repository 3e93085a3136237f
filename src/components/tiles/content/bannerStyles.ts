import type { TextStyle, ViewStyle } from 'react-native';
import { Fonts } from 'src/components/text/fonts';
import { isTablet } from 'src/platform/screen/scaling';

interface OverlayStyle {
  title: TextStyle;
  subtitle: TextStyle;
  box: ViewStyle;
}

const texts: Pick<OverlayStyle, 'title' | 'subtitle'> = {
  title: {
    fontFamily: Fonts.main.bold,
    fontSize: isTablet ? 32 : 20,
    lineHeight: 40,
    marginTop: 8,
  },
  subtitle: { fontFamily: Fonts.main.regular, fontSize: isTablet ? 16 : 12, lineHeight: 24, marginTop: 8 },
};

const boxes: Readonly<Record<string, ViewStyle>> = isTablet
  ? {
      BANNER_XXL: { paddingBottom: 40, paddingHorizontal: 60 },
      BANNER_XL: { paddingBottom: 32, paddingHorizontal: 60 },
    }
  : { BANNER_XXL: { paddingBottom: 20, paddingHorizontal: 20 }, BANNER_XL: {} };

/**
 * Returns the text styles of the two large banners, which have their texts on the picture. Undefined for other
 * templates.
 */
export function getOverlayStyle(templateName = ''): OverlayStyle | undefined {
  return Object.hasOwn(boxes, templateName) ? { ...texts, box: boxes[templateName]! } : undefined;
}
