/**
 * Activities bring their rows as JSON from outside. A reader takes what a value may be, and an empty one in the place
 * of anything else, so that whoever uses the rows need not doubt them. It is told to which activity they belong.
 *
 *     export const targetRow = record({ id: number, condition: maybe(record({ value: number })), reward: rewards });
 *     export type TargetRow = Read<typeof targetRow>;
 */
export type Reader<T> = (value: unknown, activity?: number) => T;
export type Read<R> = R extends Reader<infer T> ? T : never;

// biome-ignore lint/suspicious/noExplicitAny: members are read as whatever they are
type Shape = Readonly<Record<string, Reader<any>>>;

const membersOf = (value: unknown): Record<string, unknown> =>
  typeof value === 'object' && value !== null ? (value as Record<string, unknown>) : {};

export const number: Reader<number> = (value) =>
  (typeof value === 'number' || typeof value === 'string') && Number.isFinite(Number(value)) ? Number(value) : 0;
export const text: Reader<string> = (value) =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : '';
export const flag: Reader<boolean> = (value) => Boolean(value);
/** The activity to which the row belongs, whatever the row says. */
export const activityId: Reader<number> = (_value, activity = 0) => activity;

/** Undefined for a missing value, instead of an empty one. */
export const maybe =
  <T>(read: Reader<T>): Reader<T | undefined> =>
  (value, activity) =>
    value === undefined || value === null ? undefined : read(value, activity);

/** Tables come as lists or with their rows by key. */
export const list =
  <T>(read: Reader<T>): Reader<readonly T[]> =>
  (value, activity) =>
    Object.values(membersOf(value)).map((one) => read(one, activity));

export const pair =
  <A, B>(first: Reader<A>, second: Reader<B>): Reader<readonly [A, B]> =>
  (value, activity) => {
    const { 0: one, 1: other } = membersOf(value);
    return [first(one, activity), second(other, activity)];
  };

export function record<S extends Shape>(shape: S): Reader<{ readonly [Name in keyof S]: Read<S[Name]> }> {
  const members = Object.entries(shape);
  return (value, activity) => {
    const given = membersOf(value);
    const memberOf = (name: string) => (Object.hasOwn(given, name) ? given[name] : undefined);
    const read = members.map(([name, reader]) => [name, reader(memberOf(name), activity)]);
    return Object.fromEntries(read);
  };
}

export const reward = record({ type: number, id: number, count: number });
export const rewards = list(reward);
