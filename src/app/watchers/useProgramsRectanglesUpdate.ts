import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { TimeUnit } from 'src/services/time/TimeUnit';
import { ticker$ } from 'src/services/time/ticker';
import { selectEpgChunkLoadRandomizer } from 'src/store/config/selectors';
import { getPrograms } from 'src/store/programs/actions';
import { selectLatestRectangle } from 'src/store/programs/selectors';
import { selectChannelIds } from 'src/store/stripe/selectors';

const CHECK_EVERY_MS = TimeUnit.MINUTES.toMillis(1);

/** Loads the programmes of the next hours shortly before the loaded ones end. */
export function useProgramsRectanglesUpdate() {
  const dispatch = useDispatch();
  const channelIds = useSelector(selectChannelIds);
  const spreadMs = useSelector(selectEpgChunkLoadRandomizer);
  const endMs = useSelector(selectLatestRectangle)?.endTime;

  useEffect(() => {
    if (!endMs) return;
    const ticker = ticker$(CHECK_EVERY_MS).subscribe(() => {
      // Random, so that not all clients send this request at the same moment.
      const loadAtMs = endMs - Math.floor(Math.random() * spreadMs);
      if (loadAtMs < Date.now()) dispatch(getPrograms(endMs + 1, channelIds));
    });
    return () => ticker.unsubscribe();
  }, [dispatch, channelIds, spreadMs, endMs]);
}
