/*
 * Describes the two towers as plain records, so that one set of window classes can serve both: a
 * window gets a tower and asks it for the model, the ranking bands or the name of another window.
 */
import type { Table } from '../../../../config/tables';
import { GG } from '../../../../core/registry/GG';
import type { RankBand } from '../../../../shared/ranks/rankBands';
import type { WindowName } from '../../../../ui/framework/windows';
import type { TowerModel } from '../../TowerModel';

/** What the windows of the two towers differ in. */
export interface Tower {
  model(): TowerModel;
  /** What the places of its ranking are worth. */
  bands(): Table<RankBand>;
  /**
   * Names rather than classes, since the windows import this module themselves.
   */
  ranks: WindowName;
  rankRewards: WindowName;
  rewards: WindowName;
}

export const bookTower: Tower = {
  // GG is read at each call, so the model need not exist when this module loads.
  model: () => GG.bookTowerModel,
  bands: () => GG.Config.tttRankTargetConfig,
  ranks: 'BookTowerRankPanel',
  rankRewards: 'BookTowerRankAwardWin',
  rewards: 'BookTowerRewardWin',
};

export const jobTower: Tower = {
  model: () => GG.ZhuanZhiTowerModel,
  bands: () => GG.Config.zztRankTargetConfig,
  ranks: 'ZhuanZhiTowerRankPanel',
  rankRewards: 'ZhuanZhiTowerRankAwardWin',
  rewards: 'ZhuanZhiTowerRewardWin',
};
