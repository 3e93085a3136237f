import type { ApiResponse } from './types';

/** Waits for a response and converts its data with `read`. */
export async function readResponse<Data>(
  promise: Promise<ApiResponse>,
  read: (data: unknown) => Data,
): Promise<ApiResponse<Data>> {
  const response = await promise;
  return { ...response, data: read(response.data) };
}
