import { rowsOf, type Table } from '../../config/tables';
import { Deblocking } from '../../core/deblocking/Deblocking';
import { GG } from '../../core/registry/GG';

interface PlayRow {
  id: number;
  /** Function that must be open; a play without one is not listed. */
  funcopenid?: number;
  name: string;
  /** Where it is played, as a go-to id. */
  gainWay?: number;
}

declare module '../../config/tables' {
  interface ConfigTables {
    HelperTaskConfig: Table<PlayRow>;
  }
}

/** Tries of a play without a limit. */
export const withoutLimit = -1;

export interface DailyPlay extends PlayRow {
  /** Tries that are left today, and those that a day has. */
  surpTimes: number;
  sumTimes: number;
}

/** Tries left and in all, by the row's id. */
const tries: Readonly<Record<number, () => [left: number, all: number]>> = {
  1: () => [GG.MaterialFbModel.getTotalChallengeCount(), GG.MaterialFbModel.getMaterialFbSumCount()],
  2: () => [GG.CrossTeamModel.GetCount(), GG.CrossTeamModel.sumCount],
  3: () => [GG.ExpFbModel.getExpCount(), GG.ExpFbModel.getExpAllCount()],
  5: () => [GG.BossModel.pBossChallengenum, GG.Config.PublicBossBaseConfig?.maxCount ?? 0],
  7: () => [GG.Arena.getPKSurpCount(), GG.Arena.getPKCount()],
  9: () => [withoutLimit, 0],
  10: () => [withoutLimit, 0],
  11: () => [withoutLimit, 0],
  12: () => [withoutLimit, withoutLimit],
};

/** The plays of the day that the player can still go to. */
export function openPlays(): DailyPlay[] {
  const isOpen = ({ funcopenid }: PlayRow) => Boolean(funcopenid) && Deblocking.IsDeblocking(funcopenid!);
  const plays = rowsOf(GG.Config.HelperTaskConfig)
    .filter(isOpen)
    .map((row) => {
      const [surpTimes, sumTimes] = tries[row.id]?.() ?? [0, 0];
      return { ...row, surpTimes, sumTimes };
    });
  return plays.filter(({ surpTimes }) => surpTimes > 0 || surpTimes === withoutLimit);
}
