/**
 * The notation of every record that client and server exchange. One definition gives the TypeScript type, the encoder
 * and the decoder. A feature adds its records in its own `schema.ts`:
 *
 *     import { define, int, list, type Defined, text } from '../net/schema';
 *
 *     const records = define({
 *       cs_mail_send_request: { title: text(0), rewards: list('reward_data', 1) },
 *       cs_mail_send_response: { result: int(0) },
 *       sc_mail_new_request: { mail: one('mail_info', 0) },
 *       mail_info: { id: int(0), title: text(1), read: bool(2) },
 *     });
 *     declare module '../net/schema' {
 *       interface Sproto extends Defined<typeof records> {}
 *     }
 *
 * The name binds a record to its message: `_request` is the body of a request or push, `_response` that of a reply; any
 * other name is a type used inside records. A message without a record carries nothing: its type is `undefined`. Types
 * are named in one way: `Sproto['mail_info']`, and so `Sproto['sc_mail_new_request']`. Every member is optional: a
 * decoded record holds exactly the members that arrived, so an absent number differs from 0. An empty list is not sent
 * at all: where a message tells a whole list, read it as `({ mails = [] })`, or the old entries stay for ever.
 *
 * A request that costs, gives or changes something is an `action`; all others are questions, which any tap may send.
 * Open pages ask theirs again every minute, except for a `drawing`.
 *
 * `src/app/schema.ts` finds these files by their names.
 */

/** Every record type by its name. Filled by the `declare module` of each schema file. */
// biome-ignore lint/suspicious/noEmptyInterface: schema files add the members
export interface Sproto {}

export type Kind = 'int' | 'bool' | 'text' | 'ints' | 'bools' | 'texts' | 'one' | 'list' | 'dict';

/** A member: its tag on the wire, its kind, and the record type's name where the kind holds records. */
export interface Field<K extends Kind = Kind, Name extends string = string> {
  readonly tag: number;
  readonly kind: K;
  readonly type?: Name;
  /** The member by which a dictionary finds its records. */
  readonly key?: string;
}

export type Layout = Readonly<Record<string, Field>>;

/** Whole numbers below 2^53, signed. */
export const int = (tag: number): Field<'int'> => ({ tag, kind: 'int' });
export const bool = (tag: number): Field<'bool'> => ({ tag, kind: 'bool' });
export const text = (tag: number): Field<'text'> => ({ tag, kind: 'text' });
export const ints = (tag: number): Field<'ints'> => ({ tag, kind: 'ints' });
export const bools = (tag: number): Field<'bools'> => ({ tag, kind: 'bools' });
export const texts = (tag: number): Field<'texts'> => ({ tag, kind: 'texts' });
/** One record of the named type. */
export const one = <Name extends string>(type: Name, tag: number): Field<'one', Name> => ({ tag, kind: 'one', type });
/** An array of records of the named type. An empty array travels like an absent one. */
export const list = <Name extends string>(type: Name, tag: number): Field<'list', Name> => ({
  tag,
  kind: 'list',
  type,
});
/** Records of the named type by one of their members. Travels like a list; of two with the same key the later stays. */
export const dict = <Name extends string>(type: Name, key: string, tag: number): Field<'dict', Name> => ({
  tag,
  kind: 'dict',
  type,
  key,
});

type Named<Name> = Name extends keyof Sproto ? Sproto[Name] : never;

type Value<F> =
  F extends Field<infer K, infer Name>
    ? { int: number; bool: boolean; text: string; ints: number[]; bools: boolean[]; texts: string[] } & {
        one: Named<Name>;
        list: Named<Name>[];
        dict: Map<unknown, Named<Name>>;
      } extends infer Values
      ? Values[K & keyof Values]
      : never
    : never;

/** The TypeScript types of a table of layouts. */
export type Defined<Layouts> = {
  [Name in keyof Layouts]: { -readonly [Member in keyof Layouts[Name]]?: Value<Layouts[Name][Member]> };
};

/** What a player does one at a time. The members say what he does it with. */
interface ActionKind {
  readonly id: number;
  readonly members: readonly string[];
  /** Tells the actions from the questions where both share a message. */
  readonly isAction?: (record: object | null | undefined) => boolean;
}

const kinds = new WeakMap<Layout, ActionKind>();
let kindCount = 0;

/** Makes the marked requests one kind, such as those that undo each other: after one, the others have to wait, too. */
export function together<Member extends string>(...members: Member[]) {
  const kind: ActionKind = { id: ++kindCount, members };
  return <const Fields extends Layout & Record<Member, Field>>(layout: Fields): Fields => {
    const own = { ...layout };
    kinds.set(own, kind);
    return own;
  };
}

/**
 * The body of a request that costs, gives or changes something. The second tap of a double one does not send it again
 * (`net/OneAtATime`), whatever it holds: another amount, the opposite, or what has moved to where the first one was. It
 * does go out for something else that the player himself has picked: name the members that tell it.
 */
export const action = <const Fields extends Layout>(layout: Fields, ...members: (keyof Fields & string)[]): Fields =>
  together<string>(...members)(layout as Fields & Record<string, Field>);

/** The same where a member has this value; otherwise it is the body of a question. */
export function actionIf<const Fields extends Layout>(member: keyof Fields & string, value: number, layout: Fields) {
  const own = action(layout);
  const isAction = (record: object | null | undefined) => record?.[member as keyof typeof record] === value;
  kinds.set(own, { ...kinds.get(own)!, isAction });
  return own;
}

const drawings = new WeakSet<Layout>();

/** The body of a question that brings others each time, such as opponents: the player alone asks for them anew. */
export function drawing<const Fields extends Layout>(layout: Fields): Fields {
  const own = { ...layout };
  drawings.add(own);
  return own;
}

/** Whether a request may be sent again by itself. */
export function isRepeatable(message: string, record?: object | null): boolean {
  const layout = layouts.get(`${message}_request`);
  return !kindOf(message, record) && !(layout && drawings.has(layout));
}

/** The kind of a request, of which a player does one at a time. Undefined for questions. */
export function kindOf(message: string, record?: object | null): string | undefined {
  const layout = layouts.get(`${message}_request`);
  const kind = layout && kinds.get(layout);
  if (!kind || kind.isAction?.(record) === false) return undefined;
  return JSON.stringify([kind.id, ...kind.members.map((member) => record?.[member as keyof typeof record])]);
}

const layouts = new Map<string, Layout>();

/** Makes records known to the codec. Each name may be defined once. */
export function define<const Layouts extends Record<string, Layout>>(records: Layouts): Layouts {
  for (const name in records) {
    if (layouts.has(name)) throw new Error(`Record ${name} is defined twice.`);
    layouts.set(name, records[name]);
  }
  return records;
}

export function layoutOf(name: string): Layout | undefined {
  return layouts.get(name);
}

export function recordNames(): string[] {
  return [...layouts.keys()];
}
