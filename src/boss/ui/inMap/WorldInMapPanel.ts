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
import { GameScene } from '../../../scene/map/GameScene';
import { bossLife, wayOut } from '../../../shared/ranks/bossParts';
import { besideBattle, damageBoard } from '../../../shared/ranks/DamageBoard';
import { BaseEuiView } from '../../../ui/framework/BaseEuiView';
import { LayerManager } from '../../../ui/framework/LayerManager';
import { GameMapChildType } from '../../../ui/framework/mapHost';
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
  /** When the phase ends, in server seconds. */
  private times = 0;

  override OnOpen(): void {
    this.Auto.visible = this.Rank.visible = true;
    this.ShowPvP.visible = this.rewardBtn.visible = this.gpFallen.visible = false;
    this.Auto.selected = true;
    this.mybossInfo = GG.BossModel.MyInfo;
    GG.BossModel.sendWorldBoss();
    this._listen();
    this.refreshList();
    this.refreshMine();
    this._checkRevive();
    this._takeTime();
    this.AddTimer(1000, 0, this._countDown);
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
    this.observe(MessageDef.WORLD_BOSS_UPDATE_HURT, () => {
      this.refreshList();
      this.refreshMine();
    });
    this.observe(MessageDef.WORLD_BOSS_UPDATE, this.refreshMine);
    this.observe(MessageDef.WORLD_BOSS_UPDATE_MYRANK, this.refreshMine);
    this.observe(MessageDef.WORLD_BOSSPVP_UPDATE, () => {
      this._takeTime();
      this.refreshMine();
    });
    this.observe(MessageDef.WORLD_BOSS_REBIRTH, this._checkRevive);
    this.observe(MessageDef.WORLD_BOSS_DEATH, () => {
      this.gpAD.visible = false;
    });
    this.observe(MessageDef.ACTIVITY_SPECIAL_ENTITY_TRIGGER, this._challenge);
    this.observe(MessageDef.ACTIVITY_MAP_CLICK_DECISIVE_PLAYER, this._challenge);
  }

  /** The hardest blows first. */
  protected refreshList(): void {
    const { WorldList } = GG.BossModel;
    WorldList.sort((one, other) => (other.damage ?? 0) - (one.damage ?? 0));
    this.Rank.showList(WorldList);
  }

  protected refreshMine(): void {
    this._tellAuto();
    if (GameScene.GetCurMap() !== GameMapChildType.Fight) this._followPhase();
    this._showBoss();
    this.Rank.showMine(GG.BossModel.MyRankValue, GG.BossModel.MyDamage);
  }

  private _showBoss(): void {
    const { type = 1 } = this.mybossInfo ?? {};
    const boss = MonsterDataManager.ins().GetMonInfo(GG.Config.GlobalBossCopyConfig?.[type]?.[0]?.bossid ?? 0);
    this.adNameLabel.text = boss?.name ?? '';
    this.adIconImage.source = monsterHead(boss);
    this.adHPBar.maximum = GG.BossModel.worldBossMaxHp;
    this.adHPBar.value = GG.BossModel.worldBossNowHp;
  }

  private _followPhase(): void {
    const { State } = GG.BoPvPModel;
    if (State === WorldBossPhase.Boxes) this._showBoxes();
    else if (State === WorldBossPhase.Over) this._leave();
  }

  /** The boss has fallen: from now on players go for each other's boxes. */
  private _showBoxes(): void {
    this.Auto.visible = this.Auto.selected = false;
    this.ShowPvP.visible = this.rewardBtn.visible = this.gpFallen.visible = true;
    this._tellAuto();
    this.gpAD.visible = this.Rank.visible = false;
    GG.ViewManager.close('ComRebirthPanel');
  }

  /** Tells the map to walk the player to the boss. */
  private _tellAuto(): void {
    GG.MessageCenter.dispatch(MessageDef.AUTOFIGHT, this.Auto.selected);
  }

  private _takeTime(): void {
    this.times = GG.BoPvPModel.Time;
    this._countDown();
  }

  private _countDown(): void {
    if (this.times > 0) this.Time.text = String(Math.max(0, this.times - GameServer.serverTime));
  }

  private _challenge(): void {
    if (!mayFight()) GG.UserTips.InfoTip('当前处于副本中，无法挑战');
    else if (GG.BoPvPModel.State === WorldBossPhase.Boxes) this._showBoxes();
    else if (GG.BossModel.WorldBossState()) GG.BossModel.sendWorldBossJoin();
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
