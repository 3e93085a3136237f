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
          const seconds = numberOf(event.attributes, 'duration', 0) / timescale;
          return readSplice(event).map((signal) => ({ ...signal, at, seconds: seconds || signal.seconds }));
        });
      }),
  );
  return { isLive, isGrowing: isLive, markers };
}
