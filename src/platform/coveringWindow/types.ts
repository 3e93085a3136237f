import type { ReactNode } from 'react';

export interface CoveringWindowProps {
  children?: ReactNode;
  /** What browsers' screen readers call a window whose content has no name itself. */
  'aria-label'?: string;
  visible?: boolean;
  animationType?: 'none' | 'slide' | 'fade';
  /** Without it the window lies on white until its content covers it. */
  transparent?: boolean;
  /** Android's lower bar lies over the window's content, not below it. */
  navigationBarTranslucent?: boolean;
  /** The hardware back button was pressed. iPhones have none. */
  onRequestClose?: () => void;
  /** The window is there, and can take what moves into it. */
  onShow?: () => void;
}
