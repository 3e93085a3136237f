import type { AccessibilityActionEvent } from 'react-native';
import type { translate as Translate } from 'src/services/locale/translationSetup';

const turns = [
  { name: 'next', pages: 1, textKey: 'CONTENT_MARKER_NEXT' },
  { name: 'previous', pages: -1, textKey: 'SCREEN_HINTS_PREVIOUS_BUTTON' },
] as const;

/**
 * The actions with which a screen reader turns the gallery or scrolls the guide. Both only follow gestures, which a
 * screen reader keeps for itself.
 */
export const turnActions = (translate: typeof Translate) =>
  turns.map(({ name, textKey }) => ({ name, label: translate(textKey) }));

/** Returns by how many pages the chosen action turns. */
export const pagesOf = ({ nativeEvent }: AccessibilityActionEvent) =>
  turns.find(({ name }) => name === nativeEvent.actionName)?.pages ?? 0;
