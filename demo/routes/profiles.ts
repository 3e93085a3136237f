import { contentRatings } from '../catalogue/ratings';
import { bodyRecord, languages, requireText } from '../http/checks';
import { ErrorCode, HttpError } from '../http/HttpError';
import { noContent, ok } from '../http/responses';
import type { DemoRequest, Route } from '../http/types';
import { PIN, profile } from '../operator/accounts';
import { requireAccount } from '../operator/signedIn';
import type { Account, Profile } from '../operator/types';
import { avatarIds } from '../pictures/avatars';

const MAX_PROFILES = 5;

const isFlag = (value: unknown) => typeof value === 'boolean';
const isLanguage = (value: unknown) => [...languages, 'off', ''].includes(value as string);

const fieldRules: Record<string, (value: unknown) => boolean> = {
  name: (value) => typeof value === 'string' && value.trim() !== '' && [...value].length <= 30,
  avatarId: (value) => value === null || avatarIds.includes(value as string),
  kids: isFlag,
  parentalLevel: (value) => value === -1 || contentRatings.some((rating) => rating.value === value),
  audioLanguage: isLanguage,
  subtitleLanguage: isLanguage,
  appLanguage: isLanguage,
  displaySubtitles: isFlag,
  closedCaptioning: isFlag,
  audioDescription: isFlag,
};

function profileFields({ clientRef: _, ...fields }: Record<string, unknown>): Partial<Profile> {
  for (const [name, value] of Object.entries(fields)) {
    if (!fieldRules[name]?.(value)) {
      throw new HttpError(400, `A profile has no field "${name}", or its value cannot be ${JSON.stringify(value)}`);
    }
  }
  return fields;
}

function profileOfPath({ params }: DemoRequest, account: Account): Profile {
  const profile = account.profiles.find(({ id }) => id === params.profileId);
  if (!profile) throw new HttpError(404, `There is no profile ${params.profileId}`, ErrorCode.profileGone);
  return profile;
}

function listProfiles(request: DemoRequest) {
  const { profiles, initialized } = requireAccount(request);
  return ok({ profiles, initialized });
}

function createProfile(request: DemoRequest) {
  const account = requireAccount(request);
  const body = bodyRecord(request);
  const clientRef = requireText(body, 'clientRef');
  const known = account.createdProfiles.get(clientRef);
  if (known) return ok({ profileId: known });
  requireText(body, 'name');
  const fields = profileFields(body);
  if (account.profiles.length >= MAX_PROFILES) {
    throw new HttpError(409, `An account has at most ${MAX_PROFILES} profiles`);
  }
  const id = `${account.id}${account.createdProfiles.size + 11}`;
  account.createdProfiles.set(clientRef, id);
  account.profiles.push(profile(id, '', undefined, fields));
  return ok({ profileId: id });
}

function changeProfile(request: DemoRequest) {
  Object.assign(profileOfPath(request, requireAccount(request)), profileFields(bodyRecord(request)));
  return noContent;
}

export function removeProfile(account: Account, profile: Profile) {
  account.profiles = account.profiles.filter((entry) => entry !== profile);
  account.bookmarks.delete(profile.id);
  account.favourites.delete(profile.id);
}

function deleteProfile(request: DemoRequest) {
  const account = requireAccount(request);
  const profile = profileOfPath(request, account);
  if (profile.default) throw new HttpError(403, "The owner's profile cannot be deleted");
  removeProfile(account, profile);
  // If the deleted profile stayed active, the next request would be refused with the error code for a deleted profile.
  // That code is only for the case that another device has deleted the profile.
  if (account.activeProfileId === profile.id) account.activeProfileId = undefined;
  return noContent;
}

function activateProfile(request: DemoRequest) {
  const account = requireAccount(request);
  account.activeProfileId = profileOfPath(request, account).id;
  return noContent;
}

function initializeProfiles(request: DemoRequest) {
  requireAccount(request).initialized = true;
  return noContent;
}

function verifyPin(request: DemoRequest) {
  requireAccount(request);
  if (requireText(bodyRecord(request), 'pin1', /^\d{4}$/) !== PIN) throw new HttpError(403, 'The PIN is wrong');
  return noContent;
}

export const profileRoutes: Route[] = [
  { method: 'GET', pattern: '/v1/user/profiles', handler: listProfiles },
  { method: 'POST', pattern: '/v1/user/profiles', handler: createProfile },
  // Must be before the route with an id. Otherwise "initialized" would be treated as an id.
  { method: 'PUT', pattern: '/v1/user/profiles/initialized', handler: initializeProfiles },
  { method: 'PUT', pattern: '/v1/user/profiles/:profileId', handler: changeProfile },
  { method: 'DELETE', pattern: '/v1/user/profiles/:profileId', handler: deleteProfile },
  { method: 'PUT', pattern: '/v1/user/profiles/:profileId/active', handler: activateProfile },
  { method: 'POST', pattern: '/v1/user/verify-pin', handler: verifyPin },
];
