import { Checker } from '../../../core/checks/Checker';
import { MessageDef } from '../../../core/events/MessageDef';
import { CommonUtils } from '../../../core/helpers/CommonUtils';
import { ask } from '../../../core/registry/dialogs';
import { GG } from '../../../core/registry/GG';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { GameServer } from '../../../core/time/GameServer';
import { TimerManager } from '../../../core/timer/TimerManager';
import type { DisplayObject } from '../../../engine/display/DisplayObject';
import { skinned } from '../../../engine/ui/skin';
import type { GrowthLevels } from '../../../shared/growth/GrowthLevels';
import { AttrChangeType, TitleEffectType } from '../../../shared/growth/growthContents';
import { barOf, beginningOf, lookOf } from '../../../shared/growth/growthRules';
import { SkinType } from '../../../shared/growth/SkinType';
import { type SkinSystem, skinSystems } from '../../../shared/growth/skinSystems';
import { showSteps } from '../../../shared/items/attributeSteps';
import { BaseView } from '../../../ui/framework/BaseView';
import { WindowBgType } from '../../../ui/framework/WindowBgType';
import { UserWarn } from '../../../ui/tips/UserWarn';
import { SentSteps } from '../../../ui/widgets/advance/SentSteps';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { canBuyRest } from '../autoStep';
import type { GrowthSystem } from '../GrowthSystem';
import { growthLevelsOf } from '../growthLevelsOf';
import { GrowthPageSkin } from './GrowthPageSkin';
import type { GrowthSkillItem } from './GrowthSkillItem';

/** Milliseconds between two automatic steps. Only the last ones of a stage wait for replies. */
const pace = 200;

/**
 * The page on which a growth system rises stage by stage. A system tells who it is, and shows its looks:
 *
 *   export class GuardUpLevel extends GrowthPage {
 *     static override NAME = '守护';
 *     protected readonly system = guard;
 *     private readonly _player = this.figure.addChild(new GeneralShowPanel());
 *
 *     protected showLook(guard: number): void {
 *       showPlayer(this._player, { guard });
 *     }
 *   }
 */
export abstract class GrowthPage extends skinned(BaseView, GrowthPageSkin) {
  static override BG = WindowBgType.BG2;

  protected abstract readonly system: GrowthSystem;
  /** Label of the button during automatic steps. */
  protected readonly stopText: string = '停止';
  /** The text for the player when the last stage is reached. */
  protected readonly topText: string = '';
  /** Whether the button changes only after the question about buying material. */
  protected readonly asksFirst: boolean = false;
  /** Whether worn looks are marked on later stages, too, which may share them. */
  protected readonly marksAhead: boolean = false;
  /** Whether the run goes on behind the windows of skills and elixirs. */
  protected readonly runsOn: { skills?: boolean; elixirs?: boolean } = {};
  /** Whether automatic steps are running. */
  isAutoUp = false;
  /** The stage whose looks are shown. */
  curSelectId = 0;
  /** The stage that the run is to complete. */
  private _runStage = 0;
  private readonly _sent = new SentSteps(
    () => this.isAutoUp,
    () => this.stopRun(),
  );

  protected abstract showLook(look: number): void;

  protected get levels(): GrowthLevels {
    return growthLevelsOf(this.system.type);
  }

  override OnOpen(): void {
    const { rose, tags } = this.system;
    this._takeControls();
    this.observe(rose, this._rose);
    if (!this.runsOn.skills) this.observe(MessageDef.GOTOOTHER_VIEW, this.stopRun);
    this.registerTag(tags.skins, this.btnSkin.redPoint);
    this.registerTag(tags.elixirs, this.btnAttr.redPoint);
    this.registerTag(tags.pills, this.btnUpLvDan.redPoint);
    const isRide = this.system.skin === SkinType.Ride;
    this.btnWear.icon = isRide ? 'ui_zuoqi_an_hc' : 'ui_zuoqi_an_pd';
    this.wearImg.source = isRide ? 'ui_zuoqi_qichengzhong' : 'ui_zuoqi_peidaizhong';
    this.curSelectId = this.levels.stage;
    for (const show of [this._showOffers, this.refresh]) this.follow(show);
  }

  override OnClose(): void {
    this.stopRun();
  }

  GetGuideTarget(): Record<number, DisplayObject> {
    return { 1: this.btnAuto };
  }

  /** For the hand: whoever leaves now ends the steps. */
  get isBusy(): boolean {
    return this.isAutoUp;
  }

  refresh(): void {
    this._showStage();
    this._showSoul();
    this._showProgress();
    this.powerLabel.text = this.system.power();
    this._skillItems.forEach((item, slot) => {
      item.data = { system: this.system.type, slot };
    });
    this._slots.forEach((piece, slot) => {
      piece.show(this.levels, slot);
    });
  }

  /** They come and go with the days of the server. */
  private _showOffers(): void {
    const { type, day } = this.system;
    this.tapActImg.visible = GameServer.serverOpenDay === day;
    this.btnUpLvDan.OnOpen(type);
  }

  /** Ends the automatic run. */
  stopRun(): void {
    this.isAutoUp = false;
    this.btnAuto.label = '自动升阶';
    TimerManager.ins().remove(this._step, this);
  }

  private get _skins(): SkinSystem {
    return skinSystems[this.system.skin];
  }

  private get _skillItems(): GrowthSkillItem[] {
    return this.skills.children as GrowthSkillItem[];
  }

  private get _slots() {
    return [this.equip0, this.equip1, this.equip2, this.equip3];
  }

  private _takeControls(): void {
    this.AddClick(this.btnLeft, () => this._browse(-1));
    this.AddClick(this.btnRight, () => this._browse(1));
    this.AddClick(this.btnWear, () => this._skins.wear(this._shownLook));
    this.AddClick(this.btnAuto, this._toggleRun);
    this.AddClick(this.btnSkin, () => {
      this.stopRun();
      GG.ViewManager.openUI('AllSkinMainPanel', this.system.skinPage);
    });
    this.AddClick(this.btnAttr, this._openElixirs);
    this.AddClick(this.powerLabel, () => {
      const groups = this.levels.attributeGroups(this._skins.skins().attributes());
      GG.ViewManager.open('ComAttrDetailPanel', 'ui_zqyh_zqxq', this.system.power(), groups);
    });
    this.AddClick(this.btnShowSoulAttr, () => {
      GG.ViewManager.open('RideSoulAttrShowWin', this.levels.stages, this.levels.stage, this.system.name);
    });
    this.AddClick(this.tapActImg, () => GG.ViewManager.openUI('DailyRankMainWin', 'DailyLimitBuyPanel'));
    this._skillItems.forEach((item, slot) => {
      this.AddClick(item, () => this._openSkill(slot));
    });
    this._slots.forEach((_, slot) => {
      this.AddClick(this._slots[slot]!, () => this._tapPiece(slot));
    });
  }

  // The shown stage

  private get _shownLook(): number {
    return lookOf(this.levels.rowOf(this.curSelectId));
  }

  /** The next stage can be looked at, too. */
  private get _lastShown(): number {
    return Math.min(this.levels.stage + 1, this.levels.topStage);
  }

  private _browse(direction: number): void {
    this.curSelectId = Math.max(1, Math.min(this.curSelectId + direction, this._lastShown));
    this._showStage();
  }

  private _showStage(): void {
    const { curSelectId: stage, levels, _shownLook: look } = this;
    const row = levels.rowOf(stage);
    this.labName.text = `${CommonUtils.Int2String(stage)}阶 ${row?.name ?? this._skins.skins().rowOf(look)?.name ?? ''}`;
    this.showLook(look);
    this.btnLeft.visible = stage > 1;
    this.btnRight.visible = stage < levels.topStage;
    UIHelper.setGray(this.btnRight, stage < this._lastShown);
    const isReached = levels.stage >= stage;
    const isWorn = this._skins.worn() === look;
    this.btnWear.visible = isReached && !isWorn;
    this.wearImg.visible = isWorn && (isReached || this.marksAhead);
  }

  /** The soul of the present stage, whichever is shown. */
  private _showSoul(): void {
    const { name } = this.system;
    const { stage } = this.levels;
    const isAwake = stage >= 2;
    this.labSoulTitle.text = isAwake ? `${Math.floor(stage / 2)}级 ${name}之魂` : '培养至2阶激活';
    const text = isAwake ? (this.levels.rowOf(stage)?.additionDesc ?? '') : `${name}之魂效果`;
    this.labSoulAttr.textFlow = TextFlowMaker.generateTextFlow(text);
  }

  private _showProgress(): void {
    const { levels } = this;
    const { isAtTop, progress } = levels;
    showSteps(this.attributes, levels.stageAttributes(), isAtTop ? [] : levels.stageAttributes(progress + 1));
    this.imgFull.visible = isAtTop;
    this.costGp.visible = this.bar.visible = !isAtTop;
    this.btnAuto.redPoint.visible = this.system.canStep();
    const row = levels.rowOf(levels.stage);
    if (row) Object.assign(this.bar, barOf(row, progress));
    const cost = levels.cost?.[0];
    if (!cost) return;
    this.costItem.setType(cost.id);
    this.costItem.setPrice(cost.count);
    this.costItem.setMyCount(GG.UserBag.GetCount(cost.id));
    this.getWay.SetJustLabel(cost.id);
  }

  /** A stage was reached, by steps or by a pill. */
  private _rose(): void {
    this.stopRun();
    this.celebrate();
    this.curSelectId = this.levels.stage;
    this._showStage();
  }

  protected celebrate(): void {
    const { stage } = this.levels;
    const [before, now] = [stage - 1, stage].map((one) => this.levels.rowOf(one));
    GG.ViewManager.open(
      'ComActAndAttrUp',
      this._skins.panel,
      AttrChangeType.UpLevel,
      [lookOf(now), lookOf(before)],
      beginningOf(now),
      beginningOf(before),
      [`${stage - 1}阶`, `${stage}阶`],
      TitleEffectType.UpGrade,
    );
  }

  // What hangs on the page

  private _openElixirs(): void {
    if (!this.runsOn.elixirs) this.stopRun();
    const { elixir, elixirs } = this.levels;
    GG.ViewManager.open('UseAttrDan', elixir, elixirs, this.system.elixirs);
  }

  private _openSkill(slot: number): void {
    GG.ViewManager.open(this.system.skillWindow, slot);
    if (!this.runsOn.skills) GG.MessageCenter.dispatch(MessageDef.GOTOOTHER_VIEW);
  }

  /** Puts on the better piece that the red dot announces; otherwise describes the worn one. */
  private _tapPiece(slot: number): void {
    const better = this._slots[slot]!.redPoint.visible ? this.levels.betterPiece(slot) : undefined;
    const worn = this.levels.pieces[slot];
    if (better) this.system.wearPiece(better.handle);
    else if (worn) GG.ViewManager.open('EquipComDetailedWin', worn);
    else GG.UserTips.InfoTip('暂无可装备物品');
  }

  // The automatic run

  private _toggleRun(): void {
    if (this.btnUpLvDan.CheckIsNeedUse()) return;
    if (this.isAutoUp) {
      this.stopRun();
      return;
    }
    this.isAutoUp = true;
    if (!this.asksFirst) this.btnAuto.label = this.stopText;
    if (this.checkBox.selected && !this.system.buysUnasked()) this._askToBuy();
    else this._run();
  }

  private _askToBuy(): void {
    ask({
      text: '材料不足，是否【消耗元宝】来自动购买？',
      onConfirm: () => {
        this.system.buyUnasked();
        // While the question was open, the player may have left or stopped the steps.
        if (this.m_IsOpen && this.isAutoUp) this._run();
      },
      onCancel: () => this.stopRun(),
      onUnanswered: () => this.stopRun(),
    });
  }

  private _run(): void {
    this.btnAuto.label = this.stopText;
    this._runStage = this.levels.stage;
    this.AddTimer(pace, 0, this._step);
  }

  private _step(): void {
    const { levels } = this;
    const cost = levels.cost?.[0];
    // The stage is complete, which a message is about to report.
    if (levels.stage !== this._runStage) return;
    if (!cost) {
      this.stopRun();
      if (this.topText) GG.UserTips.InfoTip(this.topText);
    } else if (!this._sent.canAdd(levels.stepsLeft, [cost])) return;
    else if (Checker.Data(cost, false)) this._send(0);
    else if (!this.checkBox.selected) {
      this.stopRun();
      GG.UserTips.InfoTip('材料不足，无法升阶');
      UserWarn.handleItemGetWay(cost.id, levels.restOfCost);
    } else if (canBuyRest(cost)) this._send(2);
    else this.stopRun();
  }

  private _send(autoBuy: 0 | 2): void {
    this.system.step(autoBuy);
    this._sent.add();
  }
}
