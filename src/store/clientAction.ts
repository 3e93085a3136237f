import type * as bookmarks from './bookmarks/actions';
import type * as config from './config/actions';
import type * as epg from './epg/actions';
import type * as epgPrograms from './epgPrograms/actions';
import type * as player from './player/actions';
import type * as profiles from './profiles/actions';
import type * as programs from './programs/actions';
import type * as stripe from './stripe/actions';
import type * as user from './user/actions';

type ActionOf<Creators> = {
  [Name in keyof Creators]: Creators[Name] extends (...values: never[]) => infer Action ? Action : never;
}[keyof Creators];

/**
 * Every action that the slices' action creators return. Action types are declared `as const`, so that TypeScript knows
 * which payload belongs to which type.
 */
export type ClientAction =
  | ActionOf<typeof bookmarks>
  | ActionOf<typeof config>
  | ActionOf<typeof epg>
  | ActionOf<typeof epgPrograms>
  | ActionOf<typeof player>
  | ActionOf<typeof profiles>
  | ActionOf<typeof programs>
  | ActionOf<typeof stripe>
  | ActionOf<typeof user>;

export type PayloadOf<Type extends ClientAction['type']> =
  Extract<ClientAction, { type: Type }> extends { payload: infer Payload } ? Payload : undefined;
