interface ImageSize {
  imageWidth?: number;
  imageHeight?: number;
}

/**
 * Returns the address of a picture in the size of its card, in pixels. Undefined if the address or the size is missing.
 */
export function getUrlForImage(
  url: string | null | undefined,
  size: ImageSize | undefined,
  isEditorial = false,
): string | undefined {
  const { imageWidth: width, imageHeight: height } = size ?? {};
  if (!url || !width || !height) return undefined;
  if (isEditorial) return configuredImageUrl(url, width, height);
  return url.replace('{width}', String(width)).replace('{height}', String(height));
}

/**
 * Sets the size in a picture address from the configuration. Such an address has a query already, often with a size in
 * it.
 */
export function configuredImageUrl(url: string, width: number, height: number): string {
  const size = `&width=${width}&height=${height}`;
  return url.includes('width') ? url.replace(/&width=\d+&height=\d+/i, size) : `${url}${size}`;
}
