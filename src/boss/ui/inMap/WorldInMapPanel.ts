import { MonsterDataManager } from '../../../battle/records/MonsterDataManager';
import { monsterHead } from '../../../battle/records/monsterHead';
import { MessageDef } from '../../../core/events/MessageDef';
import { MoneyConst } from '../../../core/money/MoneyConst';
import { GG } from '../../../core/registry/GG';
import { GameServer } from '../../../core/time/GameServer';
import { checkBox } from '../../../engine/ui/CheckBox';
import { group } from '../../../engine/ui/Group';
import { label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { mayFight } from '../../../fight/mayFight';
import type { Sproto } from '../../../net/schema';
import { bossLife, wayOut } from '../../../shared/ranks/bossParts';
import { besideBattle, damageBoard } from '../../../shared/ranks/DamageBoard';
import { BaseEuiView } from '../../../ui/framework/BaseEuiView';
import { LayerManager } from '../../../ui/framework/LayerManager';
import { whole } from '../../../ui/framework/skinParts';
import { entryButton } from '../../../ui/widgets/small/dottedButtons';
import { panel } from '../../../ui/widgets/small/panel';
import { WorldBossPhase } from '../../world/BoPvPModel';

const line = { wordWrap: false, verticalCenter: 0 } as const;

const WorldBoRankSkin = skin(
  'WorldBoRankSkin',
  {},
  bossLife,
  panel(
    'gpFallen',
    { horizontalCenter: 0, top: 124, width: 440, height: 76, visible: false },
    label({
      text: '首领已被击败！\n挑战其他玩家，抢夺宝箱',
      look: 'heading',
      textAlign: 'center',
      left: 10,
      right: 10,
      verticalCenter: 0,
    }),
  ),
  damageBoard('Rank', besideBattle),
  group(
    'leftTime',
    { right: 8, top: 214, width: 210, height: 48 },
    panel(whole),
    label({ text: '剩余时间', look: 'number', left: 14, ...line }),
    label('Time', { look: 'heading', right: 14, ...line }),
  ),
  entryButton('rewardBtn', { icon: 'ui_sjsl_baoxiang', label: '抢夺宝箱', right: 16, top: 276 }),
  entryButton('ShowPvP', { icon: 'ui_sjsl_paihang', label: '伤害排行', right: 16, top: 388 }),
  checkBox('Auto', { label: '自动寻路', left: 12, bottom: 236 }),
  wayOut,
);

/** On the map of the world boss: how he stands, who strikes hardest, and the ways to him and back. */
export class WorldInMapPanel extends skinned(BaseEuiView, WorldBoRankSkin) {
  static override LAYER_LEVEL = LayerManager.UI_BATTLE;

  /** The boss at the time of entering. */
  protected mybossInfo: Sproto['sc_world_boss_rank_info_request'] | undefined;

  override OnOpen(): void {
    this.Auto.selected = true;
    this.mybossInfo = GG.BossModel.MyInfo;
    GG.BossModel.sendWorldBoss();
    this._listen();
    this._tellAuto();
    this._enterPhase();
    this._checkRevive();
    for (const show of [this.showRanking, this._showBoss, this._showPhase]) this.follow(show);
    this.AddLoopTimer(1000, this._countDown);
  }

  override OnClose(): void {
    GG.ViewManager.close('WorldBoPvPPanel');
    GG.ViewManager.close('ComRebirthPanel');
  }

  private _listen(): void {
    this.AddClick(this.Rank.detail, () => GG.ViewManager.open('WorldBossRankBg'));
    this.AddClick(this.ShowPvP, () => GG.ViewManager.open('WorldBossRankBg'));
    this.AddClick(this.rewardBtn, () => GG.ViewManager.open('WorldBoPvPPanel'));
    this.AddClick(this.Back, this._leave);
    this.AddChange(this.Auto, this._tellAuto);
    this.observe(MessageDef.WORLD_BOSSPVP_UPDATE, this._enterPhase);
    this.observe(MessageDef.WORLD_BOSS_REBIRTH, this._checkRevive);
    this.observe(MessageDef.ACTIVITY_SPECIAL_ENTITY_TRIGGER, this._challenge);
    this.observe(MessageDef.ACTIVITY_MAP_CLICK_DECISIVE_PLAYER, this._challenge);
  }

  protected showRanking(): void {
    const { WorldList, MyRankValue, MyDamage } = GG.BossModel;
    this.Rank.show(WorldList, String(MyRankValue), MyDamage);
  }

  private _showBoss(): void {
    const { type = 1 } = this.mybossInfo ?? {};
    const boss = MonsterDataManager.ins().GetMonInfo(GG.Config.GlobalBossCopyConfig?.[type]?.[0]?.bossid ?? 0);
    this.adNameLabel.text = boss?.name ?? '';
    this.adIconImage.source = monsterHead(boss);
    this.adHPBar.maximum = GG.BossModel.worldBossMaxHp;
    this.adHPBar.value = GG.BossModel.worldBossNowHp;
  }

  /** When the boss has fallen, players go for each other's boxes. */
  private _showPhase(): void {
    const areBoxesOpen = GG.BoPvPModel.State === WorldBossPhase.Boxes;
    this.ShowPvP.visible = this.rewardBtn.visible = this.gpFallen.visible = areBoxesOpen;
    this.Auto.visible = this.Rank.visible = !areBoxesOpen;
    this.gpAD.visible = !areBoxesOpen && GG.BossModel.worldBossNowHp > 0;
  }

  private _enterPhase(): void {
    const { State } = GG.BoPvPModel;
    if (State === WorldBossPhase.Boxes) {
      this.Auto.selected = false;
      this._tellAuto();
      GG.ViewManager.close('ComRebirthPanel');
    } else if (State === WorldBossPhase.Over) this._leave();
  }

  /** Tells the map to walk the player to the boss. */
  private _tellAuto(): void {
    GG.MessageCenter.dispatch(MessageDef.AUTOFIGHT, this.Auto.selected);
  }

  /** To the end of the phase. */
  private _countDown(): void {
    this.Time.text = String(Math.max(0, GG.BoPvPModel.Time - GameServer.serverTime));
  }

  private _challenge(): void {
    if (!mayFight()) GG.UserTips.InfoTip('当前处于副本中，无法挑战');
    else if (GG.BoPvPModel.ShowWorldBoss() && GG.BossModel.WorldBossState()) GG.BossModel.sendWorldBossJoin();
  }

  /** Whoever has fallen waits, or pays. */
  private _checkRevive(): void {
    const left = GG.BossModel.wBossRebirthTime - GameServer.serverTime;
    if (left <= 0 || !GG.BoPvPModel.ShowWorldBoss()) return;
    const cost = { type: 0, id: MoneyConst.yuanbao, count: GG.Config.GlobalBossConfig?.yuanbao ?? 0 };
    const revive = () => GG.BossModel.sendWorldBossRebirth();
    GG.ViewManager.open('ComRebirthPanel', left, cost, revive, this._leave, this);
  }

  private _leave(): void {
    GG.ActivityCityModel.leave();
    GG.ViewManager.close('WorldBoPvPPanel');
  }
}
