import type { Cost } from '../../../core/checks/Checker';
import { BitUtil } from '../../../core/helpers/BitUtil';
import type { TreasureRow } from '../../tables';

interface Purse {
  /** There are tokens for all the draws. */
  hasTokens: boolean;
  /** Its privilege makes it cheaper. */
  isPrivileged: boolean;
}

/** What one draw or ten cost: tokens, or money for whoever has too few. */
export function huntPrice(row: TreasureRow, draws: number, { hasTokens, isPrivileged }: Purse): Cost | undefined {
  const { drawcost, money, tenmoney, priMoney, priTenmoney } = row;
  if (drawcost && hasTokens) return { ...drawcost, count: drawcost.count * draws };
  if (isPrivileged) return draws === 1 ? priMoney : priTenmoney;
  return draws === 1 ? money : tenmoney;
}

/** The rewards for a score, from the first. */
export type HuntStages = readonly (readonly [score: number, reward: Cost])[];

interface HuntState {
  score?: number;
  rewardflag?: number;
}

export interface HuntProgress {
  /** The first one that waits to be taken or is yet to be reached, from 1; 0 when there is none. */
  stage: number;
  canTake: boolean;
  /** How far the player is within it, and how long it is: as long as the first. */
  done: number;
  length: number;
  /** What it brings. */
  reward: Cost | undefined;
}

/** A player who is not entitled to the reward he has reached is shown the next one. */
export function huntProgress(stages: HuntStages, hunt: HuntState | undefined, isEntitled = true): HuntProgress {
  const { score = 0, rewardflag = 0 } = hunt ?? {};
  const canTake = (at: number) => isEntitled && score >= stages[at]![0] && !BitUtil.Has(rewardflag, at + 1);
  const place = hunt ? stages.findIndex(([needed], at) => needed > score || canTake(at)) : -1;
  const length = stages[0]?.[0] ?? 0;
  const shown = Math.max(0, place);
  return {
    stage: place + 1,
    canTake: place >= 0 && canTake(place),
    done: Math.max(0, score - shown * length),
    length,
    reward: stages[shown]?.[1],
  };
}
