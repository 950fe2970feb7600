import { rowsOf } from '../../config/tables';
import { GG } from '../../core/registry/GG';
import type { LevelGiftRow } from '../../recharge/tables';

export enum GiftState {
  Reached,
  TooHigh,
  Taken,
}

export interface LevelGift {
  config: LevelGiftRow;
  state: GiftState;
  /** Position in the list: 0 can be taken, 1 is out of stock, 2 needs a higher level, 3 was taken. */
  weight: number;
}

function describe(config: LevelGiftRow): LevelGift {
  const { id, level, number } = config;
  if (GG.FuliModel.hasLvGift(id)) return { config, state: GiftState.Taken, weight: 3 };
  if (level > GG.actorModel.level) return { config, state: GiftState.TooHigh, weight: 2 };
  const isLeft = !number || GG.FuliModel.GetLvGiftSurpNum(id) > 0;
  return { config, state: GiftState.Reached, weight: isLeft ? 0 : 1 };
}

/** The gifts for levels; what can be taken comes first. */
export const levelGifts = (): LevelGift[] =>
  rowsOf(GG.Config.LvRewardConfig)
    .map(describe)
    .sort((one, other) => one.weight - other.weight);
