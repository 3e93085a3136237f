/**
 * Runs `react` whenever a value that `watch` returns has changed. If `react` returns a function, that function cleans
 * up: it is called before the next run, and when the player closes.
 */
export interface Reaction {
  watch(): readonly unknown[];
  react(before: readonly unknown[] | undefined): unknown;
}

export const reaction = (watch: Reaction['watch'], react: Reaction['react']): Reaction => ({ watch, react });

/**
 * Reactions that keep triggering each other are a mistake in the player's code. After this many rounds the loop ends,
 * because it would freeze the whole client.
 */
const MAX_ROUNDS = 50;

const isSame = (now: readonly unknown[], before: readonly unknown[]) =>
  now.every((value, index) => Object.is(value, before[index]));

/**
 * Runs the reactions in their order. Each one runs if its watched values have changed since its last run, and sees what
 * the reactions before it have changed. This repeats until nothing changes any more. If a reaction throws, the error is
 * reported and the others still run. The failed one only runs again after the next change of its watched values.
 */
export function createReactions(reactions: readonly Reaction[], onFailure: (error: unknown) => void) {
  const seen: (readonly unknown[] | undefined)[] = [];
  const endings: unknown[] = [];
  /**
   * The errors that have been reported already. A `watch` function that fails throws the same error after every change,
   * but the error is reported only once.
   */
  const reportedErrors = new Set<string>();
  const attempt = <Result>(step: () => Result): Result | undefined => {
    try {
      return step();
    } catch (error) {
      if (!reportedErrors.has(String(error))) onFailure(error);
      reportedErrors.add(String(error));
      return undefined;
    }
  };
  const end = (ending: unknown) => {
    if (typeof ending === 'function') attempt(() => ending());
  };

  function runOnce(): boolean {
    let hasReacted = false;
    reactions.forEach((reaction, index) => {
      const before = seen[index];
      const now = attempt(reaction.watch);
      if (!now || (before && isSame(now, before))) return;
      hasReacted = true;
      seen[index] = now;
      end(endings[index]);
      endings[index] = attempt(() => reaction.react(before));
    });
    return hasReacted;
  }

  return {
    settle() {
      for (let round = 0; runOnce(); round++) {
        if (round < MAX_ROUNDS) continue;
        onFailure(new Error('The reactions of the player do not come to rest.'));
        return;
      }
    },
    end() {
      endings.forEach(end);
      endings.length = 0;
    },
  };
}
