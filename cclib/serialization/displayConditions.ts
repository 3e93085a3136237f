import {
  type Decoded,
  flag,
  type Kind,
  listOf,
  number,
  orNull,
  otherwise,
  record,
  required,
  text,
  wholeNumber,
} from './recordDecoder';

/**
 * An interval that includes its start and its end. Both are in seconds since the Unix epoch, and may have fractions.
 */
const dateInterval = record('quellar.model.internal.DateInterval', {
  endDate: required(number),
  startDate: required(number),
});
export type DateInterval = Decoded<typeof dateInterval>;

/**
 * A span of time, including its start and end. The library doesn't know their unit: it compares them directly with the
 * number that the app passes to `TimeIntervals.resolve`.
 */
const dateIntervalTime = record('quellar.model.internal.DateIntervalTime', {
  endTime: required(number),
  startTime: required(number),
});
export type DateIntervalTime = Decoded<typeof dateIntervalTime>;

/** One test of a display condition. If `is` is false, the test is negated. */
const condition = <Value>(name: string, value: Kind<Value>) =>
  orNull(record(`quellar.model.internal.${name}`, { is: otherwise(flag, true), value: orNull(value) }));

export const configDisplayCondition = record('quellar.model.internal.ConfigDisplayCondition', {
  ageRating: condition('AgeRatingCondition', wholeNumber),
  countries: condition('CountriesCondition', listOf(text)),
  dateInterval: condition('DateIntervalCondition', listOf(dateInterval)),
  languages: condition('LanguagesCondition', listOf(text)),
  subscriptionStatus: condition('SubscriptionStatusCondition', text),
  timeInterval: condition('DateIntervalTimeCondition', listOf(dateIntervalTime)),
  weekDays: condition('WeekDaysCondition', listOf(text)),
  persona: condition('PersonaCondition', text),
  guestMode: condition('GuestCondition', flag),
  happinessScore: condition('HappinessScore', text),
  segments: condition('SegmentsCondition', listOf(text)),
  dataProtectionRegulation: condition('DataProtectionRegulationCondition', listOf(text)),
  coldStart: condition('ColdStartCondition', flag),
  numberOfAppStartups: condition('NumberOfAppStartupsCondition', wholeNumber),
});
export type ConfigDisplayCondition = Decoded<typeof configDisplayCondition>;
