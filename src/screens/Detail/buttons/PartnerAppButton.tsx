/*
 * Shows the button that leads to a partner service. The item determines the provider in the store,
 * the provider's partner id determines the user's status there, and both together determine the
 * label. What a press does is left to the caller.
 */
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { ActionButton } from 'src/components/buttons/ActionButton';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { usePageStyleOfOwnScreen } from 'src/components/theme/pageStyle';
import { lightGrey } from 'src/config/colors';
import { isTablet, widthPercentageToDP } from 'src/platform/screen/scaling';
import { contentProviderIdOf } from 'src/services/content/contentProviderId';
import type { ContentMetadata } from 'src/services/content/types';
import { ProviderPartnerStatus } from 'src/services/data-manager/partners';
import { selectContentProvidersById } from 'src/store/stripe/selectors';
import { selectStatusForPartner } from 'src/store/user/selectors';
import { partnerAppLabel } from './buttonTexts';

interface PartnerAppButtonProps {
  item: ContentMetadata;
  isPrimary: boolean;
  onPress?: () => void;
}

/** Opens the app of the partner service in which the item plays. */
export function PartnerAppButton({ item, isPrimary, onPress }: PartnerAppButtonProps) {
  // DetailPageChannelLogo passes the last two arguments in the opposite order, so the button and
  // the logo may refer to different services for the same item.
  const provider = useSelector(selectContentProvidersById(contentProviderIdOf(item, 'own', 'catchup')));
  // Hooks must run on every render, so the status is also selected when no provider was found.
  const status = useSelector(selectStatusForPartner(provider?.partnerId ?? ''));
  const { primaryColor } = usePageStyleOfOwnScreen();
  // Only NOT_ACTIVATED gives the text about activating. With any other status, or none, the label
  // offers to watch.
  const label = partnerAppLabel(provider, status === ProviderPartnerStatus.NOT_ACTIVATED);
  // The test id ends in the label, so it changes with the language and the activation status.
  return (
    <ActionButton
      title={label}
      isLocalized={false}
      primaryButton={isPrimary}
      borderOverwrite={isPrimary ? primaryColor : lightGrey(0.7)}
      onPress={onPress}
      testID={`${APPIUM_KEYS.DETAIL.WATCH_ON_3RD_PARTY_APP}${label}`}
      buttonStyle={styles.button}
    />
  );
}

const styles = StyleSheet.create({
  button: {
    width: isTablet ? 'auto' : widthPercentageToDP(328),
    marginTop: 0,
    paddingHorizontal: 16,
    borderWidth: 1.5,
  },
});
