import { useNavigation } from '@react-navigation/native';
import { useEffect, useState, useSyncExternalStore } from 'react';
import { DialogView } from 'src/components/dialogs/DialogView';
import { errorDialogProps } from 'src/components/dialogs/errorDialogProps';
import { LoadingCircle } from 'src/components/loading/LoadingCircle';
import { commonStyles } from 'src/components/theme/commonStyles';
import { APPLICATION_ERRORS } from 'src/services/errors/applicationErrors';
import { SHARED_TEXT_KEYS } from 'src/translations/keys/sharedTextKeys';
import { loadedScreens, loadLazyScreens, onScreensLoaded } from './loadLazyScreens';

/** The `getComponent` of every route whose screen may still have to be loaded when it opens. */
export const getLazyScreen = () => LazyScreen;

interface LazyScreenProps {
  route: { name: string };
}

export function LazyScreen(props: LazyScreenProps) {
  const { hasFailed, retry } = useLazyScreens();
  const Screen = loadedScreens()?.[props.route.name]?.();
  if (Screen) return <Screen {...props} />;
  if (hasFailed) return <LoadFailureDialog onRetry={retry} />;
  return <LoadingCircle style={commonStyles.flex} />;
}

/**
 * Renders an entry of `lazyScreens` that is not a screen, such as a dialog above all screens. Renders nothing until the
 * code of the lazy screens is loaded.
 */
export function LazyComponent({ name, ...props }: { name: string; [prop: string]: unknown }) {
  const Part = useSyncExternalStore(onScreensLoaded, loadedScreens)?.[name]?.();
  return Part ? <Part {...props} /> : null;
}

function useLazyScreens() {
  const [status, setStatus] = useState(loadedScreens() ? 'loaded' : 'loading');
  useEffect(() => {
    if (status !== 'loading') return;
    let isMounted = true;
    const endAs = (end: string) => () => isMounted && setStatus(end);
    loadLazyScreens().then(endAs('loaded'), endAs('failed'));
    return () => {
      isMounted = false;
    };
  }, [status]);
  return { hasFailed: status === 'failed', retry: () => setStatus('loading') };
}

const { AG02 } = APPLICATION_ERRORS;

function LoadFailureDialog({ onRetry }: { onRetry: () => void }) {
  const navigation = useNavigation();
  return (
    <DialogView
      {...errorDialogProps(AG02)}
      actionButtonTitle={SHARED_TEXT_KEYS.BUTTON_RETRY}
      actionButtonOnPress={onRetry}
      {...(navigation.canGoBack() && {
        cancelButtonTitle: SHARED_TEXT_KEYS.CANCEL_BUTTON,
        cancelButtonOnPress: navigation.goBack,
        cancelButtonBordered: true,
      })}
    />
  );
}
