/** The name under which `requestTimes` knows when a channel's programmes were last requested. */
export const programsRequestName = (channelId: string) => `programs of ${channelId}`;
