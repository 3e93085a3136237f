import { StyleSheet, View } from 'react-native';
import { DialogView } from 'src/components/dialogs/DialogView';
import { errorDialogProps } from 'src/components/dialogs/errorDialogProps';
import { LoadingCircle } from 'src/components/loading/LoadingCircle';
import { commonStyles } from 'src/components/theme/commonStyles';
import { COLOR } from 'src/config/colors';
import { WebPageView } from 'src/platform/webView';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';
import { BackArrow } from './BackArrow';
import { usePageLoadWatch } from './usePageLoadWatch';

interface SignOnWebPageProps {
  url: string;
  backgroundColor?: string;
  /** Called with each address that the page goes to, often more than once. */
  onUrlChange: (url: string) => void;
  onLoadStart?: () => void;
  /** Called when the user leaves the page without signing on. */
  onLeave: () => void;
}

/**
 * Shows a page of the operator's sign-on service, with a loading circle before it has loaded and a dialog if it fails.
 */
export function SignOnWebPage({ url, backgroundColor, onUrlChange, onLoadStart, onLeave }: SignOnWebPageProps) {
  const { errorRecord, isPageVisible, ...watch } = usePageLoadWatch();
  return (
    <View style={[commonStyles.flex, { backgroundColor }]}>
      <BackArrow onPress={onLeave} />
      <View style={commonStyles.flex}>
        <WebPageView
          url={url}
          style={{ backgroundColor, opacity: isPageVisible ? 1 : 0 }}
          onNavigationChange={onUrlChange}
          onProgress={onUrlChange}
          onLoadStart={() => {
            watch.onLoadStart();
            onLoadStart?.();
          }}
          onLoad={watch.onLoad}
          onLoadEnd={watch.onLoadEnd}
          onError={watch.onError}
          onHttpError={watch.onHttpError}
        />
        {!isPageVisible && (
          <View style={[commonStyles.centerItems, styles.cover]}>{!errorRecord && <LoadingCircle />}</View>
        )}
      </View>
      {errorRecord && (
        <DialogView
          {...errorDialogProps(errorRecord)}
          errorCode={errorRecord.message}
          showTappableErrorURL
          actionButtonTitle={UI_TEXT_KEYS.OK_BUTTON}
          actionButtonOnPress={onLeave}
          cancelButtonOnPress={onLeave}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { position: 'absolute', inset: 0, backgroundColor: COLOR.background },
});
