/**
 * Something that follows from a change. A function that `react` returns ends what it has begun, before the next run or at
 * the end.
 */
export interface Reaction {
  watch(): readonly unknown[];
  react(before: readonly unknown[] | undefined): unknown;
}

export const when = (watch: Reaction['watch'], react: Reaction['react']): Reaction => ({ watch, react });

/** A reaction that keeps bringing itself about is a mistake in the player; it must not hold up the whole client. */
const MOST_ROUNDS = 50;

const isSame = (now: readonly unknown[], before: readonly unknown[]) =>
  now.every((value, place) => Object.is(value, before[place]));

/**
 * Runs each reaction in its turn where what it watches has changed since its last run, until all has settled. A reaction
 * sees what those before it have changed. One that fails is told of and leaves the others alone: it runs again with the
 * next change of what it watches, not before.
 */
export function createReactions(reactions: readonly Reaction[], onFailure: (error: unknown) => void) {
  const seen: (readonly unknown[] | undefined)[] = [];
  const endings: unknown[] = [];
  /** What can't be watched fails at every change, and is told of once. */
  const told = new Set<string>();
  const attempt = <Result>(step: () => Result): Result | undefined => {
    try {
      return step();
    } catch (error) {
      if (!told.has(String(error))) onFailure(error);
      told.add(String(error));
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
        if (round < MOST_ROUNDS) continue;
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
