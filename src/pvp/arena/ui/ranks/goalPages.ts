/*
 * Shows two pages of arena goals on one skin: the best place ever reached, and the challenges of
 * the week. Each page names its row class once its children exist, then passes a caption, a number
 * and rows to the shared show. Place goals go to their rows unchanged, while weekly goals are
 * first turned into the form that RewardRow draws.
 */
import { GG } from '../../../../core/registry/GG';
import { TextFlowMaker } from '../../../../core/text/TextFlowMaker';
import { list } from '../../../../engine/ui/List';
import { label } from '../../../../engine/ui/parts';
import { scroller } from '../../../../engine/ui/Scroller';
import { skin, skinned } from '../../../../engine/ui/skin';
import { type FloorReward, RewardRow } from '../../../../shared/dungeons/RewardRow';
import { BaseView } from '../../../../ui/framework/BaseView';
import { Color } from '../../../../ui/widgets/Color';
import { ArenaGoal } from '../../Arena';
import { placeGoals, weeklyGoals } from '../../goals';
import { ArenaNewReachRewardItem } from './ArenaNewReachRewardItem';

const ArenaNewReachRewardSkin = skin(
  'ArenaNewReachRewardSkin',
  { width: 580, touchEnabled: false, touchThrough: true },
  label('labRank', { look: 'heading', horizontalCenter: 0, top: 20, wordWrap: false }),
  scroller({ left: 0, right: 0, top: 64, bottom: 4 }, list('list', { gap: 4 })),
);

/**
 * The skin's list has no itemRenderer, so a subclass must set one in childrenCreated before show
 * fills the list.
 */
abstract class GoalPage extends skinned(BaseView, ArenaNewReachRewardSkin) {
  protected show(caption: string, value: number, rows: readonly object[]): void {
    this.labRank.textFlow = [{ text: caption }, { text: String(value), style: { color: Color.Gold } }];
    this.list.dataProvider = rows;
  }
}

/** Rewards for the best place that the player ever had. */
export class ArenaNewReachRewardPanel extends GoalPage {
  static override NAME = '目标奖励';

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.list.itemRenderer = ArenaNewReachRewardItem;
  }

  override OnOpen(): void {
    this.follow(this._show);
  }

  private _show(): void {
    this.show('我的最高排名：', GG.Arena.maxRank, placeGoals());
  }
}

/** Rewards for the challenges of this week. */
export class ArenaWeeklyReachPanel extends GoalPage {
  static override NAME = '每周目标';

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.list.itemRenderer = RewardRow;
  }

  override OnOpen(): void {
    this.follow(this._show);
  }

  private _show(): void {
    const { arenTotalCount } = GG.Arena;
    // Each row carries its own text, progress and claim action. With 12 challenges and a mark of
    // 20 the progress reads (12/20); the count is not capped, so 25 would read (25/20).
    const rows = weeklyGoals().map(
      ({ state, config: { id, mark, markTask, markReward = [] } }): FloorReward => ({
        state,
        rewards: markReward,
        text: TextFlowMaker.generateTextFlow(markTask),
        progress: `(${arenTotalCount}/${mark})`,
        // The second argument marks this as a challenge goal. ArenaNewReachRewardItem sends its id
        // without one, so both kinds share a request.
        take: () => GG.Arena.sendAreanReachReward(id, ArenaGoal.Challenges),
      }),
    );
    this.show('累计挑战次数：', arenTotalCount, rows);
  }
}
