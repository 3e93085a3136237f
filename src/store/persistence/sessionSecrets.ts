import { secretVault } from 'src/platform/secretVault';
import { RequestStatus } from '../core/types';
import type { StoreState } from '../state';

type KeptUser = Partial<StoreState['user']>;

type Conversion = (text: string) => Promise<string>;

/**
 * Encrypted secrets by their plain text. The user slice is written far more often than its secrets change, so they need
 * not be encrypted again each time.
 */
const sealedTexts = new Map<string, Promise<string>>();

const seal: Conversion = (text) => {
  const known = sealedTexts.get(text);
  if (known) return known;
  if (sealedTexts.size > 8) sealedTexts.clear();
  const sealed = secretVault.seal(text);
  sealedTexts.set(text, sealed);
  sealed.catch(() => sealedTexts.delete(text));
  return sealed;
};

const open: Conversion = async (sealed) => {
  const text = await secretVault.open(sealed);
  if (text === null) throw new Error('A stored secret cannot be read.');
  return text;
};

/**
 * Returns the user slice as it may be stored on the device: with encrypted secrets, and without the errors of failed
 * requests, which contain headers and bodies.
 */
export const withSealedSecrets = (user: KeptUser): Promise<KeptUser> => convertSecrets(withoutFailures(user), seal);

/**
 * Returns the stored user slice for a new start: with decrypted secrets, and with all pending requests reset to idle.
 * The session is left out if the last run ended during a logout, or if a secret can't be decrypted.
 */
export async function withOpenedSecrets(user: KeptUser): Promise<KeptUser> {
  const wasLoggingOut = user.logoutRequest?.status === RequestStatus.PENDING;
  const settled = withRequestsAtRest(withoutFailures(user));
  if (wasLoggingOut || typeof user.data !== 'object') return { ...settled, data: null, ssoData: null };
  try {
    return await convertSecrets(settled, open);
  } catch {
    return { ...settled, data: null, ssoData: null };
  }
}

async function convertSecrets(user: KeptUser, convert: Conversion): Promise<KeptUser> {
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

const mapRequestRecords = (user: KeptUser, change: (record: { status: RequestStatus }) => object): KeptUser =>
  Object.fromEntries(
    Object.entries(user).map(([field, value]) => [field, isRequestRecord(value) ? change(value) : value]),
  );

/**
 * Removes the errors of failed requests. An error contains what was sent, such as tokens or the password of an e-mail
 * sign-in.
 */
const withoutFailures = (user: KeptUser) =>
  mapRequestRecords(user, (record) => ({
    ...record,
    ...('error' in record && { error: null }),
    ...('retryCredentials' in record && { retryCredentials: undefined }),
  }));

const withRequestsAtRest = (user: KeptUser) =>
  mapRequestRecords(user, (record) =>
    record.status === RequestStatus.SUCCESS ? record : { ...record, status: RequestStatus.IDLE },
  );
