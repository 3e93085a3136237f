/**
 * The parameters in the page's address. They are read once when the page loads, because later navigation may remove
 * them.
 */
const parameters = new URLSearchParams(globalThis.location?.search ?? '');

export const pageParameter = (name: string): string | null => parameters.get(name);
