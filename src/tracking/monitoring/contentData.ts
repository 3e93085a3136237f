import { isEpisode } from 'src/services/content/typeGuards';
import type { ContentMetadata } from 'src/services/content/types';
import { streamType } from 'src/services/locale/localeConstants';
import { NR_MessageTypes } from './messageTypes';

interface ProviderName {
  id?: string;
  name?: string;
}

/** The part of an error record that describes the content. */
export interface ContentData {
  contentProvider: string;
  contentType: 'Episode' | 'Single';
  /** "LIVE", "CATCHUP", "VOD" … */
  contentContext: string;
  assetName: string;
  streamingProtocol: 'HLS' | 'DASH';
  drmType: string;
  url?: string;
  messageType: NR_MessageTypes;
  [attribute: string]: unknown;
}

export const contentTypeOf = (item?: ContentMetadata) => (item?.episode_no ? 'Episode' : 'Single');

/**
 * Returns the item's name for error records. An episode's name begins with a blank. Keep that blank, because people
 * search the reports with it.
 */
export function getVideoItemTitle(item: ContentMetadata = {}): string {
  const { title = '', season_no, episode_no, episode_title } = item;
  return isEpisode(item) ? ` ${title} - S${season_no}:E${episode_no} - ${episode_title}` : title;
}

export const namedById = (id: string | undefined, name: string | undefined) => `[${id}] ${name ?? ''}`;

export const providerText = ({ id, name }: ProviderName) => `[${id || 'N/A'}] - ${name || 'N/A'}`;

export const sameForAllContent = {
  streamingProtocol: streamType,
  messageType: NR_MessageTypes.DISPLAY_ERROR,
} as const;
