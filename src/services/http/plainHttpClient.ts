import { createHttpClient } from './createHttpClient';

/**
 * For requests that must be sent unchanged, without the app's headers, and whose errors must not cause a token refresh.
 */
export const plainHttpClient = createHttpClient();
