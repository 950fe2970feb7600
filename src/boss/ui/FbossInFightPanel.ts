import { FightType } from '../../battle/constants/FightType';
import { currentFight } from '../../battle/models/currentFight';
import type { Cost } from '../../core/checks/Checker';
import { GG } from '../../core/registry/GG';
import { group } from '../../engine/ui/Group';
import { image, label } from '../../engine/ui/parts';
import { skin, skinned } from '../../engine/ui/skin';
import { pictures } from '../../engine/ui/theme';
import { isGoalReached, stageGoal } from '../../shared/dungeons/stageGoal';
import { BaseEuiView } from '../../ui/framework/BaseEuiView';
import { LayerManager } from '../../ui/framework/LayerManager';
import { whole } from '../../ui/framework/skinParts';
import { itemBaseNotName } from '../../ui/widgets/item/itemVariants';
import { panel } from '../../ui/widgets/small/panel';

/** A reward on the way that this battle belongs to. */
interface Goal {
  rewards: readonly Cost[] | undefined;
  progress: string;
  isReached: boolean;
  tap(): void;
}

const goals: Readonly<Partial<Record<FightType, () => Goal | undefined>>> = {
  [FightType.FBoss]() {
    const goal = stageGoal();
    const isReached = isGoalReached(goal);
    return (
      goal && {
        rewards: goal.reward,
        progress: `${Math.max(1, GG.UserFb.guanqiaID)}/${goal.condition}关`,
        isReached,
        tap: () => isReached && GG.ViewManager.open('fightBossInfoView'),
      }
    );
  },
  [FightType.HeavenFb]() {
    const model = GG.GGZJModel;
    const goal = model.GetGGZJNextBigAward();
    return (
      goal &&
      floorGoal(goal.id, model.layer, goal.extrareward, (isReached) => {
        if (isReached) model.SendGetTargetAward(goal.id);
        else GG.ViewManager.open('GGZJRewardWin');
      })
    );
  },
  [FightType.TreasureMap]() {
    const model = GG.SCYWModel;
    const goal = model.getTreasureNextConfig();
    return (
      goal &&
      floorGoal(goal.id, model.lastCleared, goal.specialaward, (isReached) => {
        if (isReached) model.SendTargetAward(goal.id);
        else GG.ViewManager.open('ScywRewardWin');
      })
    );
  },
};

function floorGoal(floor: number, passed: number, rewards: Goal['rewards'], tap: (isReached: boolean) => void): Goal {
  const isReached = passed >= floor;
  return { rewards, progress: `(${passed}/${floor})`, isReached, tap: () => tap(isReached) };
}

const RewardInFightSkin = skin(
  'RewardInFightSkin',
  {},
  group(
    'gd',
    { left: 6, top: 214, width: 112, height: 148, touchEnabled: true },
    panel({ left: 0, right: 0, top: 0, bottom: 0 }),
    itemBaseNotName('rewardItem', { horizontalCenter: 0, y: 12 }),
    label('dayReward', { look: 'number', horizontalCenter: 0, bottom: 12, wordWrap: false }),
    group(
      'getGroup',
      { horizontalCenter: 0, y: 66, width: 104, height: 34 },
      image({ source: pictures.rowChosen, ...whole }),
      label({ text: '可领取', look: 'heading', size: 20, horizontalCenter: 0, verticalCenter: 0, wordWrap: false }),
    ),
  ),
);

/**
 * Shown during battles that belong to a series: the next reward of the series, which can be taken as soon as it is
 * earned.
 */
export class FbossInFightPanel extends skinned(BaseEuiView, RewardInFightSkin) {
  static override LAYER_LEVEL = LayerManager.UI_BATTLE;

  override OnOpen(): void {
    this.AddClick(this.gd, () => this._goal?.tap());
    this.follow(this._show);
  }

  private get _goal(): Goal | undefined {
    return goals[currentFight.fbType]?.();
  }

  private _show(): void {
    const { _goal: goal } = this;
    this.gd.visible = goal !== undefined;
    if (!goal) return;
    this.rewardItem.data = goal.rewards?.[0];
    this.dayReward.text = goal.progress;
    this.getGroup.visible = goal.isReached;
    // The icon of a stage's reward only describes itself; others open their window.
    this.rewardItem.touchEnabled = this.rewardItem.touchChildren = currentFight.fbType === FightType.FBoss;
  }
}
