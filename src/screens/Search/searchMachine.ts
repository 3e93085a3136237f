import type { Transition } from 'src/services/machine/createMachine';

interface SearchState {
  rules: SearchRules;
  /** The text in the search field. */
  text: string;
  /** The term of the last search. Empty while the user browses instead. */
  term: string;
  isLoading: boolean;
  hasFound: boolean;
  /** A row of the current search could not be loaded, so it is unknown whether it has results. */
  hasFailed: boolean;
  /** How many rows of the current search have reported their results. */
  reports: number;
}

export interface SearchRules {
  /**
   * The length from which a text is searched automatically. Shorter texts are searched only when the user presses the
   * search key.
   */
  minLength: number;
  /** On iOS, the keyboard replaces three typed dots by the single character "…", so the text becomes shorter. */
  isIos: boolean;
  /** How many rows show results. */
  rowCount: number;
}

export type SearchEvent =
  | { type: 'configured'; rules: SearchRules }
  | { type: 'typed'; text: string }
  | { type: 'submitted' }
  /** Sent when the user has stopped typing for a moment. */
  | { type: 'paused'; text: string; isForced: boolean }
  /** Sent when the screen has been reloaded after a lost connection, with the term of the last search. */
  | { type: 'resumed'; term: string }
  | { type: 'rowLoaded'; count: number; contentType: string }
  | { type: 'rowFailed' }
  | { type: 'retried' };

export type SearchCommand =
  | { do: 'waitForPause'; text: string; isForced: boolean }
  | { do: 'measureLoading' }
  | { do: 'reportSearch'; term: string }
  | { do: 'reportRow'; term: string; count: number; contentType: string };

export const initialSearchState = (rules: SearchRules): SearchState => ({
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
  const { minLength, isIos, rowCount } = state.rules;
  const hasEllipsis = (text: string) => isIos && text.includes(ELLIPSIS);
  const isShort = (text: string) => text.length > 0 && text.length < minLength;
  const unchanged = { state, commands: [] };

  switch (event.type) {
    case 'configured': {
      const isLoading = state.isLoading && state.reports < event.rules.rowCount;
      return { state: { ...state, rules: event.rules, isLoading }, commands: [] };
    }
    case 'typed': {
      const { text } = event;
      const isWorthIt = text.length >= minLength || text.length < state.term.length || hasEllipsis(text);
      return {
        state: { ...state, text },
        commands: isWorthIt ? [{ do: 'waitForPause', text, isForced: false }] : [],
      };
    }
    case 'submitted': {
      const { text } = state;
      // The search key only has an effect on short texts and on those with an ellipsis. All others are searched
      // automatically.
      if (!isShort(text) && !hasEllipsis(text)) return unchanged;
      return { state, commands: [{ do: 'waitForPause', text, isForced: true }] };
    }
    case 'paused': {
      const { text, isForced } = event;
      // This event belongs to an earlier text, which the user has changed in the meantime. Most changes restart the
      // waiting time, but a change to a text that is too short for a search doesn't.
      if (text !== state.text) return unchanged;
      // On-screen keyboards add a space after a suggested word.
      const term = text.trim();
      // While the user deletes characters, the last results stay, even if the rest of the text is too short for a
      // search.
      if (!isForced && isShort(text) && text.length < state.term.length) return unchanged;
      if (!term || (!isForced && text.length < minLength)) {
        return { state: { ...state, ...nothingLoaded, term: '', isLoading: false }, commands: [] };
      }
      if (term === state.term) return unchanged;
      return {
        state: { ...state, ...nothingLoaded, term, isLoading: rowCount > 0 },
        commands: [{ do: 'measureLoading' }, { do: 'reportSearch', term }],
      };
    }
    case 'resumed': {
      const { term } = event;
      return {
        state: { ...state, ...nothingLoaded, text: term, term, isLoading: rowCount > 0 },
        commands: [{ do: 'measureLoading' }],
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
        commands: [{ do: 'reportRow', term: state.term, count, contentType }],
      };
    }
  }
}

export const hasFoundNothing = ({ isLoading, hasFound, reports }: SearchState) =>
  !isLoading && !hasFound && reports > 0;
