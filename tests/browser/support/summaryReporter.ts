import { mkdirSync, writeFileSync } from 'node:fs';
import { relative } from 'node:path';
import type { FullConfig, Reporter, Suite, TestCase } from '@playwright/test/reporter';

const nameOf = ({ location, title }: TestCase) => `${relative('', location.file)}:${location.line} ${title}`;

/** Ends the run's output with one line of figures, and lists the journeys that needed a second try for `./check`. */
export default class SummaryReporter implements Reporter {
  private journeys: TestCase[] = [];

  onBegin(_config: FullConfig, suite: Suite) {
    this.journeys = suite.allTests();
  }

  onEnd() {
    const withOutcome = (outcome: ReturnType<TestCase['outcome']>) =>
      this.journeys.filter((journey) => journey.outcome() === outcome);
    const flaky = withOutcome('flaky');
    mkdirSync('test-results', { recursive: true });
    writeFileSync('test-results/second-try.txt', flaky.map((journey) => `${nameOf(journey)}\n`).join(''));
    console.log(
      `\n${withOutcome('expected').length + flaky.length} passed, ${withOutcome('unexpected').length} failed`,
    );
  }
}
