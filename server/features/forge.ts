/*
 * Raises the levels of equipment slots, puts gems in and out of their sockets, and advances the
 * stages that depend on the lowest level. Levels, gems and stages all live in the object that
 * forging(player) returns, and the handlers change it in place. Checks and payment come before the
 * change, and they rely on player.refuse ending the request, since nothing returns after it. After
 * a change the handlers push the new state and then call tellStrength.
 */
import { GemConfig } from '../../sample/tables/equipment';
import { EnhanceCostConfig, RefineCostConfig } from '../../sample/tables/forging';
import { ItemConfig } from '../../sample/tables/items';
import type { RewardEntry } from '../../src/core/helpers/Util';
import { ForgeType } from '../../src/items/constants/ForgeType';
import { ItemType } from '../../src/items/constants/itemKinds';
import type { ForgeCostRow } from '../../src/items/forge/tables';
import type { Feature } from '../game/feature';
import type { Player } from '../game/Player';
import { itemCount, kindOf } from '../goods/bag';
import { canPay, exchange, give, item, pay, sumUp } from '../goods/trade';
import { levelOf } from './character';
import { forging, masters } from './ownForging';
import { tellStrength } from './strength';

/**
 * Links a kind of forging to the name of its level list and to its cost table. Gems have no entry,
 * so isKind turns them away.
 */
const kinds = {
  [ForgeType.BOOST]: { levels: 'strengthen', costs: EnhanceCostConfig },
  [ForgeType.REFINE]: { levels: 'refine', costs: RefineCostConfig },
} as const;

/**
 * A cost may be one entry or a list, and only the first entry counts. A missing row gives an empty
 * list, which callers read as the end of the levels.
 */
const costOf = (row: ForgeCostRow | undefined): RewardEntry[] => (row ? [row.cost].flat().slice(0, 1) : []);

/** The next level of a slot, or why there is none. */
function nextCost(player: Player, kind: keyof typeof kinds, level: number | undefined): RewardEntry[] {
  // A slot number outside the list arrives here as undefined, such as slot 12 of ten.
  if (level === undefined) player.refuse('无法锻造');
  if (level >= levelOf(player.actor)) player.refuse('锻造不能超过角色等级');
  // The row is that of the level to be reached: going from 4 to 5 costs what row 5 says.
  const cost = costOf(kinds[kind].costs[level + 1]);
  if (!cost.length) player.refuse('已达到最高等级');
  return cost;
}

function raise(player: Player, kind: keyof typeof kinds, slot: number): void {
  const levels = forging(player)[kinds[kind].levels];
  // Both calls can refuse, so the level may rise only after them.
  pay(player, nextCost(player, kind, levels[slot]));
  levels[slot]!++;
}

/** The lowest slot first, as long as the player can pay. */
function raiseAll(player: Player, kind: keyof typeof kinds): void {
  const own = forging(player);
  // Works on a copy: if the payment is refused below, the player's own levels are still untouched.
  const levels = [...own[kinds[kind].levels]];
  let price: RewardEntry[] = [];
  for (;;) {
    const lowest = Math.min(...levels);
    const cost = costOf(kinds[kind].costs[lowest + 1]);
    // The price of all steps so far is summed up together, because the player must be able to pay
    // the total and not just each step by itself.
    const next = sumUp([...price, ...cost]);
    if (!cost.length || lowest >= levelOf(player.actor) || !canPay(player, next)) break;
    price = next;
    // Among equals indexOf finds the first, so [2, 1, 1] becomes [2, 2, 1] and then [2, 2, 2].
    levels[levels.indexOf(lowest)]!++;
  }
  // With no step affordable, nextCost is asked about the lowest slot: it refuses at the level cap
  // or the last level, and otherwise returns a price that pay refuses for want of goods. The
  // levels are then not written.
  pay(player, price.length ? price : nextCost(player, kind, Math.min(...levels)));
  own[kinds[kind].levels] = levels;
}

const isKind = (type: number): type is keyof typeof kinds => type in kinds;

function forgeSlots(player: Player, forgeType: number, slot: number, isAll: boolean): void {
  if (!isKind(forgeType)) player.refuse('无法锻造');
  if (isAll) raiseAll(player, forgeType);
  else raise(player, forgeType, slot);
  // The client gets the whole list of levels, even if a single slot was raised.
  player.push('sc_equip_forge', { forgeType, forgeLevel: forging(player)[kinds[forgeType].levels] });
  tellStrength(player);
}

/** The socket that a gem fits, from 0. */
function socketOf(player: Player, gem: number): number {
  // An id that is not in the table leaves type undefined and is refused like any item that is no
  // gem.
  const { type, subType = 0 } = ItemConfig[gem] ?? {};
  if (type !== ItemType.GEM) player.refuse('无法镶嵌');
  // Subtypes count from 1 and sockets from 0, so subtype 1 goes into socket 0.
  return subType - 1;
}

/** The gem that gives way returns to the bag. */
function insert(player: Player, slot: number, gem: number): void {
  const socket = socketOf(player, gem);
  const sockets = forging(player).gems[slot];
  if (!sockets) player.refuse('无法镶嵌');
  const before = sockets[socket];
  // Taking the new gem and returning the old one is a single trade, made before the socket is
  // written. It refuses if the gem is not in the bag. A 0 in the socket means empty, so nothing
  // comes back.
  exchange(player, [item(gem)], before ? [item(before)] : []);
  sockets[socket] = gem;
}

function remove(player: Player, slot: number, gem: number): void {
  const socket = socketOf(player, gem);
  const sockets = forging(player).gems[slot];
  // The gem must be the very one in the socket, so a request that names another gets nothing. A
  // slot that does not exist fails here too.
  if (sockets?.[socket] !== gem) player.refuse('尚未镶嵌');
  give(player, [item(gem)]);
  sockets[socket] = 0;
}

/** Requests for all slots come at once and may name one gem twice: whoever comes late goes without. */
function insertAll(player: Player, slot: number, wanted: readonly number[]): void {
  const sockets = forging(player).gems[slot] ?? [];
  // A higher id counts as better, so 4103 replaces 4101 but not the reverse. The kind is tested
  // first because socketOf refuses what is no gem, and a 0 in the list would end the whole
  // request.
  const better = wanted.filter((gem) => kindOf(gem) === ItemType.GEM && gem > (sockets[socketOf(player, gem)] ?? 0));
  // The bag is asked again before each gem, as an earlier insert may have used up the last one.
  // Such a gem is passed over, where insert would refuse.
  for (const gem of better) if (itemCount(player, gem)) insert(player, slot, gem);
}

/** The lowest level of any slot, of gems that of any socket. */
function lowestOf(player: Player, type: ForgeType): number {
  const { strengthen, refine, gems } = forging(player);
  // The order of the lists must match the numbers of ForgeType. A socket whose content has no row
  // in GemConfig counts as level 0, so one empty socket holds the gem stage back.
  const levels = [strengthen, refine, gems.flat().map((gem) => GemConfig[gem]?.level ?? 0)][type] ?? [];
  return Math.min(...levels);
}

const tellStages = (player: Player) =>
  player.push('sc_equip_forgeSuitLevel_update', { suitforgelv: forging(player).stages });

/** What the forge does with the role's equipment slots. */
export const forge: Feature = {
  requests: {
    cs_equip_forge: (player, { forgeType = 0, slot = 0, type }) => forgeSlots(player, forgeType, slot, type === 2),
    cs_gem_forge(player, { type, index = 0, srot = 0 }) {
      // Only type 2 takes a gem out; any other value puts one in.
      if (type === 2) remove(player, srot, index);
      else insert(player, srot, index);
      player.push('sc_gem_forge', { type, result: index, sort: srot });
      tellStrength(player);
    },
    cs_gem_onekey(player, { index = [], srot = 0 }) {
      insertAll(player, srot, index);
      player.push('sc_gem_onekey', { result: forging(player).gems[srot], sort: srot });
      tellStrength(player);
    },
    cs_equip_forgeSuitLevel(player, { forgeType = 0 }) {
      const { stages } = forging(player);
      // One request advances one stage, even if the lowest level would do for several. After the
      // last stage there is no next entry, and the request is refused.
      const next = masters[forgeType]?.[stages[forgeType]! + 1];
      if (!next || next.level > lowestOf(player, forgeType)) player.refuse('等级不足');
      stages[forgeType]!++;
      tellStages(player);
      tellStrength(player);
    },
  },

  enter: tellStages,

  /** The slots differ, and there are better gems in the bag. */
  veteran(player) {
    const own = forging(player);
    // Levels fall from 41 in slot 0 by one for each slot.
    own.strengthen = own.strengthen.map((_, slot) => 41 - slot);
    own.refine = own.refine.map((_, slot) => 12 + (slot % 3));
    // The first six slots have all three sockets filled, with 4103 to 4105 in turn in the first;
    // the others have one gem and two empty sockets.
    own.gems = own.gems.map((_, slot) => (slot < 6 ? [4103 + (slot % 3), 4203, 4304] : [4101, 0, 0]));
    own.stages = [3, 3, 0];
  },
};
