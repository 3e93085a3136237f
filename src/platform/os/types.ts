/** In a browser this is "android", or "ios" with the parameter `?platform=ios`. */
export type OsName = 'ios' | 'android';
