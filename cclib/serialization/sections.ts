import { logErrorPlatform } from 'cclib/ccLogger';
import { JsonNumber, JsonObject, type JsonValue, jsonText } from 'cclib/json/json';
import type { Kind } from './recordDecoder';

/**
 * This file reads the settings and the feature flags, two sections whose keys are not fixed. If one of them contains an
 * error, only this section counts as empty, and the rest of the document is still used. The error is written to the
 * console, even if the host has set a logger of its own.
 */

export interface InnerSettings {
  readonly settingsMap: ReadonlyMap<string, readonly string[]>;
  readonly displayConditionId: string | null;
}

export interface FeatureFlags {
  readonly featureFlagsMap: ReadonlyMap<string, boolean>;
  readonly displayConditionId: string | null;
}

export const settingsSection: Kind<readonly InnerSettings[]> = (json) => emptyOnFailure(() => processSettings(json));

export const featureFlagsSection: Kind<readonly FeatureFlags[]> = (json) =>
  emptyOnFailure(() => processFeatureFlags(json));

function emptyOnFailure<Group>(process: () => Group[]): Group[] {
  try {
    return process();
  } catch (error) {
    logErrorPlatform((error instanceof Error && error.message) || 'JSON structure invalid');
    return [];
  }
}

export function processSettings(section: JsonValue): InnerSettings[] {
  return groupsOf(section).map((group) => {
    const settingsMap = new Map<string, string[]>();
    for (const [name, value] of membersOf(group)) {
      settingsMap.set(
        name,
        Array.isArray(value) ? value.map(convertJsonElementToString) : [convertJsonElementToString(value)],
      );
    }
    return { settingsMap, displayConditionId: conditionIdOf(group) };
  });
}

export function processFeatureFlags(section: JsonValue): FeatureFlags[] {
  return groupsOf(section).map((group) => {
    const featureFlagsMap = new Map<string, boolean>();
    for (const [name, value] of membersOf(group)) {
      // Among the feature flags, "name" is not a flag, but the label of the group. Among the settings, it is a normal
      // setting.
      if (name !== 'name') featureFlagsMap.set(name, convertJsonElementToBoolean(value));
    }
    return { featureFlagsMap, displayConditionId: conditionIdOf(group) };
  });
}

const CONDITION = 'displayConditions';

function groupsOf(section: JsonValue): JsonObject[] {
  if (!(section instanceof JsonObject)) throw new Error('The section is not an object');
  return section.values.map((group) => {
    if (!(group instanceof JsonObject)) throw new Error('A group of the section is not an object');
    return group;
  });
}

function membersOf(group: JsonObject): [name: string, value: JsonValue][] {
  return group.names
    .map((name, index): [string, JsonValue] => [name, group.values[index]!])
    .filter(([name]) => name !== CONDITION);
}

function conditionIdOf(group: JsonObject): string | null {
  const position = group.names.lastIndexOf(CONDITION);
  if (position < 0) return null;
  const condition = group.values[position]!;
  if (Array.isArray(condition) || condition instanceof JsonObject) {
    throw new Error('The display condition of a group is not a single value');
  }
  return convertJsonElementToString(condition);
}

/** Returns a text without its quotes, and any other value as JSON. Hosts parse objects and lists themselves. */
export function convertJsonElementToString(element: JsonValue): string {
  if (typeof element === 'string') return element;
  return element instanceof JsonNumber ? element.written : jsonText(element);
}

export function convertJsonElementToBoolean(element: JsonValue): boolean {
  const text = convertJsonElementToString(element);
  if (text !== 'true' && text !== 'false') logErrorPlatform('A feature flag is neither true nor false');
  return text === 'true';
}
