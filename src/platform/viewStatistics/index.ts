import { collect } from '../collector';

/** How well streams play for their viewers. */
export const viewStatistics = {
  /** Something has begun to play. */
  tell: (view: Readonly<Record<string, string | undefined>>) => collect('npaw', 'view', '', view),
};
