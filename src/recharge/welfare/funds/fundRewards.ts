import { rowsOf } from '../../../config/tables';
import type { RewardEntry } from '../../../core/helpers/Util';
import { GG } from '../../../core/registry/GG';
import type { FundRow } from './tables';

/** The two kinds of rewards of the growth fund, as requests and the table number them. */
export enum FundKind {
  /** For a buyer's own level. */
  ByLevel = 1,
  /** For everybody, by the number of buyers on the server. */
  ByBuyers = 2,
}

export enum FundState {
  Claimable = 0,
  Ahead = 1,
  Taken = 2,
}

/** What a row of the fund's pages shows. */
export interface FundReward extends FundRow {
  rewards: readonly RewardEntry[];
  value: number;
  state: FundState;
}

const isTaken = ({ state }: FundReward) => state === FundState.Taken;

/**
 * The rewards with their state: unclaimed ones by rising level, then the claimed ones, the last first. Until the server
 * has sent the claims, all count as claimable.
 */
export function listFund(rows: readonly FundRow[], reached: number, taken?: readonly number[]): FundReward[] {
  const stateOf = ({ index, level }: FundRow): FundState => {
    if (!taken) return FundState.Claimable;
    if (taken.includes(index)) return FundState.Taken;
    return reached < level ? FundState.Ahead : FundState.Claimable;
  };
  const all = rows.map((row) => ({ ...row, rewards: row.reward, value: row.level, state: stateOf(row) }));
  return all.sort((one, other) => {
    if (isTaken(one) !== isTaken(other)) return isTaken(one) ? 1 : -1;
    return isTaken(one) ? other.level - one.level : one.level - other.level;
  });
}

/** How much the levels bring, as far as it was taken and altogether. What comes with the purchase counts in neither. */
export function sumFund(all: readonly FundReward[]): { taken: number; total: number } {
  const sum = (rewards: readonly FundReward[]) =>
    rewards.flatMap(({ reward }) => reward).reduce((total, { count }) => total + count, 0);
  const byLevel = all.filter(({ level }) => level > 0);
  return { taken: sum(byLevel.filter(isTaken)), total: sum(byLevel) };
}

/** The player's own rewards of a kind. */
export function ownFund(kind: FundKind): FundReward[] {
  const { growfund, growfundcnt } = GG.FuliModel;
  const isByLevel = kind === FundKind.ByLevel;
  const taken = growfund && ((isByLevel ? growfund.lvreward : growfund.ctreward) ?? []);
  return listFund(rowsOf(GG.Config.Fund198Config?.[kind]), isByLevel ? GG.actorModel.level : growfundcnt, taken);
}

/** Whether so many have bought the fund that something waits for everybody. */
export const hasBuyersReward = (): boolean =>
  GG.FuliModel.growfund !== undefined && ownFund(FundKind.ByBuyers).some(({ state }) => state === FundState.Claimable);
