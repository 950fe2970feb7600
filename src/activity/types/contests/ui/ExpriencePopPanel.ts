/*
 * Pages through the stages of a trial, shows the reward of the chosen one and sends the fight. The
 * page, the chosen stage and the last seen next stage are the state: `_goOn`, `_turn` and
 * `_choose` change it and then have `_show` redraw everything. The activity is not kept but looked
 * up by id at each use, so `_id` has to be set before anything else reads it.
 */
import { ResDataPath } from '../../../../assets/ResDataPath';
import { MessageDef } from '../../../../core/events/MessageDef';
import { GG } from '../../../../core/registry/GG';
import { button } from '../../../../engine/ui/Button';
import { row } from '../../../../engine/ui/Group';
import { rowList } from '../../../../engine/ui/List';
import { image, label } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { mayFight } from '../../../../fight/mayFight';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { PopupView, popupSkin } from '../../../../ui/framework/PopupView';
import { whole } from '../../../../ui/framework/skinParts';
import { ItemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { LeftButtonSkin, RightButtonSkin } from '../../../../ui/widgets/lists/arrowButtons';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import { ActivityType11Data } from '../ActivityType11Data';
import { triesText } from './triesText';

/**
 * What one cell draws. `stage` counts from 1, as in `getConfigByLevel`.
 */
interface Stage {
  stage: number;
  icon: string;
  isLocked: boolean;
  isChosen: boolean;
}

/**
 * Stages on a page. The list's width fits this number, 3 * 132 + 2 * 10 = 416, and `_show` spells
 * out three stages, so all of them must change together.
 */
const slots = 3;
const middle = { horizontalCenter: 0 } as const;

const ExprienceStageSkin = skin(
  'ExprienceStageSkin',
  { width: 132, height: 160 },
  image({ source: 'ui_tyzy_touxiangkuang', ...middle, y: 4, width: 108, height: 108 }),
  image('imgHead', { ...middle, y: 16, width: 84, height: 84 }),
  image('imgLock', { source: 'ui_tyzy_suo', ...middle, y: 32, width: 48, height: 52 }),
  label('lbStage', { look: 'heading', size: 22, ...middle, bottom: 8, wordWrap: false }),
  image('imgChosen', { source: 'ui_tyzy_xuanzhong', ...whole, touchEnabled: false }),
);

/** A stage, whose leader can be seen. */
class ExprienceStage extends skinned(ItemRenderer<Stage>, ExprienceStageSkin) {
  protected override dataChanged(): void {
    const { stage, icon, isLocked, isChosen } = this.data;
    this.lbStage.text = `第${stage}关`;
    this.imgHead.source = ResDataPath.GetPetHeadImgPath(icon);
    UIHelper.SetGrayFilter(this.imgHead, isLocked);
    this.imgLock.visible = isLocked;
    this.imgChosen.visible = isChosen;
  }
}

const experienPopSkin = popupSkin(
  'experienPopSkin',
  { title: '关卡挑战', width: 660 },
  row(
    { gap: 8, align: 'center' },
    button('btnLeft', { skinName: LeftButtonSkin.name }),
    rowList('stages', { itemRenderer: ExprienceStage, gap: 10, width: 416, height: 160 }),
    button('btnRight', { skinName: RightButtonSkin.name }),
  ),
  label('lbReward', { look: 'heading' }),
  rowList('rewards', { itemRenderer: ItemBaseNotName, gap: 12 }),
  label('lbTries'),
  button('btnFight', { label: '挑 战', minWidth: 240 }),
);

/** The stages of a trial, three at a time. */
export class ExpriencePopPanel extends skinned(PopupView, experienPopSkin) {
  static openCheck = (id = 0): boolean => GG.NewActivityModel.GetActivityDataById(id) instanceof ActivityType11Data;

  private _id = 0;
  /**
   * A stage number from 1, not a position on the page.
   */
  private _chosen = 0;
  /**
   * The `nextLevel` that was last acted on. It starts at -1, which no real level equals, so the
   * first `_goOn` always draws.
   */
  private _next = -1;
  /** Counts from 0. */
  private _page = 0;

  override OnOpen(id = 0): void {
    super.OnOpen();
    this._id = id;
    this.commonDialog.showReturnBtn(false);
    // The getter's type does not admit it, but the lookup can find nothing; everything below
    // relies on the activity being there.
    if (!this._activity) return;
    this._chosen = this._activity.nextLevel;
    this.observe(MessageDef.ACTIVITY_UPDATE, this._goOn);
    // Draws the first page, since the observer waits for an update.
    this._goOn();
    this.AddClick(this.btnLeft, () => this._turn(-1));
    this.AddClick(this.btnRight, () => this._turn(1));
    // A locked stage can be seen but not chosen, so a tap on it leaves the reward and the target
    // of the fight as they are.
    this.AddItemClick(this.stages, ({ item }: { item: Stage }) => !item.isLocked && this._choose(item.stage));
    this.AddClick(this.btnFight, this._fight);
  }

  private get _activity(): ActivityType11Data {
    return GG.NewActivityModel.GetActivityDataById(this._id) as ActivityType11Data;
  }

  /** To the stage that waits to be won, when that is another one than before. */
  private _goOn(): void {
    const { nextLevel } = this._activity;
    if (nextLevel === this._next) return;
    this._next = nextLevel;
    // Stage 3 gives floor(2 / 3) = 0 and stage 4 gives floor(3 / 3) = 1. With an empty table
    // `nextLevel` can be 0, which would give page -1, hence the lower bound.
    this._page = Math.max(0, Math.floor((nextLevel - 1) / slots));
    this.follow(this._show);
  }

  private _turn(direction: number): void {
    if (!this._hasPage(this._page + direction)) return;
    this._page += direction;
    this.follow(this._show);
  }

  /**
   * A page exists when its first stage does: page 1 needs stage 4. Page -1 asks for stage -2,
   * which has no row, so the same test covers both ends.
   */
  private _hasPage(page: number): boolean {
    return this._activity.getConfigByLevel(slots * page + 1) !== undefined;
  }

  private _choose(stage: number): void {
    this._chosen = stage;
    this.follow(this._show);
  }

  private _show(): void {
    const { _activity: activity, _page: page, _chosen: chosen } = this;
    const first = slots * page + 1;
    // Stages beyond the table are dropped, so the last page can be short: with 7 stages, page 2
    // asks for 7, 8 and 9 and keeps only 7.
    const stages = [first, first + 1, first + 2].flatMap((stage): Stage[] => {
      const row = activity.getConfigByLevel(stage);
      // With 4 stages won, stage 5 is open and 6 is locked. Stages that were won stay open.
      const isLocked = stage > activity.maxLevel + 1;
      return row ? [{ stage, icon: row.icon, isLocked, isChosen: stage === chosen }] : [];
    });
    this.stages.dataProvider = stages;
    this.btnLeft.enabled = this._hasPage(page - 1);
    this.btnRight.enabled = this._hasPage(page + 1);
    this.lbReward.text = `第${chosen}关奖励`;
    this.rewards.dataProvider = activity.getConfigByLevel(chosen)?.reward ?? [];
    this.lbTries.textFlow = triesText(activity.remainCount);
  }

  private _fight(): void {
    const { _activity: activity } = this;
    if (!activity.CheckOpen() || !mayFight()) return;
    // The request's index is the stage number itself.
    if (activity.remainCount > 0) GG.NewActivityModel.SendComm(this._id, this._chosen);
    else GG.UserTips.InfoTip('次数不足');
  }
}
