/*
 * Hands out gifts for reaching stages, each row once per player. The slice holds the ids of the
 * rows taken, by type; requests add to it, and the push turns it into a state for every row of the
 * table.
 */
import { AscendRewardConfig } from '../../sample/tables/stageGifts';
import { godSoldierGifts, takenState } from '../../src/shop/gift/advancement/AdvancedGiftModel';
import type { Feature } from '../game/feature';
import { type Player, slice } from '../game/Player';
import { give } from '../goods/trade';
import { growths } from './growths/own';

/** The ids of the rows that were taken, by type. */
const taken = slice('stageGifts', (): Record<number, number[]> => ({}));

/**
 * Stores the new list when a type has none, so that ids pushed onto the result are kept.
 */
const takenOf = (player: Player, type: number): number[] => (taken(player)[type] ??= []);

/**
 * Other types count as stage 0, so their rows with a progress above 0 are refused.
 */
const stageOf = (player: Player, type: number): number => (type === godSoldierGifts ? growths(player).weapon.stage : 0);

function tell(player: Player): void {
  const datas = Object.entries(AscendRewardConfig).map(([type, rows = []]) => {
    const own = takenOf(player, Number(type));
    return { typ: Number(type), reward: rows.map(({ id }) => (own.includes(id) ? takenState : 0)) };
  });
  player.push('sc_advanced_bigGift_info', { datas });
}

/** Gifts for the stages of what grows with the player. */
export const stageGifts: Feature = {
  requests: {
    cs_advanced_bigGift_getReward(player, { type = 0, index = 0 }) {
      // The client counts rows from 1. The answer repeats that index, while the row's id is what
      // gets remembered.
      const row = AscendRewardConfig[type]?.[index - 1] ?? player.refuse('奖励不存在');
      const own = takenOf(player, type);
      if (own.includes(row.id)) player.refuse('已领取过');
      if (stageOf(player, type) < row.progress) player.refuse('未达成条件');
      give(player, row.reward);
      own.push(row.id);
      return { type, index, status: takenState };
    },
  },

  enter: tell,

  veteran(player) {
    taken(player)[godSoldierGifts] = [1, 2];
    tell(player);
  },
};
