import type { AdMarkers } from './adBreaks';
import { childrenOf, type DashManifest, numberOf } from './dash';
import { readSplice } from './spliceSignal';

const SCHEME = 'urn:scte:scte35:';

/** Returns the ad markers of a DASH manifest. */
export function dashAds({ isLive, periods }: DashManifest): AdMarkers {
  const markers = periods.flatMap((period) =>
    childrenOf(period.element, 'EventStream')
      .filter(({ attributes }) => attributes.schemeIdUri?.startsWith(SCHEME))
      .flatMap((stream) => {
        const timescale = numberOf(stream.attributes, 'timescale', 1);
        const offset = numberOf(stream.attributes, 'presentationTimeOffset', 0);
        return childrenOf(stream, 'Event').flatMap((event) => {
          const at = period.start + (numberOf(event.attributes, 'presentationTime', 0) - offset) / timescale;
          const seconds = numberOf(event.attributes, 'duration', Number.NaN) / timescale;
          // A marker at the very end of a period belongs to the next one.
          const around = periods.filter(({ start }) => start <= at).at(-1);
          const periodEnd = around?.isOnAir ? undefined : around?.end;
          return readSplice(event).map((signal) => ({
            ...signal,
            at,
            // If the event has no length or one of 0, the signal's own length counts.
            seconds: seconds || (Number.isNaN(signal.seconds) ? seconds : signal.seconds),
            periodEnd,
          }));
        });
      }),
  );
  return { isLive, isGrowing: isLive, markers };
}
