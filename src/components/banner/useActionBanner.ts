import { createContext, useContext } from 'react';
import type { PageStyling } from 'src/config/types';
import type { BannerIcon } from './ActionBannerIcons';

export interface ActionBannerOptions {
  /** A text key. */
  message: string;
  icon?: BannerIcon;
  pageStyle: PageStyling;
  fillColor?: string;
  autoHide?: boolean;
  /** In milliseconds. */
  autoHideDuration?: number;
  onClose?: () => void;
}

export interface ActionBannerControls {
  showBanner(options: ActionBannerOptions): void;
  hideBanner(): void;
}

export const ActionBannerContext = createContext<ActionBannerControls>({ showBanner() {}, hideBanner() {} });

/**
 * Returns the controls of the client's only banner. Any screen can use it to say that an action has succeeded or
 * failed.
 */
export const useActionBanner = () => useContext(ActionBannerContext);
