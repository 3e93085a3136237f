/** Loads a picture that will soon be shown. */
export function prefetchPicture(url: string) {
  document.createElement('img').src = url;
}
