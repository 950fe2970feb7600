import * as tables from '../../../sample/tables/gems';
import type { Attribute } from '../../../src/core/attr/AttributeData';
import { partsOfPower, strengthOfGem } from '../../../src/general_growth/gem/gemStrength';
import { type Player, slice } from '../../game/Player';
import type { Actor } from '../../game/World';
import { type Held, putBack } from '../../goods/bag';

const { baoshiBaseConfig } = tables;

/** By general: what he wears in his slots, the first of which has the place 0. */
const worn = slice('generalGems', (): Record<number, (Held | null)[]> => ({}));

export const generalsWithGems = (player: Player): number[] => Object.keys(worn(player)).map(Number);

export const gemsOf = (owner: { readonly actor: Actor }, dbid: number): readonly (Held | null)[] =>
  worn(owner)[dbid] ?? [];

export const openSlots = (star: number): number =>
  (baoshiBaseConfig.NeedStars ?? []).filter((needed) => star >= needed).length;

export const recordOf = (player: Player, dbid: number, slots: readonly number[]) => ({
  dbid,
  gems: slots.map((slot) => {
    const gem = gemsOf(player, dbid)[slot];
    return { pos: slot + 1, id: gem?.id ?? 0, data: gem?.attrs ?? {} };
  }),
});

export const tellSlots = (player: Player, dbid: number, ...slots: readonly number[]): void =>
  player.push('sc_herogem_update', { hero: recordOf(player, dbid, slots) });

/** Puts a gem into a slot, or empties it. What was there lies in the bag again. */
export function fillSlot(player: Player, dbid: number, slot: number, gem: Held | null): void {
  const all = worn(player);
  const slots = (all[dbid] ??= (baoshiBaseConfig.NeedStars ?? []).map(() => null));
  const before = slots[slot];
  slots[slot] = gem;
  if (before) putBack(player, before);
  tellSlots(player, dbid, slot);
}

/** A general has only so many slots left, or none when he goes. */
export function returnGems(player: Player, dbid: number, left = 0): void {
  gemsOf(player, dbid).forEach((gem, slot) => {
    if (gem && slot >= left) fillSlot(player, dbid, slot, null);
  });
  if (!left) delete worn(player)[dbid];
}

export const attributesOfGems = (actor: Actor, dbid: number): Attribute[] =>
  gemsOf({ actor }, dbid).flatMap((gem) =>
    gem ? partsOfPower(strengthOfGem(tables, gem.id, gem.attrs ?? {})).flat() : [],
  );
