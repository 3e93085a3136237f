import { requireAppHeaders } from '../http/checks';
import { findRoute } from '../http/findRoute';
import type { DemoRequest, DemoResponse, Route } from '../http/types';
import { signOnRoutes } from '../signOn/signOnRoutes';
import { bookmarkRoutes } from './bookmarks';
import { configurationRoutes } from './configuration';
import { contentRoutes } from './content';
import { controlRoutes } from './control';
import { customerRoutes } from './customer';
import { favouriteRoutes } from './favourites';
import { guideRoutes } from './guide';
import { pictureRoutes } from './pictures';
import { licenceRoutes, playbackRoutes } from './playback';
import { profileRoutes } from './profiles';
import { sessionRoutes } from './session';
import { streamRoutes } from './streams';
import { transactionRoutes } from './transactions';

const withAppHeaders = (route: Route): Route => ({
  ...route,
  handler: (request) => {
    requireAppHeaders(request);
    return route.handler(request);
  },
});

const routes: Route[] = [
  ...[
    ...sessionRoutes,
    ...customerRoutes,
    ...profileRoutes,
    ...guideRoutes,
    ...contentRoutes,
    ...favouriteRoutes,
    ...bookmarkRoutes,
    ...transactionRoutes,
    ...playbackRoutes,
  ].map(withAppHeaders),
  ...licenceRoutes,
  ...configurationRoutes,
  ...signOnRoutes,
  ...pictureRoutes,
  ...streamRoutes,
  ...controlRoutes,
];

/** Calls the handler of the request's route. Returns undefined if no route has this path. */
export function routeRequest(request: DemoRequest): DemoResponse | undefined {
  const match = findRoute(routes, request.method, request.path);
  return match?.route.handler({ ...request, params: match.params });
}
