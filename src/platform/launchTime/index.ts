import { launchTimes } from './launchTimes';

interface StartupPerformance extends Performance {
  rnStartupTiming?: { startTime?: number | null; initializeRuntimeStart?: number | null };
}

export const { getLaunchTime } = launchTimes(() => {
  const { rnStartupTiming } = performance as StartupPerformance;
  const start = rnStartupTiming?.startTime || rnStartupTiming?.initializeRuntimeStart;
  return start ? Date.now() - (performance.now() - start) : null;
});
