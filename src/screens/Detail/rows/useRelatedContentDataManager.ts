import { useCallback, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import { DATASOURCE_REQUEST_METHODS_3 } from 'src/environments/dataSourceMethods';
import type { FavoriteTypes } from 'src/services/content/favorites';
import type { ContentMetadata } from 'src/services/content/types';
import { getRelatedContentData } from 'src/services/data-manager/details';
import { getParentalProps } from 'src/services/http/filters';
import { streamType } from 'src/services/locale/localeConstants';
import { selectActiveProfile } from 'src/store/profiles/selectors';
import type { StoreState } from 'src/store/state';
import { selectAccessToken, selectLanguage, selectUserEntitlementTag } from 'src/store/user/selectors';

/** Loads the content that is related to an item. `data` is undefined until the first response. */
export function useRelatedContentDataManager() {
  const store = useStore<StoreState>();
  const [data, setData] = useState<ContentMetadata[]>();
  const latestCall = useRef(0);

  const getRelatedContent = useCallback(
    async (itemId: string | undefined, itemType: FavoriteTypes) => {
      const thisCall = ++latestCall.current;
      const state = store.getState();
      const related = await getRelatedContentData({
        dataSource: {
          Service: 'Mixed',
          request: { method: DATASOURCE_REQUEST_METHODS_3.RELATED_CONTENT },
          params: {
            filter: [
              `language[${selectLanguage(state)}]`,
              `entitlementTag[${selectUserEntitlementTag(state)}]`,
              `streamType[${streamType}]`,
              ...getParentalProps(selectActiveProfile(state)),
            ],
          },
        },
        accessToken: selectAccessToken(state),
        itemId,
        itemType,
      });
      if (thisCall === latestCall.current) setData(related);
    },
    [store],
  );

  return { data, getRelatedContent };
}
