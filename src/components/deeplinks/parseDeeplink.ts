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

/** The action of a link that opens another app. The actions above concern only the client itself. */
export const OPEN_APP = 'app';

export const SWRVE_ASSET_TYPE = 'asset';

/** The fields of a linked item that its details page and the request for its details need. */
interface LinkedItem extends ContentMetadata {
  action_type: string;
}

/** The parts of a link: `tavorin://action/subject/type/id/season/episode`. Missing parts are empty. */
export interface Deeplink {
  url: string;
  action: string;
  /**
   * For "detail" and "play": "live" or the source of the item. For "action": what to do, such as "logout". For
   * "media-list": the id of the list. For "menu": the number of the menu entry.
   */
  subject: string;
  /** "asset", "series" or another content type. In a live link, the id of the channel. */
  type: string;
  /** The id of the item. In a live link, "EPG" if the guide has created it. */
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

/**
 * Splits a `tavorin://app/` link into the address for the other app and, after "#", the reference to that app's page in
 * the store.
 */
export function parseAppLink({ url }: Deeplink) {
  const [address = '', storeReference = ''] = url.replace(SWRVE_DEEPLINK_ROOT_3RD, '').split('#');
  return { address, storeReference };
}
