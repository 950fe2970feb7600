/*
 * Runs the battle screen: it fills the skin's parts from the fight model and leaves heads, chops,
 * banners and skills to helpers. initUI builds the helpers, and OnOpen clears the last battle's
 * traces, starts listening and fills the screen, with _enter adding what needs a map.
 * Notifications of the battle go mostly to SideHeads, while updates of single fighters are
 * gathered in _changed and drawn together in commitProperties. OnClose stops the notifications and
 * closes the inner views, since the screen itself lives on.
 */
import { FightResultType } from '../../../battle/constants/battle';
import { FightType } from '../../../battle/constants/FightType';
import type { FightCtrlInfo } from '../../../battle/engine/FightCtrlInfo';
import { currentFight } from '../../../battle/models/currentFight';
import { type FightListener, FightNotify } from '../../../battle/models/FightNotify';
import { Deblocking } from '../../../core/deblocking/Deblocking';
import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { MessageDef } from '../../../core/events/MessageDef';
import { leftBattles } from '../../../core/funcopen/autoChallenges';
import { CommonUtils } from '../../../core/helpers/CommonUtils';
import { LocationProperty } from '../../../core/host/LocationProperty';
import { ask, openRecharge } from '../../../core/registry/dialogs';
import { GG } from '../../../core/registry/GG';
import { serverClock } from '../../../core/time/serverClock';
import { skinned } from '../../../engine/ui/skin';
import { GeneralConst } from '../../../general/constants/GeneralConst';
import type { Sproto } from '../../../net/schema';
import { FightGuideConfig } from '../../../scene/FightGuideConfig';
import { GameScene } from '../../../scene/map/GameScene';
import type { BaseEuiView } from '../../../ui/framework/BaseEuiView';
import { LayerManager } from '../../../ui/framework/LayerManager';
import { UserWarn } from '../../../ui/tips/UserWarn';
import { createClip } from '../../../ui/widgets/clips';
import { GameConst } from '../../GameConst';
import { skipPower } from '../../model/FightAutoSkipAssist';
import type { GuideFightModel } from '../../model/GuideFightModel';
import { BattleStatisticsAssist } from '../../result/BattleStatisticsAssist';
import { FightUIBase } from '../FightUIBase';
import { FubenSkillView } from '../skills/FubenSkillView';
import type { SkillImgShowPanel } from '../splash/SkillImgShowPanel';
import { Banner } from './Banner';
import { battleName } from './battleName';
import { ChopCounter } from './ChopCounter';
import { FubenTopPlanelSkin } from './FubenTopSkin';
import { SideHeads } from './SideHeads';

const BOUTS = ['ui_zd_bq_sz', 'ui_zd_bq_zz', 'ui_zd_bq_mz'];
/**
 * Fights in which the button for the lineup stays hidden, whatever the player's level.
 */
const noLineups: readonly FightType[] = [FightType.CrossTeamFb, FightType.GuildBoss, FightType.SiShuiGuan];
/** Where the count of chops, whose ground begins further left, leaves the player's own statistics readable. */
const besideStatistics = 264;

/** The screen of every battle. It is made once and kept. */
export class FubenTopPlanel extends skinned(FightUIBase, FubenTopPlanelSkin) implements Partial<FightListener> {
  static override LAYER_LEVEL = LayerManager.UI_BATTLE;
  /**
   * The state that was last sent out. It is static, so it outlasts a single opening of the screen.
   */
  static isShowBtns = true;

  /** Bouts of the present battle. */
  battleIdx = 0;
  /** Windows that were opened from here and close with it. */
  readonly alertUIs: BaseEuiView[] = [];
  /**
   * This and the helpers below are made in initUI, which hands them parts of the skin; OnOpen
   * counts on them.
   */
  skill!: FubenSkillView;
  private _heads!: SideHeads;
  private _chops!: ChopCounter;
  private _coming!: Banner;
  private _shell!: Banner;
  private _bout!: Banner;
  /** Fighters whose heads must be updated before the next frame: once, however many hits fall in one. */
  private readonly _changed = new Set<number>();

  /** Tells everyone whether the buttons of the battle are to be seen. */
  static showAndHideMainBtns(isShown: boolean, isForced = false): void {
    // A repeated state is sent just when forced, as UpdateContent does so that listeners hear it
    // again.
    if (isShown === FubenTopPlanel.isShowBtns && !isForced) return;
    FubenTopPlanel.isShowBtns = isShown;
    GG.MessageCenter.dispatch(MessageDef.FIGHT_UI_SHOW_HIDE, isShown);
  }

  /**
   * Asked for at each click, because SideHeads replaces its list when another enemy is shown.
   */
  get specAttrs() {
    return this._heads.specAttrs;
  }

  protected override initUI(): void {
    this.skill = new FubenSkillView(this.gpHeji, this.skillList, this.cbAutoJointSkill);
    this._heads = new SideHeads(this, GG.getFightModel()!);
    this._chops = new ChopCounter(this);
    // The number is the width by which Banner centres: on a stage 720 wide the picture comes to
    // rest at floor((720 - 645) / 2) = 37.
    this._coming = new Banner(this.bossComing, 645);
    this._shell = new Banner(this.bossShell, 645);
    this._bout = new Banner(this.imgPlayerExchange, 308);
    this.baguaSkillItem.bindCheckBox(this.cbAutoJointSkill);
    this.leftBattleStatistics.visible = this.rightBattleStatistics.visible = false;
    this.god.iconImg = 'tyzy_huobi1';
    this.yb.iconImg = 'tyzy_huobi3';
    this.byb.iconImg = 'tyzy_huobi8';
    this.god.setAddBtn(true);
    this.byb.setAddBtn(false);
    // Everywhere else the host page's own buttons would cover it.
    if (LocationProperty.SmallSys()) this.gpButtons.addChildAt(this.btnQuit, 0);
  }

  override OnOpen(): void {
    const { gpBossRight, btnInspire, btnSkip, baguaSkillItem, dunshuSkill } = this;
    // Hides what the last battle left. For gpBossRight this is more than looks: SideHeads writes
    // the enemy's name and picture only while that group is hidden, so a visible one would keep
    // the former enemy.
    for (const part of [gpBossRight, btnInspire, btnSkip, baguaSkillItem, dunshuSkill]) {
      part.visible = false;
    }
    for (const banner of [this._coming, this._shell, this._bout]) banner.stop();
    this.battleIdx = 0;
    // Must come before UpdateContent, which can already show armour; a later reset would hide it
    // again.
    this._heads.reset();
    this._listen();
    // In a running battle UpdateContent calls step as well, so the time is right before the first
    // tick.
    this.AddTimer(1000, 0, this.step);
    this.skill.show();
    this.yb.setAddBtn(!LocationProperty.UnRecharge());
    this.UpdateContent();
    const { _showMoney, _showLevel, _showInspiration, _showFirstRecharge } = this;
    for (const show of [_showMoney, _showLevel, _showInspiration, _showFirstRecharge]) this.follow(show);
    this.cbAutoJointSkill.selected = GameConst.AutoJoint;
    // Outside a map there is nothing to enter: armour, book skills and statistics are left alone,
    // and UpdateContent has returned early too.
    if (this._fight.isInMap()) this._enter();
  }

  override OnClose(): void {
    // Each OnOpen registers again; without this a closed screen would go on drawing the battle.
    FightNotify.n.unregister(this);
    this.skill.hide();
    this._chops.stop();
    // The flag is static, so buttons hidden during this battle have to be brought back here.
    FubenTopPlanel.showAndHideMainBtns(true);
    const { baguaSkillItem, dunshuSkill, leftBattleStatistics, rightBattleStatistics, bossView } = this;
    for (const view of [baguaSkillItem, dunshuSkill, leftBattleStatistics, rightBattleStatistics, bossView]) {
      view.DoClose();
    }
    // The list is emptied before the windows close, so the next battle starts with none.
    for (const window of this.alertUIs.splice(0)) window.CloseSelf();
  }

  /** Kept for the next battle. */
  override destoryView(): void {}

  updateCtl(ctl: FightCtrlInfo | undefined): void {
    this.skill.updateCtl(ctl);
    this.baguaSkillItem.bindCtl(ctl);
  }

  /**
   * Looked up at each use. A registered fight model is a precondition of nearly everything here.
   */
  private get _fight() {
    return GG.getFightModel()!;
  }

  private _listen(): void {
    this.AddClick(this.god, () => UserWarn.handleItemGetWay(1));
    this.AddClick(this.yb, openRecharge);
    this.AddClick(this.btnFirstRecharge, openRecharge);
    this.AddClick(this.btnQuit, this._quit);
    this.AddClick(this.btnInspire, this._inspire);
    this.AddClick(this.btnSkip, () => Deblocking.Check(DeblockingType.TYPE_2133) && this._fight.sendFightSkip());
    this.AddClick(this.imgRestraint, () => GG.ViewManager.open('GeneralZhenRongRestraintPanel'));
    this.AddClick(this.btnPlayerShowAttr, () => GG.ViewManager.open('FightShowAttrsWin', this.specAttrs));
    this.AddChange(this.cbAutoJointSkill, () => {
      GameConst.AutoJoint = this.cbAutoJointSkill.selected === true;
    });
    // Nothing is drawn yet: invalidateProperties brings on commitProperties, which works through
    // the set.
    this.observe(MessageDef.FIGHT_SPECIAL_ENTITY_UPDATE, (handler) => {
      this._changed.add(handler);
      this.invalidateProperties();
    });
    this.observe(MessageDef.FIGHT_SPECIAL_BUFF_ADD, (id) => this._announce(2, id));
    this.observe(MessageDef.FIGHT_CHOP_NUM_ADD, () => this._chops.grow());
    this.observe(MessageDef.SHELLAWARD_NEW, this._showShell);
    FightNotify.n.register(this);
  }

  private _enter(): void {
    const { _fight: fight } = this;
    // A handler without a fighter does no harm, since showArmor passes over it.
    for (const handler of [fight.getMainPlayer(), fight.getEnemyPlayer(), fight.getBossHandler()]) {
      this._heads.showArmor(handler);
    }
    // Has to precede showEnemy: opening the boss view hides it and forgets its boss, and showEnemy
    // makes it visible again when the enemy is one.
    this.bossView.DoOpen();
    if (fight.getFightType() !== FightType.SiShuiGuan) {
      this.baguaSkillItem.DoOpen();
      this.dunshuSkill.DoOpen();
      this.baguaSkillUpdate();
    }
    this._heads.showEnemy();
    this._chops.show();
    this._openStatistics();
  }

  // What the battle tells

  updateFightMainPlayer(): void {
    this.UpdateContent();
  }

  updateFightRole(): void {
    this._heads.showOwn();
  }

  updateFightBoss(): void {
    this._heads.showEnemy();
  }

  updateCurFightBoss(): void {
    this._heads.showEnemy();
  }

  bossComeOn(): void {
    // The map may be seen much later, so whether the screen is still open is asked at that moment.
    GameScene.GetMap().whenSeen(() => this.isShow() && this._coming.slide());
    if (FightGuideConfig.IsGuide) GG.MessageCenter.dispatch(MessageDef.BOSS_STRIKE_FIGHT);
  }

  /** From the fourth bout on there is no picture. */
  playerExchange(): void {
    // Counted first, so the first call makes it 1 and takes BOUTS[0]. The fourth looks for
    // BOUTS[3], finds nothing and slides an empty picture.
    this.battleIdx++;
    this.imgPlayerExchange.source = BOUTS[this.battleIdx - 1] ?? '';
    this._bout.slide();
  }

  baguaSkillUpdate(): void {
    const { baguaSkill, dunshuSkill: books, actDunshuskill: active } = this._fight;
    // _enter does not open the two views in this kind of fight, so updates must not make them
    // visible.
    if (this._fight.getFightType() === FightType.SiShuiGuan) return;
    this.baguaSkillItem.visible = baguaSkill !== undefined;
    this.baguaSkillItem.UpdateSkillData(baguaSkill);
    this.dunshuSkill.visible = books.length > 0 || active !== undefined;
    this.dunshuSkill.UpdateSkillData(books, active);
  }

  damageEntity(damage: Sproto['sc_scene_entity_damage_request']): void {
    this._heads.hurt(damage);
  }

  updateFightSuperArmor(handler: number): void {
    this._heads.showArmor(handler);
  }

  /** Skills of books, and those that follow hits in a row, are announced. */
  updateFightSkillID(handler: number, skillId: number): void {
    const { _fight: fight } = this;
    if (!fight.isInMap() || fight.getMainGeneral() < 1) return;
    const thing = fight.findDataByID(handler);
    // An unknown fighter, or one that is not isSelf, gives undefined here and is therefore not
    // announced.
    const skill = thing?.isSelf ? thing.skill?.findSkill(skillId) : undefined;
    if (skill?.isDunshu || skill?.isChopSkill) this._announce(1, skillId);
  }

  /**
   * A panel that is already shown gets the new id instead of being opened again. Mode 1 goes with
   * the id of a skill, mode 2 with that of a buff.
   */
  private _announce(mode: number, id: number): void {
    const { ViewManager } = GG;
    const open = ViewManager.isShow('SkillImgShowPanel') && ViewManager.getView('SkillImgShowPanel');
    if (open) (open as SkillImgShowPanel).SetSkillShow(mode, id);
    else ViewManager.open('SkillImgShowPanel', mode, id);
  }

  // What is shown

  protected override commitProperties(): void {
    super.commitProperties();
    // Each handler is looked up now and not when the message came, so the heads show the latest
    // state.
    for (const handler of this._changed) this._heads.showSpecial(handler);
    this._changed.clear();
  }

  /**
   * Redraws what depends on the kind of battle, then both heads and the time. Outside a map it
   * changes nothing.
   */
  UpdateContent(): void {
    const { _fight: fight } = this;
    if (!fight.isInMap()) return;
    const type = fight.getFightType();
    this.btnInspire.visible = fight.showInspire();
    const instance = fight.fightInfo?.fubenID ?? 0;
    this.lbFBName.text = battleName(type, instance);
    const power = skipPower(type, instance);
    // A threshold of 0 means no skipping at all. With 5000, a power of 4999 hides the button and
    // 5000 shows it.
    this.btnSkip.visible = power > 0 && GG.actorModel.power >= power;
    // Without a configured level the default is Infinity, which no player reaches, so the lineup
    // stays hidden.
    const { zhenrongShow = Infinity } = GG.Config.petbaseConfig ?? {};
    const hasLineup = zhenrongShow <= GG.actorModel.level && !noLineups.includes(type);
    this.imgRestraint.parent!.visible = hasLineup;
    if (hasLineup) {
      this.imgRestraint.source = GeneralConst.GetImgRestraintStr(GG.GeneralModel.GetZhenRongRestraintIndex());
    }
    FubenTopPlanel.showAndHideMainBtns(FubenTopPlanel.isShowBtns, true);
    this._heads.showOwn();
    this._heads.showEnemy();
    this.step();
  }

  /** The time that is left. The first battle of a new player has no other end. */
  protected step(): void {
    const { _fight: fight } = this;
    // Both are seconds on the server's clock: an end at 1060 and a clock at 1000 leave 60. A
    // passed end, or a missing fightInfo, gives 0.
    const left = Math.max(0, (fight.fightInfo?.time ?? 0) - serverClock.seconds);
    this.imgTime.text = left;
    if (left === 0 && FightGuideConfig.IsGuide) (fight as GuideFightModel).fightOver();
  }

  private _showMoney(): void {
    const { gold, yb, byb } = GG.actorModel;
    this.god.label = CommonUtils.overLength(gold);
    this.yb.label = CommonUtils.overLength(yb);
    this.byb.label = CommonUtils.overLength(byb);
  }

  private _showLevel(): void {
    // In other kinds of battle the label keeps what SideHeads wrote.
    if (this._fight.getFightType() === FightType.Exp) this.txtMainPetLv.text = `Lv.${GG.actorModel.level}`;
  }

  private _showInspiration(): void {
    const bonus = this._fight.getInspireHurt();
    this.InspireHardText.text = `鼓舞伤害+${bonus}`;
    // The bonus is text, so having none must be compared as '0%' and not as a number.
    this.InspireHardText.visible = bonus !== '0%';
  }

  private _showFirstRecharge(): void {
    const { firstRechargeGp: place } = this;
    place.visible = !GG.RechargeModel.IsFirstRecharged() && !LocationProperty.UnRecharge();
    const name = 'eff_ui_shouchongrukou_zgl';
    // The clip is found again by its name, so it is made once, and not before the place is
    // visible.
    if (!place.visible || place.getChildByName(name)) return;
    const clip = place.addChild(createClip());
    clip.name = name;
    clip.x = clip.y = 42;
    clip.loadUIEftLoop(name);
  }

  private _showShell(): void {
    // The rewards wait for the end of the slide. If the banner is stopped or restarted before
    // that, this callback goes with its tween and nothing opens.
    this._shell.slide(() => {
      if (GG.RechargeModel.HaveShell()) GG.ViewManager.open('BossShellRewardsPanel');
    });
  }

  private _openStatistics(): void {
    const { leftBattleStatistics: left, rightBattleStatistics: right } = this;
    const mode = BattleStatisticsAssist.IsShowTypeByFBType(currentFight.fbType, false);
    left.isSelf = true;
    // In mode 2 the right panel is for the other side, with the player's own on the left. In mode
    // 1 it stands alone and shows his own.
    right.isSelf = mode !== 2;
    left.SetInfo(false);
    right.SetInfo(true);
    // Each panel is paired with the lowest mode that shows it: 0 closes both, 1 opens the right
    // one, 2 opens both.
    for (const [panel, least] of [
      [right, 1],
      [left, 2],
    ] as const) {
      panel.visible = mode >= least;
      if (panel.visible) panel.DoOpen();
      else panel.DoClose();
    }
    this.gpChops.left = left.visible ? besideStatistics : 0;
  }

  // What the player does

  private _inspire(): void {
    const window = GG.ViewManager.open('FightInspirePanle');
    // Pressing the button again may give the same window, which is noted once so that OnClose
    // closes it once.
    if (window && !this.alertUIs.includes(window)) this.alertUIs.push(window);
  }

  private _quit(): void {
    const { _fight: fight } = this;
    const { fightInfo } = fight;
    if (fight.getFightState() !== FightResultType.Fighting) return;
    const isGuildBoss = fight.getFightType() === FightType.GuildBoss;
    const text = isGuildBoss ? '提前退出战斗将不能获得奖励，是否确认退出？' : '是否退出战斗？';
    ask({
      text: `|C:0xFFFFFF&T:${text}`,
      // fightInfo is compared by identity with the one at the time of asking, so a question from
      // one battle cannot end the next.
      holds: () => this._fight.isFighting() && this._fight.fightInfo === fightInfo,
      onConfirm: () => this._leave(),
    });
  }

  private _leave(): void {
    // Read before finishFight, so that the answer does not depend on what that call does to
    // currentFight.
    const isWorldBoss = currentFight.fbType === FightType.WorldBoss;
    leftBattles.add(currentFight.fbType);
    this._fight.finishFight();
    // For other battles the screen is not closed here. A world boss must also be left in
    // ActivityCityModel, and the screen goes at once.
    if (!isWorldBoss) return;
    GG.ActivityCityModel.leave();
    this.CloseSelf();
  }
}
