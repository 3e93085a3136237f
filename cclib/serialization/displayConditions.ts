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

/** Both ends belong to the interval. In seconds since the Unix epoch, fractions allowed. */
const dateInterval = record('quellar.model.internal.DateInterval', {
  endDate: required(number),
  startDate: required(number),
});
export type DateInterval = Decoded<typeof dateInterval>;

/** Both ends belong to the interval. In the unit that the host's own value has. */
const dateIntervalTime = record('quellar.model.internal.DateIntervalTime', {
  endTime: required(number),
  startTime: required(number),
});
export type DateIntervalTime = Decoded<typeof dateIntervalTime>;

/** One test of a display condition; `is` false turns its answer around. */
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
