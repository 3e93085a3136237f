/*
 * Checks how a condition from a document becomes a decision to show or hide an entry, and how each
 * kind of test compares its value with the host's. Conditions are read from JSON through
 * `readConfig`, so the tests cover the path from the document to the result. A recording subclass
 * of the resolver plays the host; it also captures the components, which are then tested directly.
 */
import { readConfig } from 'cclib/serialization/readConfig';
import type { Component } from './components';
import { DisplayCondition } from './displayCondition';
import { DisplayConditionResolver } from './displayConditionResolver';

const { Context } = DisplayCondition;
const Types = DisplayCondition.Component;

const conditionOf = (condition: object) =>
  readConfig(JSON.stringify({ displayConditions: { a: condition } }), 'strict').displayConditions.get('a')!;

/** A resolver that uses the function `passes` and records its calls. */
class RecordingResolver extends DisplayConditionResolver {
  readonly tested: Component[] = [];
  /**
   * By default each test passes, so `isDisplayable` goes through the whole condition and `tested`
   * ends up complete.
   */
  constructor(private readonly passes: (component: Component) => boolean = () => true) {
    super();
  }
  override resolve(component: Component): boolean {
    this.tested.push(component);
    return this.passes(component);
  }
}

/**
 * A condition with a single key yields a single component, which the resolver records first. The
 * value must not be null, because the test would then be skipped and the result would be undefined
 * despite the cast.
 */
function componentFor<Type extends Component>(key: string, value: unknown, is: boolean): Type {
  const resolver = new RecordingResolver();
  resolver.isDisplayable(conditionOf({ [key]: { value, is } }), Context.PAGE);
  return resolver.tested[0] as Type;
}

describe('a display condition', () => {
  it.each([
    ['is absent', null],
    ['is empty', conditionOf({})],
    ['has no value to test', conditionOf({ countries: { is: false }, guestMode: { is: false, value: null } })],
  ])('shows the entry without calling the host when it %s', (_, condition) => {
    // This host rejects whatever it is asked, so a result of true proves that it wasn't asked.
    const resolver = new RecordingResolver(() => false);
    expect(resolver.isDisplayable(condition, Context.ITEMS)).toBe(true);
    expect(resolver.tested).toEqual([]);
  });

  it('runs its tests in a fixed order, and stops at the first that fails', () => {
    // The keys are deliberately not in evaluation order: `countries` comes before `ageRating` here
    // but after it in the expected list. The empty list checks that such a test still runs.
    const condition = conditionOf({ countries: { value: [] }, ageRating: { value: 1 }, coldStart: { value: true } });
    const all = new RecordingResolver();
    expect(all.isDisplayable(condition, Context.PAGE)).toBe(true);
    expect(all.tested.map((component) => component.constructor)).toEqual([
      Types.AgeRating,
      Types.Countries,
      Types.ColdStart,
    ]);

    // `AgeRating` is evaluated first, so its failure must leave exactly one recorded call.
    const failing = new RecordingResolver((component) => !(component instanceof Types.AgeRating));
    expect(failing.isDisplayable(condition, Context.PAGE)).toBe(false);
    expect(failing.tested).toHaveLength(1);
  });

  // Intervals include both ends. Dates are in seconds but the host passes milliseconds: '2000'
  // becomes 2 and passes, '2001' becomes 2.001 and fails. Texts such as 'soon' and '' become NaN,
  // which fails both comparisons.
  it.each<[key: string, value: unknown, passing: unknown[], failing: unknown[]]>([
    ['ageRating', 12, [12, 18], [11]],
    ['numberOfAppStartups', 3, [3, 4], [2]],
    ['countries', ['NO', 'se'], ['SE'], ['DK']],
    ['countries', [], [], ['SE']],
    ['languages', ['sv'], ['SV'], ['']],
    ['weekDays', ['monday'], ['Monday'], ['sunday']],
    ['subscriptionStatus', 'active', [['trial', 'ACTIVE']], [[]]],
    ['segments', ['vip'], [['Vip', 'other']], [[], ['other']]],
    ['dataProtectionRegulation', ['gdpr'], [['GDPR']], [[]]],
    ['happinessScore', 'high', ['HIGH'], ['low']],
    ['persona', 'kid', ['Kid'], ['adult']],
    ['guestMode', false, [false], [true]],
    ['coldStart', true, [true], [false]],
    ['dateInterval', [{ startDate: 1, endDate: 2 }], ['1000', '2000'], ['999', '2001', 'soon', '']],
    ['timeInterval', [{ startTime: 0, endTime: 1000 }], ['0', '1000'], ['1001', 'noon', ' ']],
  ])(
    'tests %s %j against the value of the host, and the other way round when negated',
    (key, value, passing, failing) => {
      const test = componentFor<Component & { resolve(host: unknown): boolean }>(key, value, true);
      const negated = componentFor<typeof test>(key, value, false);
      for (const host of passing) {
        // The host value is part of the compared array so that a failed assertion shows which
        // value caused it.
        expect([host, test.resolve(host), negated.resolve(host)]).toEqual([host, true, false]);
      }
      // Negation also turns unreadable host values into a pass: 'noon' fails the plain time test
      // and passes the negated one.
      for (const host of failing)
        expect([host, test.resolve(host), negated.resolve(host)]).toEqual([host, false, true]);
    },
  );

  it('tests a single subscription status too', () => {
    const component = componentFor('subscriptionStatus', 'active', true);
    expect(component instanceof Types.SubscriptionStatus && component.resolveString('ACTIVE')).toBe(true);
  });
});
