import { Checker } from '../../../core/checks/Checker';
import { MessageDef } from '../../../core/events/MessageDef';
import { BitUtil } from '../../../core/helpers/BitUtil';
import { MoneyConst } from '../../../core/money/MoneyConst';
import { GG } from '../../../core/registry/GG';
import type { DisplayObject } from '../../../engine/display/DisplayObject';
import { Tween } from '../../../engine/time/tween';
import { button } from '../../../engine/ui/Button';
import { checkBox } from '../../../engine/ui/CheckBox';
import { column, group } from '../../../engine/ui/Group';
import { progressBar } from '../../../engine/ui/ProgressBar';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import type { Sproto } from '../../../net/schema';
import { TagType } from '../../../redpoint/constants/TagType';
import { TreasureType } from '../../../shop/constants/TreasureType';
import type { TopItem } from '../../../ui/framework/BaseEuiView';
import { BaseView } from '../../../ui/framework/BaseView';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { itemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { panel } from '../../../ui/widgets/small/panel';
import { isRecruitFree, recruitCost } from '../../recruitCost';
import { generalRecruitCom } from './GeneralRecruitCom';

const { normal, hfhd, high, sxtx } = TreasureType;
/** From the top. */
const offered = [normal, hfhd, high] as const;
/** Their results come as cards. */
const shownAsCards: readonly number[] = [...offered, sxtx];
/** The cards come after the flash of the draw. An answer that takes longer than the other time will not come. */
const [resultDelay, answerTime] = [800, 3000];

const middleOfBox = { x: 561, y: 61, anchorOffsetX: 45, anchorOffsetY: 45 };

const GeneralRecruitSkin = pageSkin(
  'GeneralRecruitSkin',
  panel(
    { x: 12, y: 10, width: 696, height: 124 },
    label({ text: '招募积分', look: 'heading', x: 24, y: 20 }),
    progressBar('bar', { x: 24, y: 66, width: 470, height: 32, slides: false }),
    group('box', { ...middleOfBox, width: 90, height: 90, touchChildren: false }, itemBaseNotName('award')),
    button('btnHelp', { skinName: 'HelpButtonSkin', x: 620, y: 30 }),
  ),
  column({ x: 12, y: 146, gap: 12 }, generalRecruitCom('row0'), generalRecruitCom('row1'), generalRecruitCom('row2')),
  checkBox('boxAuto', { label: '已拥有过的三星武将，招募后自动遣散为材料', horizontalCenter: 0, y: 984 }),
);

/** Recruits generals of all camps, one or ten at a time. */
export class GeneralRecruitPanel extends skinned(BaseView, GeneralRecruitSkin) {
  static override ICON = 'ui_tyzy_bq_wjzm';
  static override NAME = '招募';
  static override TITLE = '招募';
  static override TAG = TagType.NormalTreasure;
  static override SCREEN_FULL = true;

  /** A draw was asked for, and its generals have not been shown yet. */
  private _isWaiting = false;
  private _result: Sproto['sc_luck_ret_request'] | undefined;
  /** The reward that was asked for, from 1; 0 for none. */
  private _claimed = 0;

  override OnOpen(): void {
    const { LUCK_STAGE_UPDATE, LUCK_RESULT_UPDATE, ITEM_COUNT_CHANGE, YB_CHANGE } = MessageDef;
    for (const event of [LUCK_STAGE_UPDATE, LUCK_RESULT_UPDATE, ITEM_COUNT_CHANGE, YB_CHANGE]) {
      this.observe(event, this.UpdateContent);
    }
    this.observe(MessageDef.LUCK_RET_ANIM, this._drawn);
    for (const row of this._rows) row.onDraw = (type, count) => this._draw(type, count);
    this.AddClick(this.box, this._claim);
    this.AddClick(this.btnHelp, () => GG.ViewManager.open('GeneralRateShowWin'));
    this.boxAuto.selected = GG.TreasureHuntModel.isAutoResGeneral;
    this.AddChange(this.boxAuto, () => {
      GG.TreasureHuntModel.isAutoResGeneral = this.boxAuto.selected;
    });
    this._isWaiting = false;
    this._result = undefined;
    this._claimed = 0;
  }

  override OnClose(): void {
    this._pulse(false);
  }

  UpdateContent(): void {
    this._showClaimed();
    const { mStageScoreArr, mStageRewardArr, mLuckScore: score } = GG.TreasureHuntModel;
    const stage = Math.max(1, GG.TreasureHuntModel.GetCanDrawStage());
    const needed = mStageScoreArr[stage - 1] ?? 0;
    this.bar.maximum = needed;
    this.bar.value = Math.min(score, needed);
    this.bar.labelFunction = () => `${score}/${needed}`;
    this.award.data = mStageRewardArr[stage - 1];
    this._pulse(GG.TreasureHuntModel.CanDraw());
    this._rows.forEach((row, index) => {
      row.UpdateContent(offered[index]!);
    });
  }

  GetCostData(): TopItem[] {
    return [{ type: 0, id: MoneyConst.yuanbao }];
  }

  /** What the tutorial points at. */
  GetGuideTarget(): Record<number, DisplayObject> {
    return { 1: this.row2.btn10 };
  }

  private get _rows() {
    return [this.row0, this.row1, this.row2];
  }

  private _pulse(isOn: boolean): void {
    const { box } = this;
    Tween.removeTweens(box);
    box.scaleX = box.scaleY = 1;
    if (isOn) {
      const [large, usual] = [1.15, 1].map((scale) => ({ scaleX: scale, scaleY: scale }));
      Tween.get(box, { loop: true }).to(large!, 500).to(usual!, 800);
    }
  }

  private _draw(type: number, count: number): void {
    if (this._isWaiting) return;
    const isFree = count === 1 && isRecruitFree(type);
    if (!isFree && !Checker.Data(recruitCost(type, count))) return;
    GG.TreasureHuntModel.SendTreasure(type, count);
    this._isWaiting = true;
    this.AddTimer(answerTime, 1, this._stopWaiting);
  }

  private _stopWaiting(): void {
    this._isWaiting = false;
  }

  private _drawn(result: Sproto['sc_luck_ret_request']): void {
    if (!shownAsCards.includes(result.luck_type ?? 0)) return;
    this._result = result;
    this.AddTimer(resultDelay, 1, this._showResult);
  }

  private _showResult(): void {
    if (this._result) GG.ViewManager.open('GeneralRecruitResultPanel', this._result);
    this._result = undefined;
    this._isWaiting = false;
  }

  private _claim(): void {
    const hunts = GG.TreasureHuntModel;
    if (!hunts.CanDraw()) {
      GG.ViewManager.open('GeneralRecruitAddedRewardWin');
      return;
    }
    this._claimed = hunts.GetCanDrawStage();
    hunts.SendGetTreaReward(normal, this._claimed);
  }

  /** The reward is shown once the server has given it. */
  private _showClaimed(): void {
    const { rewardFlag, mStageRewardArr } = GG.TreasureHuntModel;
    const reward = mStageRewardArr[this._claimed - 1];
    if (!reward || !BitUtil.Has(rewardFlag, this._claimed)) return;
    this._claimed = 0;
    GG.UserTips.showGetRewardTips([reward]);
  }
}
