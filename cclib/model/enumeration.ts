/** One constant of an enumeration: a single shared instance, so `===` compares constants. */
export interface EnumConstant<Name extends string = string, Owner extends string = string> {
  readonly name: Name;
  /** The position in the declared order, starting at 0. */
  readonly ordinal: number;
  toString(): string;
  /** Exists for the type checker only: it makes `UNKNOWN` of one enumeration differ from `UNKNOWN` of another. */
  readonly enumeration?: Owner;
}

export type Enumeration<Name extends string, Owner extends string> = {
  readonly [N in Name]: EnumConstant<N, Owner>;
} & {
  /** A new list of all constants in declared order. */
  values(): EnumConstant<Name, Owner>[];
  /** The constant of exactly this name; throws for any other text. */
  valueOf(name: string): EnumConstant<Name, Owner>;
};

/** The type of an enumeration's constants: `type Colour = ConstantOf<typeof Colour>`. */
export type ConstantOf<E extends { values(): unknown[] }> = ReturnType<E['values']>[number];

class Constant {
  constructor(
    readonly name: string,
    readonly ordinal: number,
  ) {}

  toString(): string {
    return this.name;
  }
}

/**
 * `enumeration('quellar.model.CcAdType', ['FORMAT', 'CONTENT'])` gives `CcAdType.FORMAT`, `CcAdType.values()` and
 * `CcAdType.valueOf('FORMAT')`. The qualified name appears in the message of a failed `valueOf`.
 */
export function enumeration<const Name extends string, const Owner extends string>(
  qualifiedName: Owner,
  names: readonly Name[],
): Enumeration<Name, Owner> {
  const constants = new Map<string, Constant>(names.map((name, ordinal) => [name, new Constant(name, ordinal)]));
  const operations = {
    values: () => [...constants.values()],
    valueOf: (name: string) => {
      const constant = constants.get(name);
      if (!constant) throw new RangeError(`No enum constant ${qualifiedName}.${name}`);
      return constant;
    },
  };
  return Object.freeze(Object.assign(operations, Object.fromEntries(constants))) as unknown as Enumeration<Name, Owner>;
}
