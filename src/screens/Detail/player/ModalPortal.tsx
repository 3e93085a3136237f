import { type ReactNode, useEffect, useId, useState } from 'react';
import { type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { PlayerModal } from 'src/components/player/PlayerModal';
import { COLOR } from 'src/config/colors';
import { Portal, PortalHost, PortalProvider } from 'src/platform/portal';

interface ModalPortalProps {
  children: ReactNode;
  fullscreen: boolean;
  /** The style of the view that contains the children while they are on the page. */
  portalStyle?: StyleProp<ViewStyle>;
  onClose: () => void;
}

/**
 * Shows its children in their place on the page or, in full screen, in a modal. Moving doesn't remount them, so a video
 * continues.
 */
export function ModalPortal({ children, fullscreen, portalStyle, onClose }: ModalPortalProps) {
  const hostName = useId();
  const window = useWindowDimensions();
  const [isOpen, setIsOpen] = useState(false);
  const isInModal = fullscreen && isOpen;
  // The modal closes only after its content has moved back to the page, because a closing window destroys its content.
  useEffect(() => {
    if (!fullscreen) setIsOpen(false);
  }, [fullscreen]);
  return (
    <PortalProvider>
      <View style={portalStyle}>
        <PlayerModal isVisible={fullscreen || isOpen} onShow={() => setIsOpen(true)} onBack={onClose}>
          <PortalHost name={hostName} style={styles.place} />
        </PlayerModal>
        <Portal hostName={isInModal ? hostName : undefined} style={styles.place}>
          {/* In the modal, the content needs an explicit size. Otherwise it would keep the size that it had on
             the page. */}
          <View style={[styles.content, isInModal ? { width: window.width, height: window.height } : styles.place]}>
            {children}
          </View>
        </Portal>
      </View>
    </PortalProvider>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  content: { backgroundColor: COLOR.BLACK, pointerEvents: 'auto' },
});
