import { rowsOf } from '../../../../config/tables';
import { GG } from '../../../../core/registry/GG';
import { DailyConst } from '../../DailyConst';
import type { DailyBonusBand } from '../../tables';

function holds({ level }: DailyBonusBand, own: number): boolean {
  const [from = 0, to = 0] = level;
  return from <= own && (level.length !== 2 || own <= to);
}

/** What the bounties of a day bring a player of this level. */
export function bountyReward(level: number): DailyBonusBand | undefined {
  const bands = rowsOf(GG.Config.DailyBonusConfig?.[DailyConst.TYPE_BOUNTY]?.[0]);
  return bands.find((band) => holds(band, level)) ?? bands[1];
}
