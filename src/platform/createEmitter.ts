export function createEmitter<Value>() {
  const all = new Set<(value: Value) => void>();
  return {
    subscribe(listener: (value: Value) => void) {
      all.add(listener);
      return () => {
        all.delete(listener);
      };
    },
    emit(value: Value) {
      for (const listener of [...all]) listener(value);
    },
  };
}
