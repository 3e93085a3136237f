/** Read once when the page loads, because later navigation may remove the parameters from the address. */
const parameters = new URLSearchParams(globalThis.location?.search ?? '');

export const pageParameter = (name: string): string | null => parameters.get(name);
