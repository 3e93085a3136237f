import { channelToStartOver } from './channelToStartOver';

const WEEK_MINUTES = 7 * 1440;

test('at every minute a channel is long enough on air to start over', () => {
  const mondayMs = Date.UTC(2026, 0, 5);
  for (let minute = 0; minute < WEEK_MINUTES; minute++) {
    expect(() => channelToStartOver(12, mondayMs + minute * 60_000)).not.toThrow();
  }
});
