import type { Field, Kind, Layout } from '../schema';
import type { RecordCodec } from './RecordCodec';

export interface Member {
  readonly name: string;
  readonly tag: number;
  readonly kind: Kind;
  /** Empty ones are not written. */
  readonly isArray: boolean;
  /** The codec of the records that the member holds. */
  readonly type?: RecordCodec;
  readonly key?: string;
}

/** A layout prepared for the codec. */
export interface Plan {
  /** In ascending order of their tags. */
  readonly members: readonly Member[];
  readonly byTag: ReadonlyMap<number, Member>;
  /** The most header fields that one encoding can need: one for each member and one for each gap between tags. */
  readonly slots: number;
}

const arrays = new Set<Kind>(['ints', 'bools', 'texts', 'list']);

export function makePlan(name: string, layout: Layout, typeOf: (name: string) => RecordCodec): Plan {
  const members = Object.entries(layout)
    .map(([member, field]) => makeMember(member, field, typeOf))
    .sort((a, b) => a.tag - b.tag);
  const byTag = new Map(members.map((member) => [member.tag, member]));
  let slots = 0;
  let expected = 0;
  for (const { tag } of members) {
    slots += tag > expected ? 2 : 1;
    expected = tag + 1;
  }
  if (byTag.size < members.length) throw new Error(`Record ${name} uses a tag twice.`);
  if (expected > 32768) throw new Error(`Record ${name}: tag is too big.`);
  return { members, byTag, slots };
}

function makeMember(name: string, field: Field, typeOf: (name: string) => RecordCodec): Member {
  const { tag, kind, key } = field;
  const type = field.type === undefined ? undefined : typeOf(field.type);
  return { name, tag, kind, isArray: arrays.has(kind), type, key };
}
