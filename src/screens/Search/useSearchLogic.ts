import { useNavigation, useNavigationState } from '@react-navigation/native';
import { useCallback, useEffect, useMemo, useState, useSyncExternalStore } from 'react';
import { useSelector } from 'react-redux';
import { CCQCcModuleType, CCQCcPageIntent } from 'src/config/libraryAliases';
import type { AppPageConfig } from 'src/config/types';
import { hideOnScreenKeyboard } from 'src/platform/onScreenKeyboard';
import { isIos } from 'src/platform/os';
import { useStableCallback } from 'src/platform/react/useStableCallback';
import { createMachine } from 'src/services/machine/createMachine';
import { MODULE_MAIN_MENU_SEARCH } from 'src/services/navigation/screens';
import { debounce } from 'src/services/time/debounce';
import { selectSearchConfig } from 'src/store/config/routeSelectors';
import { selectPageConfigByIntent } from 'src/store/config/selectors';
import type { StoreState } from 'src/store/state';
import { useTracking } from 'src/tracking/context/useTracking';
import { SWRVE_PAGE_VIEW, SWRVE_SEARCH, SWRVE_SEARCH_RESULTS } from 'src/tracking/events/eventNames';
import type { Track } from 'src/tracking/events/types';
import { EventName, TimeTrackingService } from 'src/tracking/timing/TimeTrackingService';
import { initialSearchState, type SearchCommand, type SearchEvent, type SearchRules, search } from './searchMachine';

const selectResultPage = selectPageConfigByIntent(CCQCcPageIntent.SEARCH.name);
const selectLandingPage = selectPageConfigByIntent(CCQCcPageIntent.SEARCH_LANDING.name);

/**
 * Returns the rows of a page. Other modules are left out, because they would never report their results, and the search
 * would wait for them without end.
 */
const rowsOf = (page: AppPageConfig | undefined) =>
  (page?.modules ?? []).filter(({ module }) => module === CCQCcModuleType.STRIPE.name);

/**
 * Returns the state of the search, and the rows of the page in `modules`: `search` are the rows with results,
 * `landingSearch` those to browse before a search.
 */
export function useSearchLogic(termToResume?: string) {
  const track = useTracking();
  const searchedFrom = useOrigin();
  const resultPage = useSelector(selectResultPage);
  const landingPage = useSelector(selectLandingPage);
  const modules = useMemo(
    () => ({ search: rowsOf(resultPage), landingSearch: rowsOf(landingPage) }),
    [resultPage, landingPage],
  );
  const minLength = useSelector((state: StoreState) => selectSearchConfig(state).key_threshold) ?? 3;
  const pauseMs = useSelector((state: StoreState) => selectSearchConfig(state).trigger_timeout) ?? 1000;
  const rowCount = modules.search.length;

  const [machine] = useState(() => createSearch({ minLength, isIos: isIos(), rowCount }, pauseMs, track, searchedFrom));
  const resume = useStableCallback(() => machine.resume(termToResume));
  useEffect(() => {
    const close = machine.open();
    resume();
    return close;
  }, [machine]);
  useEffect(() => {
    machine.send({ type: 'configured', rules: { minLength, isIos: isIos(), rowCount } });
  }, [machine, minLength, rowCount]);
  useEffect(() => track(SWRVE_PAGE_VIEW, { page_name: MODULE_MAIN_MENU_SEARCH }), [track]);

  const state = useSyncExternalStore(machine.subscribe, machine.getState);
  const navigation = useNavigation();
  useEffect(() => navigation.setParams({ searched: state.term }), [navigation, state.term]);

  return {
    ...state,
    modules,
    updateSearchValue: useCallback((text: string) => machine.send({ type: 'typed', text }), [machine]),
    onSubmitEditing: useCallback(() => {
      // Only this key and scrolling close the keyboard. When results arrive, the user may still be typing.
      hideOnScreenKeyboard();
      machine.send({ type: 'submitted' });
    }, [machine]),
    reportFailure: useCallback(() => machine.send({ type: 'rowFailed' }), [machine]),
    retry: useCallback(() => machine.send({ type: 'retried' }), [machine]),
    onfetchEndCallback: useCallback(
      (count: number, contentType = 'ALL') => machine.send({ type: 'rowLoaded', count, contentType }),
      [machine],
    ),
  };
}

/** The title of the screen from which the search was opened. */
function useOrigin(): string {
  const below = useNavigationState(({ routes }) => routes.at(-2)?.params) as
    | { title?: string; name?: string; moduleConfig?: AppPageConfig }
    | undefined;
  const [origin] = useState(below?.title || below?.name || below?.moduleConfig?.title || '');
  return origin;
}

function createSearch(rules: SearchRules, pauseMs: number, track: Track, searchedFrom: string) {
  const pause = debounce((event: SearchEvent) => machine.send(event), pauseMs);

  function perform(command: SearchCommand) {
    switch (command.do) {
      case 'waitForPause':
        return pause({ type: 'paused', text: command.text, isForced: command.isForced });
      case 'measureLoading':
        TimeTrackingService.startTrackTime(EventName.SHOW_SEARCH_MOVIE);
        return TimeTrackingService.startTrackTime(EventName.SHOW_SEARCH_SERIES);
      case 'reportSearch':
        return track(SWRVE_SEARCH, {
          searched_from: searchedFrom,
          keyword_searched: command.term,
          triggered_by: 'ui.vq-search.text',
        });
      case 'reportRow':
        return track(SWRVE_SEARCH_RESULTS, {
          keyword_searched: command.term,
          number_of_results: String(command.count),
          content_type: command.contentType,
        });
    }
  }

  const machine = createMachine({ initial: initialSearchState(rules), transition: search, perform });
  return {
    ...machine,
    open() {
      machine.start();
      return () => {
        pause.cancel();
        machine.stop();
      };
    },
    resume(term = '') {
      if (term) machine.send({ type: 'resumed', term });
    },
  };
}
