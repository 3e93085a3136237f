import { MetadataTypes } from 'src/services/content/enumerations';
import type { ShownItem } from 'src/services/content/kindOf';
import { hasEnded, runningProgramme } from 'src/services/content/runningProgramme';
import { isEditorial, isPersonMetadata } from 'src/services/content/typeGuards';
import type { ContentMetadata, NowNextData } from 'src/services/content/types';
import type { Profile } from 'src/services/profiles/profileTypes';
import { checkPlayAllowed, isAgeAllowed, type PlayRefusal } from './checkPlayAllowed';

export interface PressingViewer {
  /** Guests and geo-blocked users watch no live TV. */
  mayWatchLive: boolean;
  profile?: Pick<Profile, 'parentalLevel'>;
  countryCode?: string;
}

type PressOutcome =
  | { type: 'nothing' | 'login' | 'editorial' | 'details' }
  | { type: 'refused'; refusal: PlayRefusal }
  | { type: 'play'; programme: ContentMetadata };

const LIVE_TYPES: readonly (string | undefined)[] = [MetadataTypes.PROGRAM, MetadataTypes.TV_NOW_NEXT];

/** What the press of a page's tile leads to. */
export function pressOutcome(item: ShownItem, viewer: PressingViewer, nowMs: number): PressOutcome {
  if (LIVE_TYPES.includes(item.type) && !viewer.mayWatchLive) return { type: 'login' };
  if (isEditorial(item)) return { type: 'editorial' };
  if (isPersonMetadata(item)) return { type: 'nothing' };
  if (item.type !== MetadataTypes.TV_NOW_NEXT) return { type: 'details' };

  const { now, next } = item as NowNextData;
  const { profile, countryCode } = viewer;
  if (hasEnded(next, nowMs)) return { type: 'nothing' };
  if (next.blackedOut) return { type: 'refused', refusal: 'blackout' };
  if (!isAgeAllowed(now, profile, countryCode)) return { type: 'refused', refusal: 'ageLimit' };
  const programme = runningProgramme(item as NowNextData, nowMs);
  if (!programme) return { type: 'nothing' };
  const refusal = checkPlayAllowed(programme, profile, countryCode);
  return refusal ? { type: 'refused', refusal } : { type: 'play', programme };
}
