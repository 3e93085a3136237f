interface ImageSize {
  imageWidth?: number;
  imageHeight?: number;
}

/**
 * Returns the address from which a picture is loaded in the given size, in pixels. Returns undefined if the address or
 * the size is missing.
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
 * Sets the size in the address of a picture from the configuration. Such an address always has a query, which may
 * contain another size already.
 */
export function configuredImageUrl(url: string, width: number, height: number): string {
  const size = `&width=${width}&height=${height}`;
  return url.includes('width') ? url.replace(/&width=\d+&height=\d+/i, size) : `${url}${size}`;
}
