/** Holds back what is meant for a receiver while the session with it is suspended: the phone's sender would drop it. */
export function suspension() {
  let held: { send(): void; drop(): void }[] | undefined;

  function release(outcome: 'send' | 'drop') {
    const commands = held ?? [];
    held = undefined;
    for (const command of commands) command[outcome]();
  }

  return {
    isOn: () => !!held,
    begin() {
      held ??= [];
    },
    resume: () => release('send'),
    /** The session has ended, and what waited must not reach the next one's receiver. */
    abandon: () => release('drop'),
    whenResumed<Answer>(command: () => Promise<Answer>): Promise<Answer> {
      if (!held) return command();
      return new Promise((resolve, reject) => {
        held?.push({ send: () => resolve(command()), drop: () => reject(new Error('The cast session has ended')) });
      });
    },
  };
}

export type Suspension = ReturnType<typeof suspension>;
