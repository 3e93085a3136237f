import type { ConfigDisplayCondition, DateInterval, DateIntervalTime } from 'cclib/serialization/displayConditions';

/**
 * One test of a display condition. Each subclass has a function `resolve`, which takes the host's current value and
 * returns true if the test passes.
 */
export abstract class Component {
  constructor(
    /**
     * False if the document negates the test. `resolve` then returns the opposite, so hosts must not negate its result
     * again.
     */
    readonly isCondition: boolean,
  ) {}
}

type Texts = Iterable<string>;

/**
 * Creates a class for one kind of test in a display condition. `rule` compares the value in the document with the
 * host's current value.
 */
const componentOf = <Value, HostValue>(rule: (value: Value, hostValue: HostValue) => boolean) =>
  class extends Component {
    constructor(
      protected readonly value: Value,
      isCondition: boolean,
    ) {
      super(isCondition);
    }

    resolve(hostValue: HostValue): boolean {
      return rule(this.value, hostValue) === this.isCondition;
    }
  };

const sameText = (a: string, b: string): boolean => a.toLowerCase() === b.toLowerCase();

const contains = (texts: Texts, text: string): boolean => [...texts].some((candidate) => sameText(candidate, text));

const containsAny = (texts: readonly string[], hostTexts: Texts): boolean =>
  texts.some((text) => contains(hostTexts, text));

const isSame = <Value>(value: Value, hostValue: Value): boolean => value === hostValue;

const isReached = (value: number, hostValue: number): boolean => value <= hostValue;

/** Returns NaN for a blank text; `Number` alone would return 0. */
const readNumber = (text: string): number => (text.trim() === '' ? Number.NaN : Number(text));

function isInAnyDateInterval(intervals: readonly DateInterval[], hostMs: string): boolean {
  const seconds = readNumber(hostMs) / 1000;
  return intervals.some(({ startDate, endDate }) => startDate <= seconds && seconds <= endDate);
}

function isInAnyTimeInterval(intervals: readonly DateIntervalTime[], hostTime: string): boolean {
  const time = readNumber(hostTime);
  return intervals.some(({ startTime, endTime }) => startTime <= time && time <= endTime);
}

/** `resolve` takes the user's parental level. */
class AgeRating extends componentOf(isReached) {}
class NumberOfAppStartups extends componentOf(isReached) {}
/** `resolve` takes the user's country code. */
class Countries extends componentOf(contains) {}
/** `resolve` takes the current time in milliseconds, written as a decimal number. */
class DateIntervals extends componentOf(isInAnyDateInterval) {}
class Languages extends componentOf(contains) {}
/** `resolve` takes the user's subscription statuses. */
class SubscriptionStatus extends componentOf((status: string, hostStatuses: Texts) => contains(hostStatuses, status)) {
  resolveString(hostStatus: string): boolean {
    return this.resolve([hostStatus]);
  }
}
class Segments extends componentOf(containsAny) {}
class HappinessScore extends componentOf(sameText) {}
class DataProtectionRegulation extends componentOf(containsAny) {}
class Persona extends componentOf(sameText) {}
/** `resolve` takes true if the user is a guest. */
class GuestMode extends componentOf(isSame<boolean>) {}
class ColdStart extends componentOf(isSame<boolean>) {}
/** `resolve` takes a time as a number in a text. The time must have the same unit as the intervals in the document. */
class TimeIntervals extends componentOf(isInAnyTimeInterval) {}
class WeekDays extends componentOf(contains) {}

export const componentTypes = {
  AgeRating,
  NumberOfAppStartups,
  Countries,
  DateIntervals,
  Languages,
  SubscriptionStatus,
  Segments,
  HappinessScore,
  DataProtectionRegulation,
  Persona,
  GuestMode,
  ColdStart,
  TimeIntervals,
  WeekDays,
};

/**
 * Returns a list with the `Component` for one test of the document, or an empty list if the document has no value for
 * the test. A test without a value is skipped, even if it is negated. A value that is an empty list is not a missing
 * value, so its test is not skipped.
 */
const componentsOf = <Value>(
  test: { readonly is: boolean; readonly value: Value | null } | null,
  Type: new (value: Value, isCondition: boolean) => Component,
): Component[] => (test && test.value !== null ? [new Type(test.value, test.is)] : []);

/** Returns a condition's tests, in the order in which the resolver evaluates them. */
export const parseComponents = (condition: ConfigDisplayCondition | null): Component[] =>
  condition
    ? [
        componentsOf(condition.ageRating, AgeRating),
        componentsOf(condition.numberOfAppStartups, NumberOfAppStartups),
        componentsOf(condition.countries, Countries),
        componentsOf(condition.dateInterval, DateIntervals),
        componentsOf(condition.languages, Languages),
        componentsOf(condition.subscriptionStatus, SubscriptionStatus),
        componentsOf(condition.timeInterval, TimeIntervals),
        componentsOf(condition.weekDays, WeekDays),
        componentsOf(condition.guestMode, GuestMode),
        componentsOf(condition.persona, Persona),
        componentsOf(condition.happinessScore, HappinessScore),
        componentsOf(condition.segments, Segments),
        componentsOf(condition.coldStart, ColdStart),
        componentsOf(condition.dataProtectionRegulation, DataProtectionRegulation),
      ].flat()
    : [];
