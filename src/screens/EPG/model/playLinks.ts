/** If a link ends with this word, the guide stays open below the player. */
const EPG = 'EPG';

export const liveLink = (channelId: string) => `tavorin://play/live/${channelId}/${EPG}`;
/** This link first returns to the first page of the tab, and then plays. */
export const liveLinkFromRoot = (channelId: string) => `tavorin://play/live/${channelId}/`;
export const catchupLink = (programId: string) => `tavorin://play/epg-cu/asset/${programId}/${EPG}`;
