import { useCallback, useSyncExternalStore } from 'react';
import { getImageSize } from 'src/platform/image';

/**
 * The measurements by the address of the picture. Each picture is measured only once, because the same logo appears on
 * many tiles.
 */
const measurements = new Map<string, { ratio: number; finished: Promise<void> }>();

function measure(url: string) {
  const known = measurements.get(url);
  if (known) return known;
  const measurement = { ratio: 0, finished: Promise.resolve() };
  measurement.finished = getImageSize(url).then(
    ({ width, height }) => {
      measurement.ratio = height ? width / height : 0;
    },
    () => {
      // Forgets the failed measurement, so that the next component with this picture measures it again.
      measurements.delete(url);
    },
  );
  measurements.set(url, measurement);
  return measurement;
}

/** Returns the width of a remote picture divided by its height, or 0 until that is known. */
export function useImageAspectRatio(url: string | undefined): number {
  const subscribe = useCallback(
    (onMeasured: () => void) => {
      let isShown = true;
      if (url) void measure(url).finished.then(() => isShown && onMeasured());
      return () => {
        isShown = false;
      };
    },
    [url],
  );
  return useSyncExternalStore(subscribe, () => (url && measurements.get(url)?.ratio) || 0);
}
