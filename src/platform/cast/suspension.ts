/** Delays commands to the receiver while the cast session is suspended, because Google's library would drop them. */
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
    /**
     * For a session that has ended: drops the delayed commands, so that they don't reach the receiver of the next
     * session.
     */
    abandon: () => release('drop'),
    whenResumed<Result>(command: () => Promise<Result>): Promise<Result> {
      if (!held) return command();
      return new Promise((resolve, reject) => {
        held?.push({ send: () => resolve(command()), drop: () => reject(new Error('The cast session has ended')) });
      });
    },
  };
}

export type Suspension = ReturnType<typeof suspension>;
