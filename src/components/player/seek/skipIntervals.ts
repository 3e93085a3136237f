import type { PlayerSkipSettings } from 'src/environments/types';

const DEFAULT_SECONDS = 10;

export const skipIntervals = ({ skip_back_interval, skip_forward_interval }: PlayerSkipSettings) => ({
  skip_back_interval: skip_back_interval ?? DEFAULT_SECONDS,
  skip_forward_interval: skip_forward_interval ?? DEFAULT_SECONDS,
});
