import { Deblocking } from '../core/deblocking/Deblocking';
import { DeblockType } from '../core/deblocking/DeblockType';
import { MessageDef } from '../core/events/MessageDef';
import { noteChange } from '../core/events/reads';
import { LocationProperty } from '../core/host/LocationProperty';
import { MoneyConst } from '../core/money/MoneyConst';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { TimerManager } from '../core/timer/TimerManager';
import { C2sProtocol } from '../net/ids/c2s';
import { S2cProtocol } from '../net/ids/s2c';
import type { Sproto } from '../net/schema';
import { FightGuideConfig } from '../scene/FightGuideConfig';
import { Gains } from '../ui/tips/gains';
import { ActorModel } from './ActorModel';
import { describeActorToLauncher } from './actorReport';
import { purses } from './purses';

/** Milliseconds. */
const heartBeat = 5000;
/** Milliseconds after a login before further requests: the server sends the rest of the state first. */
const askDelay = 1000;

/** Keeps the player's own state in step with the server. */
export class GameLogic extends BaseSystem {
  readonly actorModel = ActorModel.ins();
  /** Whether the server wants the welcome window to be shown. */
  isOpenWclcome = false;
  private _isGreeted = false;
  private _isFirstBase = true;
  private readonly _gains = Gains.money();

  constructor() {
    super();
    const actor = this.actorModel;
    this.regNetMsg(S2cProtocol.sc_actor_base, this._takeBase);
    this.regNetMsg(S2cProtocol.gold_change, this._changeMoney);
    this.regNetMsg(S2cProtocol.exp_change, this._changeLevel);
    this.regNetMsg(S2cProtocol.sub_role_att_change, (change) => GG.SubRoles.doSubRoleAtt(change));
    this.RegNetMsgs(S2cProtocol.player_guild_change, ({ guildID, guildName }) => {
      actor.setGuild(guildID, guildName);
      if (guildID) this._askGuild();
    });
    this.regNetMsg(S2cProtocol.sc_equip_compInfo, ({ compHeroEquipCnt = 0 }) => {
      actor.comCount = compHeroEquipCnt;
      noteChange(actor);
    });
    this.regNetMsg(S2cProtocol.sc_fcm_tip, (tip) => actor.limit.take(tip));
    this.regNetMsg(S2cProtocol.first_register, () => FightGuideConfig.setFirstRegister(true));
    this.regNetMsg(S2cProtocol.show_server_tip, () => {});
    this.regNetMsg(S2cProtocol.sc_welcome, () => {
      this.isOpenWclcome = true;
      // The connection broke when the player had seen the greeting.
      if (this._isGreeted) this.SendWelcome();
    });
    TimerManager.ins().doTimer(heartBeat, 0, this._sendHeartBeat, this);
  }

  protected override Init(): void {
    GG.UserBag.AddListenerItem(MoneyConst.JingZhuang, MessageDef.EQUIP_DEBRIS_COUNT_UPTATE);
  }

  /** Resets what the server sends only if there is any: friend coins and the guild. */
  protected override OnSignIn(): void {
    Object.assign(this.actorModel, { friendCoin: 0, guildID: 0, guildName: '' });
  }

  /** Turns the log of all messages on and off. */
  showProto(): void {
    GG.GameSocket.bShowLog = !GG.GameSocket.bShowLog;
  }

  /** The greeting was seen. */
  SendWelcome(): void {
    this._isGreeted = true;
    this.Rpc(C2sProtocol.cs_welcome_confirm);
  }

  /** A command of a game master; the server checks the right. */
  SendGM(cmd: string): void {
    this.Rpc(C2sProtocol.cs_sene_gm_command, { cmd });
  }

  /** Tells the server whether the player is of age. */
  fcm(isAdult: boolean): void {
    this.Rpc(C2sProtocol.cs_fcm_status, { status: isAdult ? 1 : 0 });
  }

  /** Shows a gain together with others of the same moment. */
  outDoDelayGoldTip(currency: number, amount: number): void {
    this._gains.add(currency, amount);
  }

  private _takeBase(base: Sproto['sc_actor_base_request']): void {
    const actor = this.actorModel;
    actor.takeBase(base);
    GG.MessageCenter.dispatch(MessageDef.POWER_CHANGE);
    TimerManager.ins().doTimer(askDelay, 1, this.InitMsg, this);
    GG.MessageCenter.dispatch(MessageDef.INIT_ACTOR);
    Deblocking.Update(DeblockType.Level);
    Deblocking.Update(DeblockType.Nobli);
    LocationProperty.upUserInfo(LocationProperty.UP_KEY_LOGIN, actor.GetUpUserInfo());
    console.log('我开始判断调用了....');
    if (LocationProperty.IsShowRealName()) {
      console.log('我开始调用了....');
      actor.limit.start();
    }
    describeActorToLauncher();
    if (this._isFirstBase) GG.MessageCenter.dispatch(MessageDef.postInitActorInfo);
    this._isFirstBase = false;
  }

  /** Asks for what the server does not send by itself. */
  InitMsg(): void {
    GG.CrossTeamModel.SendGetInfos();
    GG.BossModel.sendCallFieldBossList();
    GG.Arena.sendArenaData();
    GG.Arena.sendGetZhengBa();
    GG.ArenaWorldModel.SendGetInfo();
    GG.QujingModel.SendEnterEscortView();
    GG.PlatformAwardModel.SendGetInfos();
    GG.InviteFriendModel.SendGetInfos();
    if (this.actorModel.HasGuild()) this._askGuild();
  }

  private _askGuild(): void {
    GG.GangModel.SendGetPanTaoHuiInfo();
    GG.GangModel.sendGetSkillInfos();
    GG.GangModel.sendGetProtectorInfo();
    GG.GangMapModel.SendGetExchange();
    GG.GuildTeamModel.SendGetInfos();
    if (GG.GangModel.mayExamine) GG.GangModel.SendGetApplicantList();
  }

  private _changeLevel({ level = 0, exp = 0, upexp = 0 }: Sproto['exp_change_request']): void {
    const actor = this.actorModel;
    actor.level = level;
    if (exp !== actor.exp) {
      actor.exp = exp;
      GG.MessageCenter.dispatch(MessageDef.EXP_CHANGE);
    }
    if (upexp > 0) this.outDoDelayGoldTip(MoneyConst.exp, upexp);
  }

  /** Tells the server that the client is still there. The answer tells the connection the same of the server. */
  private _sendHeartBeat(): void {
    this.Rpc(C2sProtocol.cs_send_heart_beat, undefined, () => {});
  }

  private _changeMoney({ type = 0, value = 0 }: Sproto['gold_change_request']): void {
    const gain = value - this.actorModel.keep(type, value);
    const purse = purses[type];
    if (purse?.event && (gain || purse.isAlwaysTold)) GG.MessageCenter.dispatch(purse.event);
    if (gain > 0 && type === MoneyConst.FriendCion) GG.UserTips.showTips(`友情币*${gain}`);
    if (gain > 0 && purse?.isMerged) this.outDoDelayGoldTip(type, gain);
    GG.MessageCenter.dispatch(MessageDef.CHANGE_CURRENCYS);
  }
}
