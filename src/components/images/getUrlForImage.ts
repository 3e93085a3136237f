interface ImageSize {
  imageWidth?: number;
  imageHeight?: number;
}

/** A picture's address in the pixels of its card; nothing without an address or a size to ask for. */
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

/** Picture addresses in the configuration have a query already, often with a size in it. */
export function configuredImageUrl(url: string, width: number, height: number): string {
  const size = `&width=${width}&height=${height}`;
  return url.includes('width') ? url.replace(/&width=\d+&height=\d+/i, size) : `${url}${size}`;
}
