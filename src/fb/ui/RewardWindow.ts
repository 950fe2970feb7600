import { group } from '../../engine/ui/Group';
import { list } from '../../engine/ui/List';
import { image, label } from '../../engine/ui/parts';
import { scroller } from '../../engine/ui/Scroller';
import { skinned } from '../../engine/ui/skin';
import { type FloorReward, RewardRow, width } from '../../shared/dungeons/RewardRow';
import { PopupView, popupSkin } from '../../ui/framework/PopupView';

const ScywRewardSkin = popupSkin(
  'ScywRewardSkin',
  { title: '关卡奖励', width: 644, gap: 12 },
  group(
    { width, height: 150 },
    image('imgBanner', { width, height: 150 }),
    label('lbPassed', { look: 'heading', x: 24, bottom: 14, wordWrap: false }),
  ),
  scroller({ width, height: 640 }, list('list', { itemRenderer: RewardRow, gap: 6 })),
);

/** Everything that a ladder gives to those who have come far enough. */
export class RewardWindow extends skinned(PopupView, ScywRewardSkin) {
  /** `passed` is how far the player is. What waits for him comes first. */
  protected showRewards(passed: string, rewards: readonly FloorReward[]): void {
    this.lbPassed.text = `已通关至${passed}`;
    this.list.dataProvider = [...rewards].sort((one, other) => one.state - other.state);
  }
}
