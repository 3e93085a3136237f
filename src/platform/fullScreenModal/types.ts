import type { ReactNode } from 'react';

export interface FullScreenModalProps {
  children?: ReactNode;
  /** The window's name for screen readers in browsers. Only needed if its content has no title. */
  'aria-label'?: string;
  visible?: boolean;
  animationType?: 'none' | 'slide' | 'fade';
  /** If false, the window has a white background until its content covers it. */
  transparent?: boolean;
  /** On Android, the window's content extends behind the navigation bar instead of ending above it. */
  navigationBarTranslucent?: boolean;
  /** Called when the user presses Android's back button. */
  onRequestClose?: () => void;
  /** Called when the window is open. Only then can a portal move views into it. */
  onShow?: () => void;
}
