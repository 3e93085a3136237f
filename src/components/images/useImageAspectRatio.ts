import { useEffect, useState } from 'react';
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
  const [, rerender] = useState(0);
  useEffect(() => {
    if (!url) return;
    let isShown = true;
    const measurement = measure(url);
    if (!measurement.ratio) void measurement.finished.then(() => isShown && rerender((count) => count + 1));
    return () => {
      isShown = false;
    };
  }, [url]);
  return (url && measurements.get(url)?.ratio) || 0;
}
