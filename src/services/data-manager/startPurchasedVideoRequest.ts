import { bearer } from 'src/services/http/bearer';
import { httpClient } from 'src/services/http/httpClient';

/** Tells the back end that a rented or bought title is being watched: a rental's time begins then. */
export const startPurchasedVideoRequest = (url: string, accessToken: string, assetId: string) =>
  httpClient.post(url, { assetId }, { headers: bearer(accessToken) });
