/** Read once: the address the page was opened with holds the parameters, later navigation may drop them. */
const parameters = new URLSearchParams(globalThis.location?.search ?? '');

export const pageParameter = (name: string): string | null => parameters.get(name);
