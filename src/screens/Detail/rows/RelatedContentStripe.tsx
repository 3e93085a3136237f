import { View } from 'react-native';
import { Ribbon } from 'src/components/rows/ribbon/Ribbon';
import { StripeHeader } from 'src/components/rows/StripeHeader';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { getModuleStyle } from 'src/config/cardGeometry';
import type { AppModuleConfig, PageStyling } from 'src/config/types';
import type { ContentMetadata } from 'src/services/content/types';

interface RelatedContentStripeProps {
  pageModule: AppModuleConfig;
  pageStyle: PageStyling;
  relatedContentItems: readonly ContentMetadata[];
  onPress: (item: ContentMetadata, module: AppModuleConfig) => void;
}

/** The row with content that is related to the page's item. */
export function RelatedContentStripe({
  pageModule,
  pageStyle,
  relatedContentItems,
  onPress,
}: RelatedContentStripeProps) {
  if (relatedContentItems.length === 0) return null;
  return (
    <View>
      <StripeHeader title={pageModule.title} bodyColor={pageStyle.bodyColor} />
      <Ribbon
        items={relatedContentItems}
        module={pageModule}
        template={pageModule.type}
        moduleStyle={getModuleStyle(pageModule.type).stripe}
        pageStyle={pageStyle}
        needsLogo={false}
        testIDPrefix={APPIUM_KEYS.DETAIL.EPISODE_STRIPE}
        onPress={(item) => onPress(item as ContentMetadata, pageModule)}
      />
    </View>
  );
}
