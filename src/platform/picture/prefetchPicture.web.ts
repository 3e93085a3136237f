/** Loads a picture that will soon be shown. */
export function prefetchPicture(address: string) {
  document.createElement('img').src = address;
}
