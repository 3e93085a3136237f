import type { Transition } from 'src/services/machine/createMachine';

interface SearchState {
  rules: SearchRules;
  /** What stands in the field. */
  text: string;
  /** The term last searched; empty while the user may browse instead. */
  term: string;
  isLoading: boolean;
  hasFound: boolean;
  /** A row of the present search could not be loaded: what it would have held nobody knows. */
  hasFailed: boolean;
  /** How often the rows of the present search have told what they hold. */
  reports: number;
}

export interface SearchRules {
  /** Shorter texts are searched only with the search key. */
  shortest: number;
  /** Its keyboard turns three dots into one character. */
  isIos: boolean;
  /** How many rows show what was found. */
  rowCount: number;
}

export type SearchEvent =
  | { type: 'configured'; rules: SearchRules }
  | { type: 'typed'; text: string }
  | { type: 'submitted' }
  /** Typing has paused since it was last to be searched. */
  | { type: 'paused'; text: string; isForced: boolean }
  | { type: 'rowLoaded'; count: number; contentType: string }
  | { type: 'rowFailed' }
  | { type: 'retried' };

export type SearchCommand =
  | { do: 'waitForPause'; text: string; isForced: boolean }
  | { do: 'reportSearch'; term: string }
  | { do: 'reportRow'; term: string; count: number; contentType: string }
  | { do: 'dismissKeyboard' };

export const startOfSearch = (rules: SearchRules): SearchState => ({
  rules,
  text: '',
  term: '',
  isLoading: false,
  hasFound: false,
  hasFailed: false,
  reports: 0,
});

const nothingLoaded = { hasFound: false, hasFailed: false, reports: 0 };

const ELLIPSIS = '…';

export function search(state: SearchState, event: SearchEvent): Transition<SearchState, SearchCommand> {
  const { shortest, isIos, rowCount } = state.rules;
  const hasEllipsis = (text: string) => isIos && text.includes(ELLIPSIS);
  const isShort = (text: string) => text.length > 0 && text.length < shortest;
  const stay = { state, commands: [] };

  switch (event.type) {
    case 'configured': {
      const isLoading = state.isLoading && state.reports < event.rules.rowCount;
      return { state: { ...state, rules: event.rules, isLoading }, commands: [] };
    }
    case 'typed': {
      const { text } = event;
      const isWorthIt = text.length >= shortest || text.length < state.term.length || hasEllipsis(text);
      return {
        state: { ...state, text },
        commands: isWorthIt ? [{ do: 'waitForPause', text, isForced: false }] : [],
      };
    }
    case 'submitted': {
      const { text } = state;
      // A longer text is searched already, because it was typed.
      if (!isShort(text) && !hasEllipsis(text)) return stay;
      return { state, commands: [{ do: 'waitForPause', text, isForced: true }] };
    }
    case 'paused': {
      const { text, isForced } = event;
      // What became too short to be searched has not been waited for anew.
      if (text !== state.text) return stay;
      // On-screen keyboards end a suggested word with a space.
      const term = text.trim();
      // While characters are deleted the last results stay.
      if (!isForced && isShort(text) && text.length < state.term.length) return stay;
      if (!term || (!isForced && text.length < shortest)) {
        return { state: { ...state, ...nothingLoaded, term: '', isLoading: false }, commands: [] };
      }
      if (term === state.term) return stay;
      return {
        state: { ...state, ...nothingLoaded, term, isLoading: rowCount > 0 },
        commands: [{ do: 'reportSearch', term }],
      };
    }
    case 'rowFailed':
      return { state: { ...state, hasFailed: true }, commands: [] };
    case 'retried':
      return { state: { ...state, ...nothingLoaded, isLoading: rowCount > 0 }, commands: [] };
    case 'rowLoaded': {
      const { count, contentType } = event;
      const reports = state.reports + 1;
      const hasFound = state.hasFound || count > 0;
      return {
        state: { ...state, reports, hasFound, isLoading: state.isLoading && reports < rowCount },
        commands: [
          { do: 'reportRow', term: state.term, count, contentType },
          ...(count > 0 ? [{ do: 'dismissKeyboard' } as const] : []),
        ],
      };
    }
  }
}

export const hasFoundNothing = ({ isLoading, hasFound, reports }: SearchState) =>
  !isLoading && !hasFound && reports > 0;
