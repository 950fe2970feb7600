/*
 * Answers the requests that put equipment on a place, make it grow and turn it back into
 * materials. Growth has one path: raise finds the worn piece, asks a Way for the price, takes it,
 * lets the Way change the attributes, and reports the slot and the new strength. Pieces carry
 * their growth with them between bag and slot. player.refuse does not return, so a refusal ends
 * the request at that point.
 */
import * as tables from '../../../sample/tables/generalEquipment';
import { ItemConfig } from '../../../sample/tables/items';
import { rowsOf } from '../../../src/config/tables';
import type { RewardEntry } from '../../../src/core/helpers/Util';
import { MoneyConst } from '../../../src/core/money/MoneyConst';
import * as steps from '../../../src/general_gear/equipment/pieceSteps';
import type { WornPiece } from '../../../src/general_gear/equipment/placeStrength';
import { rebirthReturns } from '../../../src/general_gear/equipment/rebirth';
import { ItemType } from '../../../src/items/constants/itemKinds';
import type { Feature } from '../../game/feature';
import type { Player } from '../../game/Player';
import { bornWith, findInBag, type Held, kindOf, putBack, takeOut } from '../../goods/bag';
import { anyOf } from '../../goods/luck';
import { exchange, pay } from '../../goods/trade';
import { tellStrength } from '../strength';
import { pieceRecord, placeOf } from './own';

const camps = [1, 2, 3, 4];

/** From this quality on pieces belong to a camp. */
const withCamp = 4;

/** Refining counts from the first level on. */
bornWith(ItemType.HERO_EQUIP, (id) => {
  // Quality 4 gets one of the camps 1 to 4, quality 3 gets none. An id without a configuration
  // counts as quality 0.
  const camp = (ItemConfig[id]?.quality ?? 0) < withCamp ? {} : { zhenying: anyOf(camps) };
  return { attrs: { refine: 1, ...camp } };
});

/**
 * Fields left out count as 0, the first place and the first slot.
 */
interface Where {
  id?: number;
  equipPos?: number;
}

/**
 * Without a configured slot it is -1, which matches no position.
 */
const slotOf = ({ id }: Held): number => ItemConfig[id]?.subType ?? -1;

function pieceInBag(player: Player, handle: number): Held {
  const piece = findInBag(player, handle);
  if (!piece || kindOf(piece.id) !== ItemType.HERO_EQUIP) player.refuse('装备不存在');
  return piece;
}

function tellSlot(player: Player, { id = 0, equipPos = 0 }: Where): void {
  player.push('sc_station_equip_update', { id, equipPos, equip: pieceRecord(placeOf(player, id).equipment[equipPos]) });
  tellStrength(player);
}

/** Puts a piece of the bag on, or takes off what is there. */
function wear(player: Player, { itemHandle = 0, ...where }: Where & { itemHandle?: number }): void {
  const { id = 0, equipPos = 0 } = where;
  const { equipment } = placeOf(player, id);
  const before = equipment[equipPos];
  // An empty slot holds null, so undefined means that there is no such slot.
  if (before === undefined) player.refuse('装备位不存在');
  if (itemHandle) {
    // Checked while the piece is still in the bag, so a refusal leaves bag and slot as they were.
    if (slotOf(pieceInBag(player, itemHandle)) !== equipPos) player.refuse('装备与部位不符');
    equipment[equipPos] = takeOut(player, itemHandle);
  } else if (before) equipment[equipPos] = null;
  else player.refuse('没有佩戴装备');
  if (before) putBack(player, before);
  tellSlot(player, where);
}

type Growth = NonNullable<Held['attrs']>;

/** A way in which a worn piece grows: what a step costs, nothing after the last one, and what it does. */
interface Way {
  cost(piece: WornPiece, slot: number): readonly RewardEntry[] | undefined;
  grow(growth: Growth, piece: Held): void;
}

function raise(player: Player, where: Where, { cost, grow }: Way): void {
  const { id = 0, equipPos = 0 } = where;
  const piece = placeOf(player, id).equipment[equipPos] ?? player.refuse('请先佩戴装备');
  // The cost is worked out first: a piece at its end is refused before anything is taken.
  pay(player, cost(pieceRecord(piece), equipPos) ?? player.refuse('该装备无法继续提升'));
  // Missing attributes are attached to the piece, or the growth would be lost with a loose object.
  grow((piece.attrs ??= {}), piece);
  tellSlot(player, where);
}

const strengthening: Way = {
  cost: (piece, slot) => steps.strengthenCost(tables, piece, slot),
  grow(growth) {
    growth.strengthen = (growth.strengthen ?? 0) + 1;
  },
};

const awakening: Way = {
  cost: (piece) => steps.awakeCost(tables, piece),
  grow(growth) {
    growth.shengjie = (growth.shengjie ?? 0) + 1;
  },
};

/** Always brings another camp. */
const recasting: Way = {
  // A piece without a camp has no price here, so raise refuses it and recasting can't give a first
  // camp.
  cost: ({ item }) => (item?.attrs?.zhenying ? tables.workoutBaseConfig.zhenyingCost : undefined),
  grow(growth) {
    growth.zhenying = anyOf(camps.filter((camp) => camp !== growth.zhenying));
  },
};

/** One of several steps to the next level. */
const stepOn = (track: steps.Track): Way => ({
  cost: (piece, slot) => steps.trackCost(tables, track, piece, slot),
  grow(growth, piece) {
    // The row is that of the level before this step. raise has asked for its cost already, and the
    // ! relies on the row being there.
    const { singleclick, starexp } = track.row(tables, pieceRecord(piece), slotOf(piece))!;
    const progress = (growth[track.progress] ?? 0) + singleclick;
    const isComplete = progress >= starexp;
    // What goes beyond the level is dropped: with 90 gathered, 30 a step and 100 needed, the next
    // level starts at 0, not 20.
    growth[track.progress] = isComplete ? 0 : progress;
    if (isComplete) growth[track.level] = (growth[track.level] ?? 0) + 1;
  },
});
const refining = stepOn(steps.refining);
const starring = stepOn(steps.starring);

/** So many levels make a stage. */
const gilded = 10;

const gilding: Way = {
  cost({ item }) {
    const stage = item?.attrs?.goldenInfo?.level ?? 0;
    const hasMore = rowsOf(tables.TreasureEquipGildSkillConfig[item?.id ?? 0]).some(({ rank }) => rank > stage);
    return hasMore ? [{ type: 0, id: MoneyConst.gold, count: 100_000 }] : undefined;
  },
  grow(growth) {
    const { level = 0, process = 0 } = growth.goldenInfo ?? {};
    // With process 9 the tenth step brings the next stage and process returns to 0, so a stage
    // takes ten payments of 100000.
    const isComplete = process + 1 >= gilded;
    growth.goldenInfo = isComplete ? { level: level + 1, process: 0 } : { level, process: process + 1 };
  },
};

/** For a price, pieces of the bag become again what was spent on them. */
function rebirth(player: Player, handles: readonly number[]): boolean {
  // The same handle sent twice counts once, for the price as well as for the returns.
  const pieces = [...new Set(handles)].map((handle) => pieceInBag(player, handle));
  if (!pieces.length) player.refuse('请选择装备');
  const price = { type: 0, id: MoneyConst.yuanbao, count: tables.workoutBaseConfig.berborn * pieces.length };
  const returns = pieces.flatMap((piece) =>
    rebirthReturns(tables, { id: piece.id, slot: slotOf(piece), growth: piece.attrs ?? {} }),
  );
  exchange(player, [price], returns);
  // The pieces go last, so they are still there if the exchange is refused.
  for (const { handle } of pieces) takeOut(player, handle);
  return true;
}

/** The equipment that generals wear on the places of the formation, and the ways in which it grows. */
export const equipment: Feature['requests'] = {
  cs_station_equip_wear: wear,
  /** As many levels as the player can pay for. */
  cs_station_equip_strengthen(player, { lv = 1, ...where }) {
    // Each level is paid and reported by itself. A refusal on the fifth ends the loop, and the
    // first four stay.
    for (let level = 0; level < lv; level++) raise(player, where, strengthening);
  },
  cs_pet_equip_shengjie: (player, where) => raise(player, where, awakening),
  cs_pet_equip_chongzhu: (player, where) => raise(player, where, recasting),
  cs_pet_equip_refine: (player, where) => raise(player, where, refining),
  cs_pet_equip_star: (player, where) => raise(player, where, starring),
  cs_pet_equip_reborn: (player, { itemHandles = [] }) => ({ success: rebirth(player, itemHandles) }),
  // This request names the place pos, where the others say id.
  cs_station_equip_golden_upgrade(player, { pos: id = 0, equipPos = 0 }) {
    raise(player, { id, equipPos }, gilding);
    return { result: true };
  },
};
