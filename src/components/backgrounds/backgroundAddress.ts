/** The address of a background picture in the pixels wanted. Configured addresses bring a query, often with a size. */
export function backgroundAddress(configured: string, width: number, height: number): string {
  const size = `&width=${width}&height=${height}`;
  return configured.includes('width') ? configured.replace(/&width=\d+&height=\d+/i, size) : `${configured}${size}`;
}
