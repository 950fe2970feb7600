import { ChosendanConfig } from '../../../sample/tables/growth';
import { ItemConfig } from '../../../sample/tables/items';
import { YuanBaoStore } from '../../../sample/tables/shop';
import { rowsOf } from '../../../src/config/tables';
import type { Cost } from '../../../src/core/checks/Checker';
import type { Player } from '../../game/Player';
import { findInBag, itemCount, kindOf, putItem, takeOut } from '../../goods/bag';
import { exchange, item, pay } from '../../goods/trade';
import { currency } from '../character';
import { refuseLocked } from '../functions';
import { showLook } from '../showLook';
import { tellStrength } from '../strength';
import { wardrobe } from '../wardrobe';
import { type Growth, type GrowthKind, growths, lookOfStage, rules, skillOf } from './own';
import { tellWorn } from './states';

/**
 * How all growth systems rise: prices and conditions are checked here. Each function returns the new state, which the
 * system's own messages carry.
 */

const byIngots = 2;

function open(player: Player, kind: GrowthKind) {
  const rule = rules[kind] ?? player.refuse('未开启');
  refuseLocked(player, rule.unlock);
  return { rule, own: growths(player)[kind] };
}

/** What the bag lacks is bought in the shop for ingots, if it is sold there. */
function priceWithIngots(player: Player, { id, count }: Cost): Cost[] {
  const held = Math.min(count, itemCount(player, id));
  const price = rowsOf(YuanBaoStore).find((goods) => goods.id === id)?.currency.count;
  if (held === count || price === undefined) return [item(id, count)];
  return [item(id, held), { type: 0, id: currency.yuanbao, count: price * (count - held) }];
}

/** The next stage, with the skills that it opens. Who shows the looks of the last one, or none, shows the new ones. */
function rise(player: Player, kind: GrowthKind, own: Growth): void {
  const shown = wardrobe(player)[kind];
  const isShown = !shown.worn || shown.worn === lookOfStage(kind, own.stage);
  own.stage++;
  own.progress = 0;
  openSkills(kind, own);
  if (!isShown) return;
  shown.worn = lookOfStage(kind, own.stage);
  tellWorn(player, kind);
  showLook(player);
}

function openSkills(kind: GrowthKind, own: Growth): void {
  const stages = rules[kind]?.base.openskilllv ?? [];
  own.skills = own.skills.map((level, slot) => (own.stage >= (stages[slot] ?? Infinity) ? Math.max(1, level) : level));
}

/** One step towards the next stage. With `autoBuy` 2 ingots stand for the missing material. */
export function step(player: Player, kind: GrowthKind, autoBuy = 0): Growth {
  const { rule, own } = open(player, kind);
  const { cost, upnum = 1 } = rule.stages[own.stage] ?? {};
  if (!cost?.[0] || !rule.stages[own.stage + 1]) return player.refuse('已满阶');
  pay(player, autoBuy === byIngots ? priceWithIngots(player, cost[0]) : [cost[0]]);
  own.progress++;
  if (own.progress >= upnum) rise(player, kind, own);
  tellStrength(player);
  return own;
}

/** Skills count from 1. */
export function raiseSkill(player: Player, kind: GrowthKind, skill: number): Growth {
  const { rule, own } = open(player, kind);
  const slot = skill - 1;
  const level = own.skills[slot];
  if (!level) return player.refuse('技能尚未开启');
  const rows = rule.skills[skillOf(rule, slot)];
  const cost = rows?.[level - 1]?.cost?.[0];
  if (!cost || !rows?.[level]) return player.refuse('已达到最高等级');
  pay(player, [cost]);
  own.skills[slot] = level + 1;
  tellStrength(player);
  return own;
}

/** Puts on a piece of the bag; what was worn goes there. */
export function wearPiece(player: Player, kind: GrowthKind, handle: number): Growth {
  const { rule, own } = open(player, kind);
  const piece = findInBag(player, handle);
  const { subType: slot = -1, level = 0 } = ItemConfig[piece?.id ?? 0] ?? {};
  if (!piece || kindOf(piece.id) !== rule.pieces || !(slot in own.pieces)) return player.refuse('物品不存在');
  if (level > own.stage) return player.refuse('阶数不足');
  takeOut(player, handle);
  const before = own.pieces[slot]!;
  own.pieces[slot] = piece.id;
  if (before) putItem(player, before, 1, 0);
  tellStrength(player);
  return own;
}

export function useElixirs(player: Player, kind: GrowthKind, count: number): Growth {
  const { rule, own } = open(player, kind);
  const { attreitemid = 0, useupperlimit = 0 } = rule.base;
  if (own.elixirs + count > useupperlimit) return player.refuse('使用数量超出上限');
  pay(player, [item(attreitemid)], count);
  own.elixirs += count;
  tellStrength(player);
  return own;
}

/** A stage more for a pill; beyond the stage for which it was made it only gives material, and nothing is answered. */
export function usePill(player: Player, kind: GrowthKind, pill: number): Growth | undefined {
  const { rule, own } = open(player, kind);
  const { type, level = 0, value = [] } = ChosendanConfig[pill] ?? {};
  if (type !== rule.pillType) return player.refuse('物品不存在');
  if (own.stage > level) {
    exchange(player, [item(pill)], value);
    return undefined;
  }
  if (!rule.stages[own.stage + 1]) return player.refuse('已满阶');
  pay(player, [item(pill)]);
  const { progress } = own;
  rise(player, kind, own);
  own.progress = progress;
  tellStrength(player);
  return own;
}

/** As if the player had played for months. */
export function growFar(player: Player, kind: GrowthKind, stage: number): void {
  const own = growths(player)[kind];
  Object.assign(own, { stage, progress: 4, elixirs: 12, skills: [8, 5, 2, 0] });
  openSkills(kind, own);
  wardrobe(player)[kind].worn = lookOfStage(kind, stage);
}
