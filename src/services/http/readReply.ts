import type { ApiResponse } from './types';

/** Waits for a response and converts its data with `read`. */
export async function readReply<Data>(
  reply: Promise<ApiResponse>,
  read: (data: unknown) => Data,
): Promise<ApiResponse<Data>> {
  const response = await reply;
  return { ...response, data: read(response.data) };
}
