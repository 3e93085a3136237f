/** Loads a picture that will soon be shown. */
export function prefetchImage(url: string) {
  document.createElement('img').src = url;
}
