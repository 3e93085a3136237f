import { useFocusEffect } from '@react-navigation/native';
import { startOfDay } from 'date-fns/startOfDay';
import { useCallback, useEffect, useRef, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { onForeground } from 'src/platform/appState/onForeground';
import { log } from 'src/platform/logger';
import { useStableCallback } from 'src/platform/react/useStableCallback';
import { useNetInfoController } from 'src/services/navigation/useNetInfoController';
import { getFullDayPrograms } from 'src/store/epgPrograms/actions';
import { selectGuideDay } from 'src/store/epgPrograms/selectors';
import { selectGuideAudience } from 'src/store/programs/guideFilters';
import type { ProgramsByChannels } from 'src/store/programs/types';
import { selectChannelIds } from 'src/store/stripe/selectors';

const RETRY_MS = 5_000;
const MAX_RETRY_MS = 60_000;
const noPrograms: ProgramsByChannels = {};

interface ShownDay {
  programs: ProgramsByChannels;
  audience: string;
}

/**
 * Loads the programmes of a day, and calls `onFound` when the first of them are there. Until then, the programmes of
 * the previous day stay visible. Set `firstVisibleRow` when the user scrolls: its channels are loaded first.
 */
export function useGuideDay(selectedDate: Date, onFound: () => void) {
  const dispatch = useDispatch();
  const channelIds = useSelector(selectChannelIds);
  const audience = useSelector(selectGuideAudience);
  const day = useSelector(selectGuideDay(selectedDate));
  // While the selected day is missing, these are the programmes of the previous one.
  const shown = useRef<ShownDay>({ programs: noPrograms, audience });
  if (day) shown.current = { programs: day.programsByChannels, audience };
  const isMissing = !day;
  const isIncomplete = isMissing || channelIds.some((id) => !day.programsByChannels[id]);
  const [failedLoads, setFailedLoads] = useState(0);

  const firstVisibleRow = useRef(0);
  const load = useCallback(
    (onlyMissing = false) => {
      if (channelIds.length === 0) return;
      const onNoResponse = () => setFailedLoads((count) => count + 1);
      const onFailure = () => {
        log('Guide', 'failed');
        onNoResponse();
      };
      const options = { onFailure, onNoResponse, onlyMissing, getFirstVisibleRow: () => firstVisibleRow.current };
      dispatch(getFullDayPrograms(startOfDay(selectedDate), channelIds, options));
    },
    [dispatch, selectedDate, channelIds],
  );

  // biome-ignore lint/correctness/useExhaustiveDependencies: another viewer gets other programmes.
  useEffect(() => {
    setFailedLoads(0);
    load();
  }, [load, audience]);
  // While the app was in the background, the schedule may have changed.
  useFocusEffect(useCallback(() => onForeground(load), [load]));
  useNetInfoController({ handleInternetConnection: () => isIncomplete && load(true) });
  useEffect(() => {
    if (!isIncomplete || failedLoads === 0) return;
    const retry = setTimeout(load, Math.min(RETRY_MS * failedLoads, MAX_RETRY_MS), true);
    return () => clearTimeout(retry);
  }, [isIncomplete, failedLoads, load]);

  const found = useRef<{ date: Date; audience: string }>(undefined);
  const noteFound = useStableCallback(() => {
    const isUpdate = found.current?.date === selectedDate && found.current.audience === audience;
    found.current = { date: selectedDate, audience };
    // `onFound` may scroll the guide, and an update must not take away what the user is reading.
    if (!isUpdate) onFound();
  });
  useEffect(() => {
    if (day) noteFound();
  }, [day]);

  // After a failed request, the programmes of the previous day disappear, because users could think that they belong
  // to the new one.
  const isOutdated = isMissing && failedLoads > 0;
  return {
    firstVisibleRow,
    // The known programmes may belong to a profile with a higher age limit. So after a change of profile, none are
    // shown until the new profile's programmes have arrived.
    shownPrograms: shown.current.audience === audience && !isOutdated ? shown.current.programs : noPrograms,
    /** Removes the programmes of the previous day. Call this before changing the selected date. */
    clearPrograms: () => {
      shown.current = { programs: noPrograms, audience };
    },
    // If only some channels are missing, the first retry may well bring them, before the user notices.
    hasFailed: isOutdated || (isIncomplete && failedLoads > 1),
    retry: () => {
      setFailedLoads(0);
      load(true);
    },
  };
}
