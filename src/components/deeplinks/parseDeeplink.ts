import { MetadataTypes } from 'src/services/content/enumerations';
import type { ContentMetadata } from 'src/services/content/types';

export const SWRVE_DEEPLINK_ROOT = 'tavorin://';
export const SWRVE_DEEPLINK_ROOT_3RD = 'tavorin://app/';

export const DEEPLINKS_ACTIONS = {
  DETAIL: 'detail',
  PLAY: 'play',
  ACTION: 'action',
  MEDIA_LIST: 'media-list',
  ACTION_LOGOUT: 'logout',
  MENU: 'menu',
} as const;

/** Leads into another app; not among the actions of the client's own content. */
export const OPEN_APP = 'app';

export const SWRVE_ASSET_TYPE = 'asset';

/** What a detail page and a details request need to know of the linked item. */
interface LinkedItem extends ContentMetadata {
  action_type: string;
}

/** A link's parts: `tavorin://action/subject/type/id/season/episode`. What a link leaves out is empty. */
export interface Deeplink {
  url: string;
  action: string;
  /** "live" or where the item comes from; else the named action, the media list's id or the menu entry's number. */
  subject: string;
  /** "asset", "series" or another content type; a live link's channel id. */
  type: string;
  /** The item's id; in a live link "EPG" when the guide made the link. */
  id: string;
  season: string;
  episode: string;
}

export function parseDeeplink(url: string): Deeplink {
  const parts = url.replace(SWRVE_DEEPLINK_ROOT, '').split('/');
  const [action = '', subject = '', type = '', id = '', season = '', episode = ''] = parts;
  return { url, action, subject, type, id, season, episode };
}

export function linkedItem({ action, subject, type, id, season, episode }: Deeplink): LinkedItem {
  return {
    action_type: action,
    item_type: subject.toUpperCase(),
    type: itemType(type),
    id,
    series_id: id,
    season_no: numberOf(season),
    episode_no: numberOf(episode),
  };
}

function itemType(type: string): MetadataTypes {
  if (type === SWRVE_ASSET_TYPE) return MetadataTypes.OTHER;
  return type === MetadataTypes.SERIES ? MetadataTypes.SERIES : MetadataTypes.EPISODE;
}

const numberOf = (text: string) => (/^\d+$/.test(text) ? Number(text) : undefined);

/** `tavorin://app/` leads to an address and, after "#", to where the store has the app that opens it. */
export function parseAppLink({ url }: Deeplink) {
  const [address = '', storeReference = ''] = url.replace(SWRVE_DEEPLINK_ROOT_3RD, '').split('#');
  return { address, storeReference };
}
