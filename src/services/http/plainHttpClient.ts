import { createHttpClient } from './createHttpClient';

/** For a call that must go out as it stands, without app headers, refresh or flags. */
export const plainHttpClient = createHttpClient();
