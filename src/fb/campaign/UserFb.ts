import { ActorModel } from '../../actor/ActorModel';
import { FightType } from '../../battle/constants/FightType';
import { type FightListener, FightNotify } from '../../battle/models/FightNotify';
import { MonsterDataManager } from '../../battle/records/MonsterDataManager';
import { Deblocking } from '../../core/deblocking/Deblocking';
import { DeblockType } from '../../core/deblocking/DeblockType';
import { MessageDef } from '../../core/events/MessageDef';
import { noteRead } from '../../core/events/reads';
import { GameLogUtil } from '../../core/host/GameLogUtil';
import { LocationProperty } from '../../core/host/LocationProperty';
import { showGame } from '../../core/host/launcher';
import { CDNType, ResCDNUpTime } from '../../core/host/ResCDNUpTime';
import { RoleMgr } from '../../core/login/RoleMgr';
import { toRewards } from '../../core/money/toRewards';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { mayFight } from '../../fight/mayFight';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { GameMapType } from '../../scene/constants/GameMapType';
import { GameScene } from '../../scene/map/GameScene';

type StageInfo = Sproto['sc_raid_chapter_init_info_request'];

const done = 1;

/** The campaign: the player's stage and its waves. It also has the requests that all dungeons share. */
export class UserFb extends BaseSystem implements Partial<FightListener> {
  /**
   * The last challenge of a material dungeon, so that its page can be opened at the same place: its list, and the
   * position in each list.
   */
  static IsMaterialFb = true;
  static NowFb = 0;
  static NowAdvancedFb = 0;

  /** The stage that is not passed yet; -1 until the server has told. */
  guanqiaID = -1;
  /** The next goal of the campaign, a row of `MilestonesConfig`. */
  stageTargetId = 1;
  /** What the server last told of the stage. */
  config: StageInfo | undefined;

  /** From when on idle income counts, in server seconds. */
  mProfitPro = 0;
  /** When the player had signed in, as the server knows it. */
  mLoginTime = 0;
  /** Whether the older page of the stage challenges the boss automatically. */
  customAutoBool = false;
  /** The list that the ranks beside a dungeon show. */
  rankType = 0;
  /** Quick sweeps that are done and allowed, as they were after the last one. */
  wipeInfo: Sproto['cs_raid_sweep_info_response'] | undefined;
  private _waves = 0;

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_raid_chapter_drop_times, ({ droptimes = 0 }) => {
      this.mProfitPro = droptimes;
      GG.MessageCenter.dispatch(MessageDef.HANG_DROP_TIMES, droptimes);
    });
    this.regNetMsg(S2cProtocol.sc_raid_chapter_offline_reward, this.doOfflineReward);
    this.regNetMsg(S2cProtocol.sc_raid_chapter_init_info, this._takeStage);
    GG.GameSocket.AddHandler(S2cProtocol.sc_raid_chapter_wave_data, this._takeWaves, this);
    FightNotify.n.register(this);
  }

  /** Whether another fight may begin: not while one is on its map. */
  static readonly CheckFighting = mayFight;

  /** Behind a beaten boss the waves are counted anew. */
  exitFight(type?: FightType, isWin?: boolean): void {
    if (type !== FightType.FBoss || !isWin) return;
    this.killMonsterCount = 0;
    GG.MessageCenter.dispatch(MessageDef.Now_Kill_Monter, 0);
  }

  /** Whether a battle keeps the player from beginning another. */
  IsFighting(): boolean {
    return !mayFight();
  }

  /** Waves that were beaten on the stage. */
  get killMonsterCount(): number {
    noteRead(MessageDef.RAID_KILL_MONSTER_COUNT);
    return this._waves;
  }
  set killMonsterCount(waves: number) {
    if (waves === this._waves) return;
    this._waves = waves;
    GG.MessageCenter.dispatch(MessageDef.RAID_KILL_MONSTER_COUNT);
  }

  /** Waves after which the stage's boss can be challenged. */
  get bossNeedWave(): number {
    return this.config?.bossNeedWave ?? 0;
  }

  get chapterId(): number {
    return this.config?.chapterid ?? 0;
  }

  /** What the land of the stage is called. */
  get Desc(): string {
    return this.config?.desc ?? '';
  }

  /** Begins a battle of a dungeon; `fubenNo` where the player chooses among several. */
  sendfbJoin(fubenType: number, fubenNo = 0, helpheroId?: number, helpPlayerdbid?: number, isHelp?: number): void {
    const help = { helpheroId, helpPlayerdbid, isHelp };
    this.Rpc(C2sProtocol.cs_fuben_join, { fubenType, fubenNo: fubenNo || undefined, ...help });
  }

  /** Sweeps a dungeon, or draws from its wheel. Kinds count otherwise than those of `sendfbJoin`. */
  sendfbSweep(fubenType: number): void {
    this.Rpc(C2sProtocol.cs_fuben_sweep, { fubenType }, ({ index, rewards }) => {
      GG.MessageCenter.dispatch(MessageDef.GGZJ_LOTTERY_UPDATE, index, toRewards(rewards));
    });
  }

  /** Leaves the battle, if there is one. */
  sendExitFb(): void {
    if (GG.getFightModel()?.isInMap()) GG.getFightModel()!.finishFight();
  }

  /** Takes the idle income. */
  SendOffineReward(): void {
    this.Rpc(C2sProtocol.cs_raid_chapter_offline_reward);
  }

  /** Takes the reward of a goal that was reached. */
  getStageReward(stageTargetId: number): void {
    this.Rpc(C2sProtocol.cs_raid_get_stageTarget_rewards, { stageTargetId }, ({ stageTargetId: next }) => {
      if (next === undefined) return;
      this.stageTargetId = next;
      GG.MessageCenter.dispatch(MessageDef.FB_STAGE_REWARD_UPDATE, next);
    });
  }

  /** The boss is challenged without a tap from now on, or no more. */
  sendSetAuto(auto: boolean): void {
    this.Rpc(C2sProtocol.cs_raid_open_auto, { auto });
  }

  SendWipeInfo(): void {
    this.Rpc(C2sProtocol.cs_raid_sweep_info, undefined, (info) => {
      this.wipeInfo = info;
      GG.MessageCenter.dispatch(MessageDef.WIPE_INFO_MESSAGE, info);
    });
  }

  /** A quick sweep. What it brings comes as a push. */
  SendWipego(): void {
    this.Rpc(C2sProtocol.cs_raid_sweep_go, undefined, ({ ret }) => {
      if (ret !== done) {
        GG.UserTips.InfoTip('扫荡失败');
        return;
      }
      this.SendWipeInfo();
      GG.VipModel.sendSweep();
    });
  }

  /** Asks to join the fight against the world boss. */
  _JoinWorld(): void {
    this.Rpc(C2sProtocol.cs_world_boss_join_scene);
  }

  /** Shows idle income that was paid, but not over the welcome of a new player or a battle that he has begun since. */
  doOfflineReward(income: Sproto['sc_raid_chapter_offline_reward_request']): void {
    if (GG.ViewManager.isShow('WelComeLandingPanel') || GG.getFightModel()?.isInMap()) return;
    if (income.logintime) this.mLoginTime = income.logintime;
    else GG.ViewManager.open('OfflineRewardWin', income);
  }

  /** A wave ends every second, which is news only to those who have asked for their number. */
  private _takeWaves({ wave = 0 }: Sproto['sc_raid_chapter_wave_data_request']): void {
    this.killMonsterCount = wave;
    GG.MessageCenter.dispatch(MessageDef.Now_Kill_Monter, wave);
  }

  /** Handles the state of the stage. It is the last message of a login, after which the first scene can be shown. */
  private _takeStage(info: StageInfo): void {
    const { cid = this.guanqiaID, killMonsterCount = 0, stageTargetId } = info;
    const previous = this.guanqiaID;
    if (cid !== previous) {
      this.guanqiaID = cid;
      GG.MessageCenter.dispatch(MessageDef.FB_STAGE_REWARD_UPDATE, this.stageTargetId);
      GameLogUtil.UpSetPlayer();
    }
    // Each stage begins without beaten waves.
    this.killMonsterCount = previous < cid ? 0 : killMonsterCount;
    this.stageTargetId = stageTargetId ?? this.stageTargetId;
    this.config = info;
    if (info.nextmap) this.Rpc(C2sProtocol.cs_raid_next_map);
    MonsterDataManager.ins().addConfigs(info.waveMonsterId ?? []);
    GG.MessageCenter.dispatch(MessageDef.GUANQIA_CHANGE);
    Deblocking.Update(DeblockType.Point);
    showField(info);
    showGame();
  }
}

/** The stage has its own idle field. */
function showField(info: StageInfo): void {
  const map = GameScene.GetMap();
  if (map.initMap()) tellEntered();
  map.ChangeMap(info.sid ?? 0, info);
  if (!GameScene.SetShowState(sideToShow())) map.refCity();
}

/** A player whose quests have come far enough starts in the main city, once. */
function sideToShow(): GameMapType {
  if (!ActorModel.isFirstEnterGame || !GG.UserTask.IsJumpToMainCity()) return GameMapType.Fight;
  ActorModel.isFirstEnterGame = false;
  return GameMapType.MainCity;
}

/** Reports the end of the login to everything that measures it. */
function tellEntered(): void {
  ResCDNUpTime.SubmitCDN(CDNType.SC_ENTER_GAME, true);
  RoleMgr.SendPoint(RoleMgr.POINT_TYPE7);
  LocationProperty.UploadEnterGame(16);
}
