import { monotonicMs } from 'cclib/clock';
import { withTimeout } from './webRequest';

/**
 * This address returns an empty page from a server near the user, so the response time is that of the user's own
 * network.
 */
const PROBE_ADDRESS = 'https://cp.cloudflare.com/generate_204';

/** The signal level for a latency below each limit, best first. A slower network has level 1. */
const LEVELS: readonly [belowMs: number, level: number][] = [
  [50, 5],
  [100, 4],
  [200, 3],
  [400, 2],
];

async function latencyOfProbe(timeoutMs: number): Promise<number | null> {
  const startMs = monotonicMs();
  try {
    await withTimeout(timeoutMs, (signal) =>
      fetch(`${PROBE_ADDRESS}?t=${Date.now()}`, { mode: 'no-cors', cache: 'no-store', signal }),
    );
    return monotonicMs() - startMs;
  } catch {
    return null;
  }
}

/** Rates the network from 1 (worst) to 5, by the median latency of a public page. */
export async function calculateWifiSignal(sampleCount = 5, timeoutMs = 4000): Promise<number> {
  const samples: number[] = [];
  for (let probe = 0; probe < sampleCount; probe += 1) {
    const latency = await latencyOfProbe(timeoutMs);
    if (latency !== null) samples.push(latency);
  }
  samples.sort((a, b) => a - b);
  const median = samples[Math.floor(samples.length / 2)] ?? Number.POSITIVE_INFINITY;
  return LEVELS.find(([belowMs]) => median < belowMs)?.[1] ?? 1;
}
