import type { BookmarksSlice } from './bookmarks/types';
import type { ConfigSlice } from './config/types';
import type { EpgSlice } from './epg/types';
import type { EpgProgramsSlice } from './epgPrograms/types';
import type { PlayerSlice } from './player/types';
import type { ProfilesSlice } from './profiles/types';
import type { ProgramsSlice } from './programs/types';
import type { StripeSlice } from './stripe/types';
import type { UserSlice } from './user/types';

export interface StoreState {
  user: UserSlice;
  config: ConfigSlice;
  player: PlayerSlice;
  epg: EpgSlice;
  stripe: StripeSlice;
  bookmarks: BookmarksSlice;
  programs: ProgramsSlice;
  profiles: ProfilesSlice;
  epgPrograms: EpgProgramsSlice;
}
