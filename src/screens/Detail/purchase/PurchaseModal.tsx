import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SvgIconButton } from 'src/components/buttons/SvgIconButton';
import { DialogWindow } from 'src/components/dialogs/DialogWindow';
import { HEADER_HEIGHT } from 'src/components/header/headerHeight';
import { SafeAreaView } from 'src/components/header/SafeAreaView';
import { BackIcon } from 'src/components/images/icons';
import { LoadingCircle } from 'src/components/loading/LoadingCircle';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { commonStyles } from 'src/components/theme/commonStyles';
import { WebPageView } from 'src/platform/webView';
import { endsVisit } from 'src/platform/webView/endsVisit';
import { LANGUAGE_KEYS } from 'src/translations/keys/languageKeys';

interface PurchaseModalProps {
  /** The address of the operator's page. Undefined while no purchase is open. */
  url?: string;
  isPaying: boolean;
  onUrlChange: (url: string, isLoading: boolean) => void;
  /** Called when the page can't be used. If the server has responded with an error, `url` is where. */
  onFail: (url?: string) => void;
  onLeave: () => void;
  backgroundColor?: string;
}

/**
 * Covers the screen with the page where the user agrees to pay. Afterwards it shows a loading circle until the purchase
 * is complete.
 */
export const PurchaseModal = ({ url, isPaying, onLeave, backgroundColor, ...page }: PurchaseModalProps) => (
  <DialogWindow animationType="none" visible={!!url || isPaying} onRequestClose={onLeave}>
    <SafeAreaView edges={['top', 'bottom']} style={[commonStyles.flex, { backgroundColor }]}>
      {url ? (
        <>
          <View style={[commonStyles.headerDefaultPaddingLeft, styles.header]}>
            <SvgIconButton
              Svg={BackIcon}
              fill="white"
              onPress={onLeave}
              testID={APPIUM_KEYS.COMMON.BACK_BUTTON}
              label={LANGUAGE_KEYS.BACK_BUTTON}
            />
          </View>
          <PurchasePage key={url} url={url} backgroundColor={backgroundColor} {...page} />
        </>
      ) : (
        <LoadingCircle style={commonStyles.flex} />
      )}
    </SafeAreaView>
  </DialogWindow>
);

function PurchasePage({
  url,
  onUrlChange,
  onFail,
  backgroundColor,
}: Pick<PurchaseModalProps, 'onUrlChange' | 'onFail' | 'backgroundColor'> & { url: string }) {
  const [isLoading, setIsLoading] = useState(true);
  return (
    <View style={commonStyles.flex}>
      <WebPageView
        incognito
        url={url}
        onNavigationChange={onUrlChange}
        onLoadEnd={() => setIsLoading(false)}
        onError={() => onFail()}
        onHttpError={(status, url) => {
          if (endsVisit(status, !isLoading)) onFail(url);
        }}
        style={{ backgroundColor }}
      />
      {isLoading && <LoadingCircle style={styles.loading} />}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { height: HEADER_HEIGHT, justifyContent: 'center' },
  loading: { position: 'absolute', inset: 0, pointerEvents: 'none' },
});
