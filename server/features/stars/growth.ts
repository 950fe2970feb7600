/*
 * Moves stars between the bag and the places of the formation, raises their level and stars, and
 * turns them back into goods. A request names a star by its handle in the bag or by its place and
 * slot; both lead to the star object itself, which is then changed in place. The new state is
 * pushed in the form that fits where the star is. Checks come before payment and before any star
 * leaves the bag.
 */
import * as tables from '../../../sample/tables/stars';
import type { RewardEntry } from '../../../src/core/helpers/Util';
import { ItemType } from '../../../src/items/constants/itemKinds';
import type { RequestBody } from '../../game/feature';
import type { Player } from '../../game/Player';
import { findInBag, type Held, kindOf, putBack, takeOut, tellPiece } from '../../goods/bag';
import { exchange, item, pay } from '../../goods/trade';
import { army } from '../generals/army';
import { tellStrength } from '../strength';
import { growthOf, ownStars, slots } from './own';

export const rowOf = ({ id }: Held) => tables.NewStarAttrsConfig[id]?.[0];
/**
 * The level is the index of the row, so a new star of level 0 uses the first. Unknown stars or
 * levels give undefined, which callers treat as no price or no return.
 */
const levelRow = (star: Held) => tables.NewStarLvupConfig[rowOf(star)?.type ?? 0]?.[star.level ?? 0];

function starInBag(player: Player, handle: number): Held {
  const star = findInBag(player, handle);
  if (!star || kindOf(star.id) !== ItemType.STAR) player.refuse('将星不存在');
  return star;
}

/** Each of them once. */
export function starsInBag(player: Player, handles: readonly number[] = []): Held[] {
  // A handle given twice would otherwise count as two stars, both as material and for the returns.
  if (new Set(handles).size < handles.length) player.refuse('将星重复');
  return handles.map((handle) => starInBag(player, handle));
}

/** How many others its own stars have used up. */
function usedBy(star: Held): number {
  // Adds up the rows below the present star level: with counts 1, 1 and 2, a star of starLv 3 has
  // used up 4.
  const rows = tables.NewStarStrengthenConfig[star.id];
  return Array.from({ length: growthOf(star).starLv }, (_, at) => rows?.[at]?.cost?.[0]?.count ?? 0).reduce(
    (sum, count) => sum + count,
    0,
  );
}

/** Times a list, without the entries that come to nothing. */
const many = (goods: readonly RewardEntry[] = [], times: number): RewardEntry[] =>
  times ? goods.map((one) => ({ ...one, count: one.count * times })) : [];

/** What its levels have cost, when something uses it up; the stars that it used up itself come back. */
function spentOn(star: Held): RewardEntry[] {
  const spent = tables.NewStarLvupConfig[rowOf(star)?.type ?? 0];
  // The first row is what a plain star yields, so the difference is what the levels added: 50 now
  // and 10 at level 0 return 40. The star itself is the material and returns nothing.
  const [now, first] = [levelRow(star)?.decompose1?.[0], spent?.[0]?.decompose1?.[0]];
  const dust = (now?.count ?? 0) - (first?.count ?? 0);
  return [...(now && dust ? [{ ...now, count: dust }] : []), ...many([item(star.id)], usedBy(star))];
}

/** Uses stars of the bag up for something else. */
export function useUp(player: Player, stars: readonly Held[]): void {
  exchange(player, [], stars.flatMap(spentOn));
  for (const { handle } of stars) takeOut(player, handle);
}

/**
 * Unlike useUp, this also pays for the stars themselves. A star worth 50 at its level that has
 * used up two others worth 10 each returns 70. The returns are worked out before the stars are
 * taken out.
 */
export function decompose(player: Player, handles?: readonly number[]): void {
  const stars = starsInBag(player, handles);
  if (!stars.length) player.refuse('请选择将星');
  const returns = stars.flatMap((star) => {
    const plain = tables.NewStarLvupConfig[rowOf(star)?.type ?? 0]?.[0]?.decompose1;
    return [...(levelRow(star)?.decompose1 ?? []), ...many(plain, usedBy(star))];
  });
  exchange(player, [], returns);
  for (const { handle } of stars) takeOut(player, handle);
}

// Places of the formation

const placeOf = (player: Player, index: number) => ownStars(player).places[index - 1] ?? player.refuse('阵位不存在');

/**
 * Place numbers run through the battle line first and then the assistants. A place without a
 * general has 0 stars.
 */
function starsOfGeneral(player: Player, index: number): number {
  const { line, assistants, owned } = army(player);
  const dbid = [...line, ...assistants][index - 1];
  return owned.find((general) => general.dbid === dbid)?.star ?? 0;
}

/**
 * An empty slot is sent as a star with id 0, which is how the client learns that one was taken
 * off.
 */
export const recordOf = (star: Held | null, index: number, pos: number) => ({
  chiefstar: star?.id ?? 0,
  level: star?.level ?? 0,
  starlv: star?.otherdatas?.starlv ?? 0,
  index,
  pos,
});

function tellSlot(player: Player, index: number, pos: number): void {
  const star = placeOf(player, index).stars[pos - 1] ?? null;
  player.push('sc_chiefstar_equip_update', { info: recordOf(star, index, pos) });
  tellStrength(player);
}

/** Puts on a star of the bag, or takes off what is there. */
export function wear(player: Player, { index = 0, pos = 0, stardbid = 0 }: RequestBody<'cs_chiefstar_equip'> & object) {
  const { stars } = placeOf(player, index);
  // Guards the writes below: a fraction or a number out of range would otherwise create an entry
  // outside the slots.
  if (!Number.isInteger(pos) || pos < 1 || pos > slots) player.refuse('星位不存在');
  const before = stars[pos - 1];
  if (stardbid) {
    const star = starInBag(player, stardbid);
    const type = rowOf(star)?.sort;
    if (starsOfGeneral(player, index) < tables.NewStarBaseConfig.NeedStars[pos - 1]!) player.refuse('武将星级不足');
    // The star about to be replaced is left out of the comparison, so a star can be exchanged for
    // another of its sort in the same slot.
    if (stars.some((other) => other && other !== before && rowOf(other)?.sort === type)) {
      player.refuse('已佩戴同类将星');
    }
    stars[pos - 1] = takeOut(player, stardbid);
  } else if (before) stars[pos - 1] = null;
  else player.refuse('没有佩戴将星');
  // Runs for exchange and removal alike. The slot has been overwritten by now, so the former star
  // is not in both places.
  if (before) putBack(player, before);
  tellSlot(player, index, pos);
  return { ret: true };
}

/** A star that is worn goes by its place and slot, one of the bag by its handle. */
interface Where {
  stardbid?: number;
  index?: number;
  pos?: number;
}

/**
 * A handle other than 0 wins over place and slot.
 */
const findStar = (player: Player, { stardbid = 0, index = 0, pos = 0 }: Where): Held =>
  stardbid ? starInBag(player, stardbid) : (placeOf(player, index).stars[pos - 1] ?? player.refuse('将星不存在'));

/**
 * Must get the same address as findStar. A worn star also has the player's strength told, since it
 * adds to it.
 */
function tellStar(player: Player, star: Held, { stardbid, index = 0, pos = 0 }: Where): void {
  if (stardbid) tellPiece(player, star);
  else tellSlot(player, index, pos);
}

export function raiseLevel(player: Player, where: Where) {
  const star = findStar(player, where);
  // The price stands in the row of the present level; a row without one is the highest level.
  const { promotestar } = levelRow(star) ?? {};
  if (!promotestar) player.refuse('已达到最高等级');
  pay(player, promotestar);
  star.level = (star.level ?? 0) + 1;
  tellStar(player, star, where);
  return { ret: true, level: star.level };
}

/** Uses up other stars of the same kind. */
export function gainStar(player: Player, where: Where & { handlelist?: readonly number[] }) {
  const star = findStar(player, where);
  const { starLv } = growthOf(star);
  const needed = tables.NewStarStrengthenConfig[star.id]?.[starLv]?.cost?.[0]?.count;
  if (!needed) player.refuse('已达到最高星级');
  const others = starsInBag(player, where.handlelist);
  // The number must match exactly, so no star is used up in vain. A star in the bag cannot be its
  // own material.
  const isRight = others.length === needed && others.every((other) => other !== star && other.id === star.id);
  if (!isRight) player.refuse('材料添加不足!');
  useUp(player, others);
  // Copies the other data along, so that just starlv changes.
  star.otherdatas = { ...star.otherdatas, starlv: starLv + 1 };
  tellStar(player, star, where);
  return { ret: true, starlv: starLv + 1 };
}
