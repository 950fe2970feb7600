/*
 * Lists the milestone floors of a tower with their rewards. On opening, _show reads the tower's
 * model and turns each floor in reacheIds into a row through rewardOf; the subclasses just choose
 * the tower.
 */
import { type FloorReward, RewardState } from '../../../../shared/dungeons/RewardRow';
import { RewardWindow } from '../../../ui/RewardWindow';
import type { TowerModel } from '../../TowerModel';
import { bookTower, jobTower, type Tower } from './towers';

/** The milestones of a tower. */
abstract class TowerRewardWin extends RewardWindow {
  protected abstract readonly tower: Tower;

  override OnOpen(): void {
    super.OnOpen();
    this.imgBanner.source = 'ui_jllb_banner4';
    this.follow(this._show);
  }

  private _show(): void {
    const model = this.tower.model();
    const rewards = model.reacheIds.map((floor) => rewardOf(model, floor));
    this.showRewards(`${model.historyMaxId}关`, rewards);
  }
}

function rewardOf(model: TowerModel, floor: number): FloorReward {
  const isTaken = model.getMap.has(floor);
  const isReached = model.canGetMap.has(floor);
  // Taken is tested before reached, so a floor in both maps shows as taken, and one in neither is
  // still ahead. A floor without a row gets an empty reward list.
  return {
    state: isTaken ? RewardState.Taken : isReached ? RewardState.Waiting : RewardState.Ahead,
    rewards: model.floors[floor]?.Award3 ?? [],
    text: `通关${floor}关`,
    take: () => model.getAward(floor),
  };
}

export class BookTowerRewardWin extends TowerRewardWin {
  protected readonly tower = bookTower;
}

export class ZhuanZhiTowerRewardWin extends TowerRewardWin {
  protected readonly tower = jobTower;
}
