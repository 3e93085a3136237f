import type { HostInstance, PressableProps } from 'react-native';

/** How an element is found by automated tests, and what a screen reader says of it. */
export interface TestProps {
  testID?: string;
  accessibilityLabel?: string;
}

/**
 * Automated tests on phones find elements by their accessibility label, which a screen reader would read aloud. So the
 * label is the `testID` while no screen reader runs, and `spokenName` while one does. An element whose visible text
 * says everything needs no `spokenName`.
 */
export type GetTestProps = (testID?: string, spokenName?: string) => TestProps;

/** The props that `useAnnouncement` returns for the element with the announced text. */
export interface Announcement {
  role?: 'alert' | 'status';
}

export interface Accessibility {
  useTestProps(): GetTestProps;
  /** Whether a screen reader runs. Always false in browsers, which don't report it. */
  useScreenReader(): boolean;
  /**
   * Returns how long something may stay on the screen before it disappears: `timeoutMs`, or longer if the viewer has
   * asked Android for more time to react.
   */
  useRecommendedTimeout(timeoutMs: number): number;
  /** Whether the viewer has turned on reduced motion in the system's settings. */
  useReducedMotion(): boolean;
  /**
   * Makes screen readers announce `text` when it appears and when it changes. On phones, the hook does this itself.
   * Browsers do it for elements with a certain role, so spread the returned props, which contain that role, on the
   * text's element.
   */
  useAnnouncement(text: string | undefined, role?: Announcement['role']): Announcement;
  /**
   * Moves the focus of a phone's screen reader to an element, which it then reads. The element must be one on which the
   * reader can stop, because TalkBack ignores all others. In browsers this does nothing: screen readers follow the
   * keyboard focus there.
   */
  moveReaderFocus(element: HostInstance | null): void;
  /** Returns the props for an element that a press switches on or off: its role and its state. */
  toggled(isOn: boolean): Pick<PressableProps, 'role' | 'aria-checked'>;
  /** Returns the props for an entry of a list in which one entry is chosen: its role and its state. */
  option(isChosen: boolean): Pick<PressableProps, 'role' | 'aria-selected' | 'aria-checked'>;
  /** Returns the prop that says whether a button stands for what is in use, such as the current profile. */
  current(isCurrent: boolean): Pick<PressableProps, 'aria-selected'>;
}
