import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SvgIconButton } from 'src/components/buttons/SvgIconButton';
import { DialogWindow } from 'src/components/dialogs/DialogWindow';
import { NoInternetConnectionDialog } from 'src/components/dialogs/NoInternetConnectionDialog';
import { HEADER_HEIGHT } from 'src/components/header/headerHeight';
import { SafeAreaView } from 'src/components/header/SafeAreaView';
import { CloseIcon } from 'src/components/images/icons';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { StyledText } from 'src/components/text/StyledText';
import { commonStyles } from 'src/components/theme/commonStyles';
import { backgroundTransparent, blackTransparent } from 'src/config/colors';
import type { PageStyling } from 'src/config/types';
import { GradientView } from 'src/platform/gradient';
import { useReachability } from 'src/platform/reachability';
import { heightPercentageToDP, widthPercentageToDP } from 'src/platform/screen/scaling';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';

interface DescriptionOverlayProps {
  title?: string;
  description?: string;
  metadata?: string;
  castMetaData?: string;
  visible: boolean;
  onClose?: (isClosed: true) => void;
  pageStyle: PageStyling;
}

/** Covers the screen with all texts about an item. */
export function DescriptionOverlay({
  title = 'Title',
  description = '',
  metadata = '',
  castMetaData = '',
  visible,
  onClose,
  pageStyle: { blackColor, bodyColor },
}: DescriptionOverlayProps) {
  const { isConnected } = useReachability();
  const [shouldReport, setShouldReport] = useState(true);
  if (isConnected === false) {
    return <NoInternetConnectionDialog shouldReport={shouldReport} setShouldReport={setShouldReport} />;
  }
  const close = () => onClose?.(true);
  const color = { color: bodyColor };
  return (
    <DialogWindow aria-label={title} visible={visible} onRequestClose={close}>
      <SafeAreaView edges={['top']} style={[styles.page, { backgroundColor: blackColor }]}>
        <View style={[commonStyles.headerDefaultPaddingRight, styles.header]}>
          <SvgIconButton
            Svg={CloseIcon}
            fill={bodyColor}
            onPress={close}
            testID={APPIUM_KEYS.DETAIL.CLOSE_BUTTON}
            label={UI_TEXT_KEYS.DETAILS_CLOSE_BUTTON}
            style={styles.close}
          />
        </View>
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.texts}>
          <StyledText role="heading" category="title2" style={[styles.title, color]}>
            {title}
          </StyledText>
          {metadata ? (
            <StyledText category="body2" style={[styles.metadata, color]}>
              {metadata}
            </StyledText>
          ) : null}
          <StyledText category="body1" style={[styles.text, color]}>
            {description}
          </StyledText>
          <StyledText category="body1" style={[styles.text, color]}>
            {castMetaData}
          </StyledText>
        </ScrollView>
      </SafeAreaView>
      <GradientView colors={bottomGradientColors} style={styles.bottom} />
    </DialogWindow>
  );
}

const alphas = [0, 0.008, 0.03, 0.08, 0.14, 0.23, 0.33, 0.44, 0.55, 0.66, 0.76, 0.85, 0.91, 0.96, 0.99, 1];

/** The colours of the gradient at the lower edge of the screen, where scrolling texts fade out. */
export const bottomGradientColors = alphas.map(backgroundTransparent);

const closeSize = widthPercentageToDP(32);

const styles = StyleSheet.create({
  page: { flex: 1, opacity: 0.9 },
  header: { height: HEADER_HEIGHT, alignItems: 'flex-end', justifyContent: 'center' },
  close: { width: closeSize, height: closeSize, borderRadius: closeSize / 2, backgroundColor: blackTransparent(0.8) },
  texts: {
    flexGrow: 1,
    justifyContent: 'center',
    paddingTop: heightPercentageToDP(80),
    paddingBottom: heightPercentageToDP(120),
    marginHorizontal: widthPercentageToDP(16, 240),
  },
  title: { lineHeight: 32 },
  metadata: { lineHeight: 20, opacity: 0.7, marginTop: heightPercentageToDP(8) },
  text: { lineHeight: 24, opacity: 0.7, marginTop: heightPercentageToDP(16) },
  bottom: { position: 'absolute', bottom: 0, left: 0, right: 0, height: 100, pointerEvents: 'none' },
});
