import { useMemo } from 'react';
import { useSelector } from 'react-redux';
import type { ContentMetadata } from 'src/services/content/types';
import { checkIsLive } from 'src/services/playback/checkIsLive';
import { selectChannelById, selectContentProvidersById } from 'src/store/stripe/selectors';
import { checkVideoType } from '../events/videoTypes';
import {
  type ContentData,
  contentTypeOf,
  getVideoItemTitle,
  namedById,
  providerText,
  sameForAllContent,
} from './contentData';

type Provider = Parameters<typeof providerText>[0];

export function contentDataOf(item: ContentMetadata, provider: Provider | undefined, isLive: boolean): ContentData {
  const { now = item, catchupInstance, playback_urls } = item;
  const [stream] = playback_urls ?? [];
  return {
    ...sameForAllContent,
    contentProvider: provider ? providerText(provider) : 'N/A',
    contentType: contentTypeOf(item),
    contentContext: checkVideoType({ isLive, isCatchup: !!(catchupInstance?.url || item.catchup) }).toUpperCase(),
    assetName: isLive ? namedById(now.id, now.title) : namedById(item.id, getVideoItemTitle(item)),
    drmType: (isLive ? stream?.format : catchupInstance?.drmType) ?? '',
    url: stream?.url,
  };
}

/** Returns the part of an error record that describes this item. */
export function useNewRelicContentData(item?: ContentMetadata) {
  const channel = useSelector(selectChannelById(item?.channel_id));
  const providerId = item?.catchupInstance?.contentProviderId || item?.contentProviderId || channel?.contentProviderId;
  const provider = useSelector(selectContentProvidersById(providerId));
  const isLive = checkIsLive(item);
  const newRelicContentData = useMemo(() => contentDataOf(item ?? {}, provider, isLive), [item, provider, isLive]);
  return { newRelicContentData };
}
