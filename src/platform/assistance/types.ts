import type { PressableProps } from 'react-native';

/** How an element is found by automated tests, and what a screen reader says of it. */
export interface Identity {
  testID?: string;
  accessibilityLabel?: string;
}

/**
 * Automated tests on phones find elements by their accessibility label, which a screen reader reads aloud. So the
 * identifier stands there only as long as nobody listens; then `spokenName` takes its place. An element whose visible
 * text says all needs none.
 */
export type Identify = (testID?: string, spokenName?: string) => Identity;

/** On the element that holds the text. */
export interface Announcement {
  role?: 'alert' | 'status';
}

export interface Assistance {
  useIdentify(): Identify;
  /** Whether a screen reader runs. Browsers don't tell, and answer no. */
  useScreenReader(): boolean;
  /** Whether the viewer asked for less movement. */
  useReducedMotion(): boolean;
  /**
   * Has a screen reader say a text when it appears and when it changes. What it gives belongs on the text's element:
   * browsers read one of such a role by themselves, and phones don't.
   */
  useAnnouncement(text: string | undefined, role?: Announcement['role']): Announcement;
  /** For an element that a press switches on or off: its role and its state. */
  toggled(isOn: boolean): Pick<PressableProps, 'role' | 'aria-checked'>;
}
