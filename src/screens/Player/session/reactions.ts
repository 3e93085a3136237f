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

/**
 * Runs each reaction in its turn where what it watches has changed since its last run, until all has settled. A reaction
 * sees what those before it have changed.
 */
export function createReactions(reactions: readonly Reaction[]) {
  const seen: (readonly unknown[] | undefined)[] = [];
  const endings: unknown[] = [];
  const end = (ending: unknown) => {
    if (typeof ending === 'function') ending();
  };

  function runOnce(): boolean {
    let hasReacted = false;
    reactions.forEach((reaction, index) => {
      const before = seen[index];
      const now = reaction.watch();
      if (before && now.every((value, place) => Object.is(value, before[place]))) return;
      hasReacted = true;
      seen[index] = now;
      end(endings[index]);
      endings[index] = reaction.react(before);
    });
    return hasReacted;
  }

  return {
    settle() {
      for (let round = 0; runOnce(); round++) {
        if (round === MOST_ROUNDS) throw new Error('The reactions of the player do not come to rest.');
      }
    },
    end() {
      endings.forEach(end);
      endings.length = 0;
    },
  };
}
