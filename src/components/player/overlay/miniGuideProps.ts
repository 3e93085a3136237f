import type { Ref } from 'react';
import type { PageStyling } from 'src/config/types';

export interface MiniGuideHandle {
  /** The user flung the picture aside: 1 asks for the next channel, -1 for the one before. */
  fling(step: 1 | -1): void;
}

/** What the overlay tells the mini guide that lies over it. */
export interface MiniGuideProps {
  ref?: Ref<MiniGuideHandle>;
  pageStyle: PageStyling;
  overlayVisible: boolean;
  /** The playing channel. */
  currentId: string;
  /** Shows or hides the controls. */
  handelShowMiniEpg: (isShown: boolean) => void;
  /** The channel is about to change. */
  onItemTap?: () => void;
  /** Shows the controls and lets them stay for a while. */
  buttonInteraction: () => void;
}
