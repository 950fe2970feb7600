import { Deblocking } from '../core/deblocking/Deblocking';
import { DeblockType } from '../core/deblocking/DeblockType';
import { MessageDef } from '../core/events/MessageDef';
import { BitUtil } from '../core/helpers/BitUtil';
import { GameLogUtil } from '../core/host/GameLogUtil';
import { LocationProperty } from '../core/host/LocationProperty';
import { isGameMaster, launcher } from '../core/host/launcher';
import { MoneyConst } from '../core/money/MoneyConst';
import { LocalStorageUtil } from '../core/pool/LocalStorageUtil';
import { GG } from '../core/registry/GG';
import type { S2cProtocol } from '../net/ids/s2c';
import type { PushOf } from '../net/messages';
import { UserVip } from '../recharge/UserVip';

type ActorBase = PushOf<typeof S2cProtocol.sc_actor_base>;

/** Bit of the saved settings: no sound. */
const soundOff = 4;

/** The player's own account: who it is and what it owns. */
export class ActorModel {
  actorID = 0;
  name = '';
  job = 0;
  sex = 0;
  exp = 0;
  yb = 0;
  gold = 0;
  byb = 0;
  /** When the role was created, in server seconds. */
  createtime = 0;
  age = 0;
  /** 0 without a guild. */
  guildID = 0;
  guildName = '';
  mNobilityLv = 0;
  /** Server seconds. */
  loginTime = 0;
  /** Amounts by currency, as the server lists them. */
  currencys = new Map<number, number>();
  /** Settings that the server keeps for the client: flags, and a list of numbers. */
  mSaveData = 0;
  mSaveDataList: number[] = [];
  private _level = 0;
  private _power = 0;

  static IsGM(): boolean {
    return isGameMaster();
  }

  /** 0 until the server has told. */
  get level(): number {
    return this._level;
  }
  set level(level: number) {
    if (level === this._level) return;
    this._level = level;
    GG.MessageCenter.dispatch(MessageDef.LEVEL_CHANGE);
    Deblocking.Update(DeblockType.Level);
    LocationProperty.upUserInfo(LocationProperty.UP_KEY_UP_LEVEL, this.GetUpUserInfo());
    GameLogUtil.UpSetPlayer();
  }

  get power(): number {
    return this._power;
  }

  get vipLv(): number {
    return UserVip.ins().lv;
  }

  /** Unless it is to be silent, a rise is shown to the player. */
  SetPower(power: number, isSilent = false): void {
    const before = this._power;
    if (power === before) return;
    if (before > 0 && power > before && !isSilent) GG.MessageCenter.dispatch(MessageDef.POWER_BOOST, power, before);
    this._power = power;
    GG.MessageCenter.dispatch(MessageDef.POWER_CHANGE);
    GameLogUtil.UpSetPlayer();
  }

  HasGuild(): boolean {
    return this.guildID !== 0;
  }

  setGuild(id = 0, name = ''): void {
    if (id === this.guildID) return;
    this.guildID = id;
    this.guildName = name;
    Deblocking.Update(DeblockType.Union);
  }

  GetNum(currency: number): number {
    const listed = this.currencys.get(currency);
    if (listed !== undefined) return listed;
    if (currency === MoneyConst.gold) return this.gold;
    if (currency === MoneyConst.yuanbao) return this.yb;
    return currency === MoneyConst.byb ? this.byb : 0;
  }

  /** All of it anew, after every login. Nothing is told as a change. */
  takeBase(base: ActorBase): void {
    this.actorID = base.actorid ?? 0;
    LocalStorageUtil.init(this.actorID);
    this.name = base.actorname ?? '';
    this.job = base.job ?? 0;
    this.sex = base.sex ?? 0;
    this._level = base.level ?? 0;
    this.exp = base.exp ?? 0;
    this._power = base.power ?? 0;
    this.gold = base.gold ?? 0;
    this.yb = base.yuanbao ?? 0;
    this.byb = base.byb ?? 0;
    this.createtime = base.createtime ?? 0;
    this.setGuild(base.guildid, base.guildname);
    this.mNobilityLv = base.nobility ?? 0;
    this.currencys = new Map((base.currencys ?? []).map(({ type = 0, value = 0 }) => [type, value]));
    UserVip.ins().updateVIPLv(base.vip ?? 0);
    this.mSaveData = base.clientvalue ?? 0;
    this.mSaveDataList = base.clientvaluelist ?? [];
    GG.SoundManager.SetBgOn(!BitUtil.Has(this.mSaveData, soundOff));
    GG.MessageCenter.dispatch(MessageDef.POWER_CHANGE);
    GG.MessageCenter.dispatch(MessageDef.INIT_ACTOR);
    Deblocking.Update(DeblockType.Level);
    LocationProperty.upUserInfo(LocationProperty.UP_KEY_LOGIN, this.GetUpUserInfo());
  }

  /** What the publishing platform is told of the player. */
  GetUpUserInfo(): object {
    const server = launcher().Main?.mConnectServerData;
    const { actorID: roleId, name: roleName, level: roleLevel } = this;
    return {
      ...{ roleId, roleName, roleLevel, vipLevel: this.vipLv, totalYB: this.yb, power: this.power },
      ...{ sex: this.sex, job: this.job, time: this.createtime, guildId: this.guildID, guildName: this.guildName },
      ...(server && {
        serverId: server.id,
        serverName: server.name,
        userServer: server.id,
        userServerName: server.name,
      }),
      ...{ userRoleId: roleId, userRoleName: roleName, userLevel: roleLevel },
    };
  }
}
