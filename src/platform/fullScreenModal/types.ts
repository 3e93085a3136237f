import type { ReactNode } from 'react';

export interface FullScreenModalProps {
  children?: ReactNode;
  /** The modal's name for screen readers in browsers, which don't use the modal's heading for this. */
  'aria-label'?: string;
  visible?: boolean;
  animationType?: 'none' | 'slide' | 'fade';
  /** If false, the modal has a white background until its content covers it. */
  transparent?: boolean;
  /** On Android, the modal's content extends behind the navigation bar instead of ending above it. */
  navigationBarTranslucent?: boolean;
  /** Called when the user presses Android's back button, or makes the gesture with which VoiceOver closes a dialog. */
  onRequestClose?: () => void;
  /** Called when the modal is open. Only then can a portal move views into it. */
  onShow?: () => void;
}
