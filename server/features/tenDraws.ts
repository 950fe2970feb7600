import { insaneDrawCardConfig } from '../../sample/tables/tenDraws';
import { DeblockingType } from '../../src/core/deblocking/DeblockingType';
import type { RewardEntry } from '../../src/core/helpers/Util';
import { drawSets } from '../../src/shop/lottery/tenDraws/drawSets';
import type { Feature } from '../game/feature';
import { type Player, slice } from '../game/Player';
import { give } from '../goods/trade';
import { levelOf } from './character';
import { refuseLocked } from './functions';
import { refuseCrowded } from './generals/army';
import { drawCard } from './recruiting';

/** The kind of recruiting whose chances are used, and the number of cards in a set. */
const [chances, cards] = [9, 10];

/** The present gear, and the cards drawn by set; a set that was taken is empty. */
const draws = slice('tenDraws', () => ({ gear: 1, sets: {} as Record<number, readonly RewardEntry[]> }));

function tell(player: Player): void {
  const { gear, sets } = draws(player);
  const rewards = Object.entries(sets).map(([id, reward]) => ({ id: Number(id), reward: [...reward] }));
  player.push('sc_crazyTenCompanies_init', { gear, rewards });
}

/** The player's present gear. */
function rowOf(player: Player) {
  refuseLocked(player, DeblockingType.TYPE_2127);
  return insaneDrawCardConfig[draws(player).gear] ?? player.refuse('活动已结束');
}

function drawSet(player: Player, id: number): void {
  draws(player).sets[id] = Array.from({ length: cards }, () => drawCard(chances));
}

function draw(player: Player, id: number): void {
  rowOf(player);
  if (!drawSets.some((set) => set === id)) player.refuse('参数错误');
  if (draws(player).sets[id]) player.refuse('已经抽取过了');
  drawSet(player, id);
  tell(player);
}

/** The gear ends when all of its sets were taken. */
function take(player: Player, id: number): void {
  const { level = Infinity } = rowOf(player);
  const own = draws(player);
  const drawn = own.sets[id];
  if (!drawn?.length) player.refuse('没有可领取的奖励');
  if (levelOf(player.actor) < level) player.refuse('等级不足');
  refuseCrowded(player, drawn.length);
  give(player, drawn);
  own.sets[id] = [];
  if (drawSets.every((set) => own.sets[set]?.length === 0)) Object.assign(own, { gear: own.gear + 1, sets: {} });
  tell(player);
}

/** Draws for nothing, whose generals come when the player has reached a level. */
export const tenDraws: Feature = {
  requests: {
    cs_crazyTenCompanies_draw: (player, { id = 0 }) => draw(player, id),
    cs_crazyTenCompanies_reward: (player, { id = 0 }) => take(player, id),
  },

  enter: tell,

  /** One set was taken, one waits for the level, and one is still to be drawn. */
  veteran(player) {
    const own = draws(player);
    if (own.gear > 1) return;
    Object.assign(own, { gear: Object.keys(insaneDrawCardConfig).length, sets: { 1: [] } });
    drawSet(player, 2);
  },
};
