import type { Ref } from 'react';
import type { SharedValue } from 'react-native-reanimated';
import type { PageStyling } from 'src/config/types';

export interface MiniGuideHandle {
  /** Call this when the user has swiped over the picture: 1 plays the next channel, -1 the previous one. */
  fling(step: 1 | -1): void;
}

/** The props that the overlay passes to the mini guide. */
export interface MiniGuideProps {
  ref?: Ref<MiniGuideHandle>;
  pageStyle: PageStyling;
  overlayVisible: boolean;
  /** The guide writes its position here: 0 while it is down, 1 while it is up. The controls fade with it. */
  position: SharedValue<number>;
  /** The id of the playing channel. */
  currentId: string;
  /** Despite its name, this shows or hides the player's controls, and not the mini guide. */
  handelShowMiniEpg: (isShown: boolean) => void;
  /** Called just before the channel changes. */
  onItemTap?: () => void;
  /** Shows the controls, and keeps them on the screen for a while. */
  buttonInteraction: () => void;
}
