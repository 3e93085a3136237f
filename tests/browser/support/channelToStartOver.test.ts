import { channelToStartOver } from './channelToStartOver';

const WEEK_MINUTES = 7 * 1440;

test('at any minute, there is a channel with a programme that can be started over', () => {
  const mondayMs = Date.UTC(2026, 0, 5);
  for (let minute = 0; minute < WEEK_MINUTES; minute++) {
    expect(() => channelToStartOver(12, mondayMs + minute * 60_000)).not.toThrow();
  }
});
