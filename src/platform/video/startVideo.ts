/**
 * Starts a browser's video. Before the first press on a page, browsers allow no sound, and Safari wants a press for each
 * new video. The video then starts muted, and gets its sound with the next press. Returns whether the browser lets the
 * video play at all.
 */
export async function startVideo(video: HTMLVideoElement): Promise<boolean> {
  const isRefused = await video.play().then(
    () => false,
    (error: DOMException) => error.name === 'NotAllowedError',
  );
  if (!isRefused || video.muted) return !isRefused;
  video.muted = true;
  onNextPress(() => {
    video.muted = false;
  });
  return startVideo(video);
}

function onNextPress(action: () => void) {
  const waiting = new AbortController();
  const onPress = () => {
    // Escape and some other keys don't count as a press. With one of them, the browser would pause the video instead.
    if (navigator.userActivation?.isActive === false) return;
    waiting.abort();
    action();
  };
  for (const press of ['click', 'keydown']) {
    window.addEventListener(press, onPress, { capture: true, signal: waiting.signal });
  }
}
