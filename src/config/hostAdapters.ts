import {
  AxiosApiResolver,
  CustomWebCacheProvider,
  CustomWebFileReader,
  DisplayConditionResolver,
  type DisplayContext,
  type RequestConfig,
} from 'cclib/index';
import { keyValueStorage } from 'src/platform/keyValueStorage';
import { info, warn } from 'src/platform/logger';
import { monitoringAgent } from 'src/platform/monitoringAgent';
import { readFallbackDocument } from './fallback/fallbackDocuments';
import { CCQDisplayCondition } from './libraryAliases';

/** Stores the library's texts in the client's own storage, each as JSON. */
export class AppCacheProvider extends CustomWebCacheProvider {
  /** Returns null for an entry that can't be read. The library then requests a new one from the service. */
  async loadFromCache(key: string): Promise<string | null> {
    try {
      const value = JSON.parse((await keyValueStorage.getItem(key)) ?? 'null');
      return typeof value === 'string' ? value : null;
    } catch {
      return null;
    }
  }

  async saveToCache(key: string, value: string): Promise<true> {
    try {
      await keyValueStorage.setItem(key, JSON.stringify(value));
      return true;
    } catch (cause) {
      throw new Error('failed to save to cache', { cause });
    }
  }
}

export class AppFileReader extends CustomWebFileReader {
  async readFromFile(path: string): Promise<string> {
    try {
      const text = await readFallbackDocument(path);
      info(`AppFileReader ${path}`);
      return text;
    } catch (error) {
      warn('AppFileReader', error);
      return '';
    }
  }
}

/**
 * The library's default resolver. In addition, it reports failed requests to the monitoring agent, as the client does
 * for the back end.
 */
export class AppApiResolver extends AxiosApiResolver {
  override async loadConfig(request: RequestConfig) {
    const startedMs = Date.now();
    const response = await super.loadConfig(request);
    // The library uses status 0 if there was no response.
    const status = response.statusCode || undefined;
    if (status === undefined || status >= 500) {
      const durationMs = Date.now() - startedMs;
      monitoringAgent.recordFailedRequest({ method: request.method.name, url: request.url, status, durationMs });
    }
    return response;
  }
}

export interface Viewer {
  isGuest?: boolean;
  /** For a guest, this is the device's country. */
  countryCode: string;
  subscriptionStatus?: readonly string[];
  /** The active profile's age limit. */
  parentalLevel?: number | null;
  kids?: boolean;
  segments?: readonly string[];
}

/** Evaluates the configuration's display conditions for the viewer. A condition of an unknown kind counts as met. */
export class AppConditionResolver extends DisplayConditionResolver {
  constructor(private readonly viewer: Viewer) {
    super();
  }

  override resolve(component: unknown, _context: DisplayContext): boolean {
    const { isGuest = false, countryCode, subscriptionStatus = [], parentalLevel, kids, segments = [] } = this.viewer;
    const { AgeRating, Countries, GuestMode, Persona, Segments, SubscriptionStatus } = CCQDisplayCondition.Component;
    if (component instanceof GuestMode) return component.resolve(isGuest);
    if (component instanceof Countries) return component.resolve(countryCode);
    if (component instanceof SubscriptionStatus) return component.resolve(subscriptionStatus);
    if (component instanceof Segments) return component.resolve(segments);
    if (component instanceof AgeRating) return component.resolve(ageLimit(parentalLevel));
    if (component instanceof Persona) return component.resolve(kids ? 'Kids' : 'Standard');
    return true;
  }
}

/**
 * Returns the age limit for display conditions. A profile without a level, or with a negative one (the country's
 * default), gets the limit 99, which hides nothing.
 */
const ageLimit = (level: number | null | undefined) => (typeof level === 'number' && level >= 0 ? level : 99);
