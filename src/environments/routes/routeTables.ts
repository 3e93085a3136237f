import { serviceUrls } from '../serviceUrls';
import type { RouteTable } from '../types';

type TableName = 'productionGuest' | 'productionSignedIn' | 'stagingGuest' | 'stagingSignedIn';
type Route = Readonly<Partial<Record<TableName, string>>>;

const { production, staging } = serviceUrls;

const servicesOf = {
  productionGuest: production,
  productionSignedIn: production,
  stagingGuest: staging,
  stagingSignedIn: staging,
};

const routeIn =
  (...tables: TableName[]) =>
  (path: string): Route =>
    Object.fromEntries(
      tables.map((table) => {
        const { signOn, backEnd } = servicesOf[table];
        return [table, (path.startsWith('/sso/') ? signOn : backEnd) + path];
      }),
    );

const everywhere = routeIn('productionGuest', 'productionSignedIn', 'stagingGuest', 'stagingSignedIn');
const notStagingGuest = routeIn('productionGuest', 'productionSignedIn', 'stagingSignedIn');
const inProduction = routeIn('productionGuest', 'productionSignedIn');
const inStaging = routeIn('stagingGuest', 'stagingSignedIn');
const signedIn = routeIn('productionSignedIn', 'stagingSignedIn');

/** Adds `guestMode=true` to the address for guests in production. It tells the back end that the user is a guest. */
const namingGuests = (route: Route): Route => ({
  ...route,
  productionGuest: `${route.productionGuest}?guestMode=true`,
});

/**
 * Returns the addresses of an operation that the staging back end lacks. Signed-in users of staging use production for
 * it.
 */
function signedInOnProduction(path: string): Route {
  const url = production.backEnd + path;
  return { productionSignedIn: url, stagingSignedIn: url };
}

const tvRoutes = {
  tv_channel_index: everywhere('/v1/channels'),
  channelswithcatchup: everywhere('/v1/channels'),
  allchannels: everywhere('/v1/channels'),
  epg_series_details: everywhere('/v1/epg/series-details'),
  epg_list: everywhere('/v1/epg/epg-list'),
  epg_detail: everywhere('/v1/epg/epg-details'),
  catchup_list: everywhere('/v1/epg/cu-list'),
  catchupxdaysago: everywhere('/v1/epg/cu-list'),
  tv_program_now_next: everywhere('/v1/epg/epg-now'),
  nowandnext: notStagingGuest('/v1/epg/epg-now'),
  epg_series_season_detail: inProduction('/v1/epg/season-details'),
  binge_watching_next: notStagingGuest('/v1/series/:id/play-next'),
  medialist: namingGuests(everywhere('/v1/medialist/:id')),
};

const routes: Readonly<Record<string, Readonly<Record<string, Route>>>> = {
  TV: tvRoutes,
  Tv: {
    ...tvRoutes,
    channelswithcatchup: routeIn('productionGuest', 'stagingGuest', 'stagingSignedIn')('/v1/channels'),
  },
  Vod: {
    vod_movie_details: everywhere('/v1/asset/:id'),
    vod_series_details: everywhere('/v1/series/:id'),
    purchases_stripe: notStagingGuest('/v1/transactions/purchases-stripe'),
    bookmark: notStagingGuest('/v1/stream/bookmark'),
    content_providers_index: everywhere('/v1/contentproviders'),
    purchased_vod_view: notStagingGuest('/v1/transactions/view'),
    purchase_offers: signedIn('/v1/transactions/asset/:id/offers'),
    purchase_asset: signedIn('/v1/transactions/purchase'),
    purchase_verification: signedIn('/sso/rest/v1/oauth/authorize-purchase'),
  },
  Mixed: {
    content_providers_index: inProduction('/v1/contentproviders'),
    binge_watching_next: inProduction('/v1/series/:id/play-next'),
    bookmark: inProduction('/v1/stream/bookmark'),
    continue_watching: notStagingGuest('/v1/stream/continue-watching'),
    series_details: everywhere('/v1/series/:id'),
    medialist: namingGuests(everywhere('/v1/medialist/:id')),
    search: namingGuests(everywhere('/v1/search')),
    favourites_stripe: namingGuests(notStagingGuest('/v1/favorites/favorites-stripe')),
    related_content: everywhere('/v1/related/:itemType/:itemId'),
  },
  Auth: {
    authentication_challenge: everywhere('/v1/authentication/challenge/:deviceId'),
    authentication_sso_login: everywhere('/v1/authentication/login'),
    authentication_logout: everywhere('/v1/authentication/logout'),
    authorization_sso: inProduction('/sso/rest/v1/oauth/authorize'),
  },
  User: {
    user_entitlements: notStagingGuest('/v1/user/entitlements'),
    partner_status: signedInOnProduction('/v1/user/partner-status'),
    user_profiles: signedIn('/v1/user/profiles'),
    activate_profile: signedIn('/v1/user/profiles/{profileId}/active'),
    initialize_profile: signedInOnProduction('/v1/user/profiles/initialized'),
    verify_pin: signedInOnProduction('/v1/user/verify-pin'),
  },
  DRM: {
    fairplay_certificate: inProduction('/v1/drm/fairplay/certificate'),
    fairplay_license: inProduction('/v1/drm/fairplay/license/:id'),
    drm_license_url: everywhere('/v1/drm/'),
  },
  Streaming: {
    content_reporting: notStagingGuest('/v1/stream/session/{sessionId}/streaming'),
    content_reporting_stop: notStagingGuest('/v1/stream/session/{sessionId}/stop'),
  },
  Monitoring: {
    user_consents: everywhere('/v1/user/consent'),
    user_monitoring: {
      ...inProduction('/v1/user/monitoring?systems=CONVIVA,MIXPANEL,MEASUREMENT,ADINSERT,NPAW,MSGGEAR'),
      ...inStaging('/v1/user/monitoring?systems=CONVIVA,MIXPANEL,ADINSERT,MEASUREMENT,NPAW,MSGGEAR'),
    },
  },
  Search: {
    search_results: namingGuests(everywhere('/v1/search')),
  },
  Favorites: {
    manage_favorite_channels: notStagingGuest('/v1/favorites/channels'),
    favorites: notStagingGuest('/v1/favorites/favorites-stripe'),
    single_favorite: notStagingGuest('/v1/favorites/:favoriteType/:itemId'),
    all_favorites: notStagingGuest('/v1/favorites'),
  },
};

function tableOf(table: TableName): RouteTable {
  const groups = Object.entries(routes).map(([groupName, group]) => {
    const addresses = Object.entries(group).flatMap(([key, route]) => {
      const url = route[table];
      return url ? [[key, url] as const] : [];
    });
    return [groupName, Object.fromEntries(addresses)] as const;
  });
  return Object.fromEntries(groups.filter(([, addresses]) => Object.keys(addresses).length > 0));
}

/** The back end's addresses by environment and type of user. A group without addresses is left out. */
export const routeTables: Readonly<Record<TableName, RouteTable>> = {
  productionGuest: tableOf('productionGuest'),
  productionSignedIn: tableOf('productionSignedIn'),
  stagingGuest: tableOf('stagingGuest'),
  stagingSignedIn: tableOf('stagingSignedIn'),
};
