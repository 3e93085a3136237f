/** Pages are named by links and configuration: anything but a web address could run as part of the client itself. */
export const isWebAddress = (url: string): boolean => /^https?:\/\//i.test(url);
