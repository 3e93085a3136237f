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
  /** Milliseconds. */
  autoHideDuration?: number;
  onClose?: () => void;
}

export interface ActionBannerControls {
  showBanner(options: ActionBannerOptions): void;
  hideBanner(): void;
}

export const ActionBannerContext = createContext<ActionBannerControls>({ showBanner() {}, hideBanner() {} });

/** The client's one banner, for any screen to say that an action succeeded or failed. */
export const useActionBanner = () => useContext(ActionBannerContext);
