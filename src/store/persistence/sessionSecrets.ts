import { secretVault } from 'src/platform/secretVault';
import { RequestStatus } from '../core/types';
import type { StoreState } from '../state';

type PersistedUser = Partial<StoreState['user']>;

type Conversion = (text: string) => Promise<string>;

/**
 * Encrypted secrets by their plain text. The user slice is written far more often than its secrets change, so they need
 * not be encrypted again each time.
 */
const encryptedTexts = new Map<string, Promise<string>>();

const encrypt: Conversion = (text) => {
  const known = encryptedTexts.get(text);
  if (known) return known;
  if (encryptedTexts.size > 8) encryptedTexts.clear();
  const encrypted = secretVault.encrypt(text);
  encryptedTexts.set(text, encrypted);
  encrypted.catch(() => encryptedTexts.delete(text));
  return encrypted;
};

const decrypt: Conversion = async (encrypted) => {
  const text = await secretVault.decrypt(encrypted);
  if (text === null) throw new Error('A stored secret cannot be read.');
  return text;
};

/**
 * Returns the user slice as it may be stored on the device: with encrypted secrets, and without the errors of failed
 * requests, which contain headers and bodies.
 */
export const encryptSecrets = (user: PersistedUser): Promise<PersistedUser> =>
  convertSecrets(withoutFailures(user), encrypt);

/**
 * Returns the stored user slice for a new start: with decrypted secrets, and with all pending requests reset to idle.
 * The session is left out if the last run ended during a logout, or if a secret can't be decrypted.
 */
export async function decryptSecrets(user: PersistedUser): Promise<PersistedUser> {
  const wasLoggingOut = user.logoutRequest?.status === RequestStatus.PENDING;
  const settled = withIdleRequests(withoutFailures(user));
  if (wasLoggingOut || typeof user.data !== 'object') return { ...settled, data: null, ssoData: null };
  try {
    return await convertSecrets(settled, decrypt);
  } catch {
    return { ...settled, data: null, ssoData: null };
  }
}

async function convertSecrets(user: PersistedUser, convert: Conversion): Promise<PersistedUser> {
  const { data, ssoData } = user;
  const converted = { ...user };
  if (data) {
    converted.data = { ...data };
    if (data.accessToken) converted.data.accessToken = await convert(data.accessToken);
    if (data.refreshToken) converted.data.refreshToken = await convert(data.refreshToken);
  }
  if (ssoData?.code) converted.ssoData = { ...ssoData, code: await convert(ssoData.code) };
  return converted;
}

const isRequestRecord = (value: unknown): value is { status: RequestStatus } =>
  typeof value === 'object' && value !== null && 'status' in value;

const mapRequestRecords = (user: PersistedUser, change: (record: { status: RequestStatus }) => object): PersistedUser =>
  Object.fromEntries(
    Object.entries(user).map(([field, value]) => [field, isRequestRecord(value) ? change(value) : value]),
  );

/**
 * Removes the errors of failed requests. An error contains what was sent, such as tokens or the password of an e-mail
 * sign-in.
 */
const withoutFailures = (user: PersistedUser) =>
  mapRequestRecords(user, (record) => ({
    ...record,
    ...('error' in record && { error: null }),
    ...('retryCredentials' in record && { retryCredentials: undefined }),
  }));

const withIdleRequests = (user: PersistedUser) =>
  mapRequestRecords(user, (record) =>
    record.status === RequestStatus.SUCCESS ? record : { ...record, status: RequestStatus.IDLE },
  );
