/*
 * Shows the goals of the campaign in a popup, with the progress and the state of the reward for
 * each. Everything is derived from two numbers of `GG.UserFb`: `guanqiaID` gives the stages
 * passed, `stageTargetId` parts claimed goals from the rest. `_show` sorts the rows by `placeOf`
 * and hands them to the list, whose items draw themselves in `dataChanged`.
 */
import { rowsOf } from '../../../config/tables';
import { GG } from '../../../core/registry/GG';
import { StringUtils } from '../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { list, rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { isGoalReached } from '../../../shared/dungeons/stageGoal';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { whole } from '../../../ui/framework/skinParts';
import { ItemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import type { MilestoneRow } from '../../tables';

const [green, red] = [0x58bc58, 0xff2c2c];
/** Puts what can be claimed first and what was claimed last. */
const apart = 10_000;

/** Stages; the present one is still to be won. */
const passed = (): number => Math.max(0, GG.UserFb.guanqiaID - 1);
/**
 * Goals are claimed in the order of their ids, so a single number is enough: with `stageTargetId`
 * 3, goals 1 and 2 are claimed.
 */
const isClaimed = ({ id }: MilestoneRow): boolean => id < GG.UserFb.stageTargetId;

/**
 * Sort key, smallest first. If goals 1 and 2 are claimed, 3 is reached and 4 is not, the keys are
 * 10001, 10002, -9997 and 4, which gives the order 3, 4, 1, 2. This holds while ids stay below
 * `apart`. Claimed must be asked first, or a claimed goal that is also reached would land at the
 * top.
 */
function placeOf(goal: MilestoneRow): number {
  if (isClaimed(goal)) return goal.id + apart;
  return isGoalReached(goal) ? goal.id - apart : goal.id;
}

const FightBossRewardItemSkin = skin(
  'FightBossRewardItemSkin',
  { width: 560, height: 150 },
  image({ source: pictures.row, ...whole }),
  label('lbDesc', { left: 20, top: 12, wordWrap: false }),
  rowList('list', { itemRenderer: ItemBaseNotName, gap: 10, left: 20, top: 46 }),
  image('imgState', { right: 20, verticalCenter: 8 }),
);

/** A goal of the campaign, and what became of its reward. */
export class FightBossRewardItem extends skinned(ItemRenderer<MilestoneRow>, FightBossRewardItemSkin) {
  protected override dataChanged(): void {
    const { condition, reward } = this.data;
    // At stage 13 a condition of 20 reads 12/20. The colour follows `isGoalReached`, not the two
    // numbers printed here.
    const stages = StringUtils.addColor(`${passed()}/${condition}`, isGoalReached(this.data) ? green : red);
    this.lbDesc.textFlow = TextFlowMaker.generateTextFlow(`通关${condition}关(${stages})`);
    this.list.dataProvider = reward;
    const open = isGoalReached(this.data) ? 'ui_qrzt_klqb' : 'ui_kfhd_icon_wdc';
    // Being claimed outranks being reached, as in `placeOf`, so picture and position agree.
    this.imgState.source = isClaimed(this.data) ? 'ui_kfhd_gjyl_ylq' : open;
  }
}

const FightBossRewardPanelSkin = popupSkin(
  'FightBossRewardPanelSkin',
  { title: '奖励预览', width: 640 },
  label('lbDesc', { look: 'heading' }),
  scroller({ width: 560, height: 620 }, list('list', { itemRenderer: FightBossRewardItem, gap: 8 })),
);

/** All goals of the campaign. */
export class FightBossRewardPanel extends skinned(PopupView, FightBossRewardPanelSkin) {
  override OnOpen(): void {
    super.OnOpen();
    this.follow(this._show);
  }

  private _show(): void {
    this.lbDesc.text = `已通关至${passed()}关`;
    const goals = rowsOf(GG.Config.MilestonesConfig).sort((a, b) => placeOf(a) - placeOf(b));
    this.list.dataProvider = goals;
  }
}
