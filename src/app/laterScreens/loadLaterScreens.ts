import type { laterScreens } from './laterScreens';

/** Over the slowest connection that one can still watch over, the file takes a few seconds. */
const LONGEST_WAIT_MS = 20_000;

let loaded: typeof laterScreens | undefined;

export const loadedScreens = () => loaded;

/** Fails rather than keep a person waiting. Asked again, it loads what is missing anew. */
export async function loadLaterScreens(): Promise<void> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const patience = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error('The screens take too long to load')), LONGEST_WAIT_MS);
  });
  try {
    loaded = (await Promise.race([import('./laterScreens'), patience])).laterScreens;
  } finally {
    clearTimeout(timer);
  }
}
