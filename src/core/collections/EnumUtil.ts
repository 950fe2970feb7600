type NumericEnum = Readonly<Record<string, string | number>>;

/** Numeric enums also hold the name under each value; those entries are left out. */
function membersOf(members: NumericEnum): [name: string, value: number][] {
  return Object.entries(members).filter((entry): entry is [string, number] => typeof entry[1] === 'number');
}

const isIndex = (value: number): boolean => Number.isInteger(value) && value >= 0;

export class EnumUtil {
  /** The names by rising value, then those whose value is no index, as declared. */
  static enumToKeyStrList(members: NumericEnum): string[] {
    const all = membersOf(members);
    const indexed = all.filter(([, value]) => isIndex(value)).sort((a, b) => a[1] - b[1]);
    return [...indexed, ...all.filter(([, value]) => !isIndex(value))].map(([name]) => name);
  }

  /** The values as declared. */
  static enumToValueList(members: NumericEnum): number[] {
    return membersOf(members).map(([, value]) => value);
  }
}
