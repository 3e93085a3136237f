/**
 * The addresses of pages come from links and the configuration. An address like `javascript:…` could run as a part of
 * the client itself, so only web addresses are allowed.
 */
export const isWebUrl = (url: string): boolean => /^https?:\/\//i.test(url);
