/** The last part of links that play over the guide: they leave it where it is. */
const EPG = 'EPG';

export const liveLink = (channelId: string) => `tavorin://play/live/${channelId}/${EPG}`;
/** Returns to the tab's first page before it plays. */
export const liveLinkFromRoot = (channelId: string) => `tavorin://play/live/${channelId}/`;
export const catchupLink = (programId: string) => `tavorin://play/epg-cu/asset/${programId}/${EPG}`;
