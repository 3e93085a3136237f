import { useEffect, useState } from 'react';
import { measurePicture } from 'src/platform/picture';

/** Logos come back on many tiles: each address is measured once. */
const measurements = new Map<string, { ratio: number; finished: Promise<void> }>();

function measure(url: string) {
  const known = measurements.get(url);
  if (known) return known;
  const measurement = { ratio: 0, finished: Promise.resolve() };
  measurement.finished = measurePicture(url).then(
    ({ width, height }) => {
      measurement.ratio = height ? width / height : 0;
    },
    () => {
      // The next component that shows the picture tries again.
      measurements.delete(url);
    },
  );
  measurements.set(url, measurement);
  return measurement;
}

/** A remote picture's width by its height; 0 until it is known. */
export function useImageAspectRatio(url: string | undefined): number {
  const [, drawAgain] = useState(0);
  useEffect(() => {
    if (!url) return;
    let isShown = true;
    const measurement = measure(url);
    if (!measurement.ratio) void measurement.finished.then(() => isShown && drawAgain((count) => count + 1));
    return () => {
      isShown = false;
    };
  }, [url]);
  return (url && measurements.get(url)?.ratio) || 0;
}
