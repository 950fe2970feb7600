import { FightType } from '../../../battle/constants/FightType';
import { currentFight } from '../../../battle/models/currentFight';
import { rowsOf } from '../../../config/tables';
import { Deblocking } from '../../../core/deblocking/Deblocking';
import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { getStage } from '../../../engine/display/Stage';
import { clock } from '../../../engine/time/clock';
import { group } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { bossButton, keepWords } from '../../../shared/dungeons/BossButton';
import { demandsOfBoss, isGoalReached, stageGoal } from '../../../shared/dungeons/stageGoal';
import { BaseView } from '../../../ui/framework/BaseView';
import { LayerManager } from '../../../ui/framework/LayerManager';
import { whole } from '../../../ui/framework/skinParts';
import { itemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { AutoDoCheckBox } from '../../../ui/widgets/timing/AutoDoCheckBox';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { sideButton } from '../../city/ui/sideButtons';
import { watchWindows } from '../../main/coveredByWindows';

/** Milliseconds on the field before the next boss is challenged: for a tap, and for what it has opened. */
const [rest, longRest] = [5000, 30_000];

const StageBossSkin = skin(
  'StageBossSkin',
  { width: 300, height: 156 },
  group(
    { width: 212, right: 0, top: 0, bottom: 0 },
    image({ source: 'ui_zjm_bossdi', ...whole }),
    group(
      'gd',
      { left: 12, right: 12, top: 6, height: 44 },
      itemBaseNotName('rewardItem', { left: 0, verticalCenter: 0, scaleX: 0.44, scaleY: 0.44 }),
      label('dayReward', { look: 'number', left: 50, verticalCenter: 0, wordWrap: false }),
      group(
        'getGroup',
        { ...whole, touchEnabled: true, touchThrough: false },
        label({ text: '领取', look: 'outlined', textColor: 0x66d266, right: 4, verticalCenter: 0 }),
      ),
    ),
    bossButton('boss', { left: 10, right: 10, bottom: 8 }),
  ),
  sideButton('btnAutoFight', { icon: 'ui_zjm_zidong', label: '自动', left: 8, bottom: 4 }),
  group(
    'gpEffZD',
    { left: 0, bottom: 4, width: 82, height: 84, touchEnabled: true, touchThrough: false },
    image({ source: 'ui_zjm_zidong', width: 60, height: 60, left: 11, top: 0 }),
    group('zdWords', { width: 0, height: 0, left: 41, bottom: 14, scaleX: 0.3, scaleY: 0.3 }),
  ),
);

/** The boss of the stage: how many waves are still before him, the goal behind him, and whether he is fought at once. */
export class StageBossView extends skinned(BaseView, StageBossSkin) {
  /** He is challenged without a tap as soon as he comes. */
  isAuto = false;
  private _restsSince = 0;
  private _hasPopup = false;
  private _stopWatching = () => {};

  override OnOpen(): void {
    this._restsSince = clock.now;
    // A popup gives him time anew when it comes, and when it has gone.
    this._stopWatching = watchWindows([LayerManager.UI_Main, LayerManager.UI_Popup], () => {
      const hasPopup = LayerManager.HasPopup();
      if (hasPopup !== this._hasPopup) this._restsSince = clock.now;
      this._hasPopup = hasPopup;
    });
    for (const control of [this.boss.btnChallenge, this.getGroup]) {
      this.AddClick(control, () => GG.ViewManager.open('fightBossInfoView'));
    }
    for (const control of [this.btnAutoFight, this.gpEffZD]) this.AddClick(control, this._switchAuto);
    this.observe(MessageDef.FIGHT_START, this._checkOtherFight);
    this.observe(MessageDef.Now_Kill_Monter, this._wave);
    keepWords(this.zdWords, 'eff_zidong', true);
    this._checkOtherFight();
    this._checkLastBattle();
    this.follow(this._showGoal);
    this.follow(() => this.boss.Show());
  }

  override OnClose(): void {
    this._stopWatching();
  }

  /** Until the rewards for staying online are taken, they stand in its place. */
  private _showGoal(): void {
    const goal = hasAllOnlineRewards() ? stageGoal() : undefined;
    this.gd.visible = goal !== undefined;
    if (!goal) return;
    this.dayReward.text = `${Math.max(1, GG.UserFb.guanqiaID)}/${goal.condition}关`;
    this.rewardItem.data = goal.reward[0];
    this.getGroup.visible = isGoalReached(goal);
  }

  /** A wave was beaten. Whoever has not the level for the boss is told so once. */
  private _wave(beaten: number): void {
    if (!this.isAuto || beaten < (GG.UserFb.bossNeedWave || 1)) return;
    const { level } = demandsOfBoss();
    if (GG.actorModel.level < level) {
      GG.UserTips.InfoTip(`${level}级可挑战`);
      this._setAuto(false);
    } else if (this._isRested()) GG.getFightModel()?.sendBoss();
  }

  // Without a tap

  /** Nobody is called away from what he does. But what has opened by itself keeps nobody who has gone from his battles. */
  private _isRested(): boolean {
    if (!this._hasPopup) return clock.now - this._restsSince >= rest;
    return clock.now - Math.max(this._restsSince, getStage().usedAt) >= longRest;
  }

  private _switchAuto(): void {
    const isUnlocked = Deblocking.Check(GG.Config.ChaptersCommonConfig?.aotoAtkOpen ?? DeblockingType.None);
    this._setAuto(isUnlocked && !this.isAuto);
    if (isUnlocked) GG.UserFb.sendSetAuto(this.isAuto);
  }

  /** Whoever went to another fight wants to choose again. */
  private _checkOtherFight(): void {
    const isOther = ![FightType.Scene, FightType.FBoss].includes(currentFight.fbType);
    // A battle that is still running reads it.
    if (isOther && !GG.getFightModel()?.isInMap()) currentFight.fbType = FightType.Scene;
    this._setAuto(this.isAuto && !isOther);
  }

  /** Whoever has lost, or left the battle, goes on by hand. */
  private _checkLastBattle(): void {
    if (GG.RaidModel.isWin ?? true) return;
    GG.RaidModel.isWin = undefined;
    this._setAuto(false);
  }

  private _setAuto(isAuto: boolean): void {
    this.isAuto = isAuto;
    AutoDoCheckBox.RecordAutoSet(FightType.FBoss, isAuto);
    UIHelper.SetVisible(this.gpEffZD, isAuto);
    UIHelper.SetVisible(this.btnAutoFight, !isAuto);
  }
}

const hasAllOnlineRewards = (): boolean =>
  rowsOf(GG.Config.onlineRewardCardConfig).every(({ id }) => GG.FuliModel.IsGetOnlineAwrad(id));

export const stageBossView = part(StageBossView);
