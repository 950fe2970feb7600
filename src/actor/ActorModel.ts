import { Deblocking } from '../core/deblocking/Deblocking';
import { DeblockType } from '../core/deblocking/DeblockType';
import { whenFree } from '../core/display/whenFree';
import { MessageDef } from '../core/events/MessageDef';
import { noteChange, noteRead } from '../core/events/reads';
import { SaveData } from '../core/funcopen/savedSettings';
import { BitUtil } from '../core/helpers/BitUtil';
import { GameLogUtil } from '../core/host/GameLogUtil';
import { LocalStorageUtil } from '../core/host/LocalStorageUtil';
import { LocationProperty } from '../core/host/LocationProperty';
import { isGameMaster, launcher } from '../core/host/launcher';
import type { RoleInfo } from '../core/host/page';
import { MoneyConst } from '../core/money/MoneyConst';
import { BaseClass } from '../core/registry/BaseClass';
import { GG } from '../core/registry/GG';
import { C2sProtocol } from '../net/ids/c2s';
import type { Sproto } from '../net/schema';
import { UserVip } from '../shared/player/UserVip';
import { queueLevelPosters } from '../shared/screen/levelPosters';
import { tellCoins } from '../ui/tips/gains';
import { PlayTimeLimit } from './PlayTimeLimit';
import { purses, unkept } from './purses';
import './tables';

type ActorBase = Sproto['sc_actor_base_request'];

/** The player's own account: who it is and what it owns. */
export class ActorModel extends BaseClass {
  /** Until the map of the first login is chosen. */
  static isFirstEnterGame = true;

  actorID = 0;
  job = 0;
  friendCoin = 0;
  /** When the role was created, in server seconds. */
  createtime = 0;
  /** 0 without a guild. */
  guildID = 0;
  guildName = '';
  mNobilityLv = 0;
  officialLv = 0;
  /** Amounts by currency, as the server lists them. */
  readonly currencys = new Map<number, number>();
  /** Settings that the server keeps for the client: flags, and a list of numbers. */
  mSaveData = 0;
  mSaveDataList: number[] = [];
  /** How often general's equipment was composed. */
  comCount = 0;
  /** By index of the skill: whether it was open at the last check. */
  mSkillState: boolean[] = [];
  /** Limits for the young, and what the account has paid this month. */
  readonly limit = new PlayTimeLimit();
  private _name = '';
  private _sex = 0;
  private _level = 0;
  private _exp = 0;
  private _power = 0;
  private _gold = 0;
  private _yb = 0;
  private _byb = 0;
  private _contrib = 0;

  static IsGM(): boolean {
    return isGameMaster();
  }

  static IsSimpleGM(): boolean {
    return (launcher().Main?.GmLevel ?? 0) >= 1;
  }

  get name(): string {
    return this._name;
  }
  set name(name: string) {
    if (name === this._name) return;
    this._name = name;
    GG.SubRoles.changeRole((role) => {
      role.entityName = name;
    });
    noteChange(this);
    GG.MessageCenter.dispatch(MessageDef.NAME_CHANGE);
  }

  get sex(): number {
    return this._sex;
  }
  set sex(sex: number) {
    if (sex === this._sex) return;
    this._sex = sex;
    GG.SubRoles.changeRole((role) => {
      role.sex = sex;
    });
    noteChange(this);
    GG.MessageCenter.dispatch(MessageDef.SEX_CHANGE);
    GG.MessageCenter.dispatch(MessageDef.FIGHT_PLAYER_AVATAR_CHANGE);
  }

  /** 0 until the server has told. */
  get level(): number {
    noteRead(MessageDef.LEVEL_CHANGE);
    return this._level;
  }
  set level(level: number) {
    if (level === this._level) return;
    queueLevelPosters(this._level, level);
    this._level = level;
    GG.MessageCenter.dispatch(MessageDef.LEVEL_CHANGE);
    if (this._skillLevels.some((open, at) => at > 0 && open === level && !this.mSkillState[at])) this.OpenUnLockSkill();
    Deblocking.Update(DeblockType.Level);
    LocationProperty.upUserInfo(LocationProperty.UP_KEY_UP_LEVEL, this.GetUpUserInfo());
    GameLogUtil.UpSetPlayer();
  }

  get exp(): number {
    noteRead(MessageDef.EXP_CHANGE);
    return this._exp;
  }
  set exp(exp: number) {
    this._exp = exp;
  }

  get gold(): number {
    noteRead(MessageDef.GOLD_CHANGE);
    return this._gold;
  }
  set gold(amount: number) {
    tellCoins(MoneyConst.gold, amount - this._gold);
    this._gold = amount;
  }

  get yb(): number {
    noteRead(MessageDef.YB_CHANGE);
    return this._yb;
  }
  set yb(amount: number) {
    tellCoins(MoneyConst.yuanbao, amount - this._yb);
    this._yb = amount;
  }

  get byb(): number {
    noteRead(MessageDef.BYB_CHANGE);
    return this._byb;
  }
  set byb(amount: number) {
    tellCoins(MoneyConst.byb, amount - this._byb);
    this._byb = amount;
  }

  get contrib(): number {
    noteRead(MessageDef.GUILD_CONTRIB_UPDATE);
    return this._contrib;
  }
  set contrib(amount: number) {
    this._contrib = amount;
  }

  get power(): number {
    noteRead(MessageDef.POWER_CHANGE);
    return this._power;
  }

  get vipLv(): number {
    return UserVip.ins().lv;
  }

  // What payments and the main screen ask about young players

  /** -1 until it is known. */
  get age(): number {
    return this.limit.age;
  }
  set age(age: number) {
    this.limit.setAge(age);
    noteChange(this);
  }
  get isRealName(): boolean {
    return this.limit.isRealName;
  }
  get monthMoney(): number {
    return this.limit.monthMoney;
  }
  get onlineTime(): number {
    return this.limit.onlineTime;
  }
  get loginTime(): number {
    return this.limit.loginTime;
  }
  set loginTime(seconds: number) {
    this.limit.loginTime = seconds;
  }

  /** A gain of power is shown to the player, unless `isSilent`. */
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
    noteChange(this);
    Deblocking.Update(DeblockType.Union);
  }

  GetNum(currency: number): number {
    noteRead(MessageDef.CHANGE_CURRENCYS);
    const amount = this.currencys.get(currency) ?? purses[currency]?.get?.(this);
    if (amount === undefined) console.log('unknow moneyType ==>', currency);
    return amount ?? 0;
  }

  /** Stores the new amount of a currency, and answers the old one. */
  keep(currency: number, amount: number): number {
    const purse = purses[currency];
    const listed = this.currencys.get(currency);
    const before = (purse?.set && purse.get?.(this)) ?? listed ?? 0;
    purse?.set?.(this, amount);
    if (listed !== undefined || !(purse?.set || unkept.has(currency))) this.currencys.set(currency, amount);
    return before;
  }

  UpdateSkillState(): void {
    this.mSkillState = this._skillLevels.map((level) => this._level >= level);
  }

  /** Shows the skill that has opened since the last check. */
  OpenUnLockSkill(): void {
    const opened = this._skillLevels.findLastIndex((level, at) => this._level >= level && !this.mSkillState[at]);
    this.UpdateSkillState();
    if (opened > 0) whenFree(() => GG.ViewManager.open('RoleSkillUnlockPanel', opened));
  }

  /** From a certain level on, the player raises the level by hand. */
  SendUpLevel(): void {
    GG.GameSocket.Rpc(C2sProtocol.cs_change_role_level);
  }

  /** Takes the whole state, after every login. Nothing is shown as a change. */
  takeBase(base: ActorBase): void {
    this.actorID = base.actorid ?? 0;
    LocalStorageUtil.init(this.actorID);
    this._name = base.actorname ?? '';
    this.job = base.job ?? 0;
    this._sex = base.sex ?? 0;
    this._level = base.level ?? 0;
    this.exp = base.exp ?? 0;
    this._power = base.power ?? 0;
    this._gold = base.gold ?? 0;
    this._yb = base.yuanbao ?? 0;
    this._byb = base.byb ?? 0;
    this.contrib = base.contrib ?? 0;
    this.friendCoin = base.friendcoin || this.friendCoin;
    this.createtime = base.createtime ?? 0;
    this.setGuild(base.guildid, base.guildname);
    this.mNobilityLv = base.nobility ?? 0;
    this.officialLv = base.officialLv ?? 0;
    this.currencys.clear();
    for (const { type = 0, value = 0 } of base.currencys ?? []) this.currencys.set(type, value);
    UserVip.ins().updateVIPLv(base.vip ?? 0);
    const { rowSize, baseSize } = GG.Config.BagBaseConfig;
    GG.UserBag.bagNum = (base.bagnum ?? 0) * rowSize + baseSize;
    this.mSaveData = base.clientvalue ?? 0;
    this.mSaveDataList = base.clientvaluelist ?? [];
    GG.SoundManager.SetBgOn(!BitUtil.Has(this.mSaveData, SaveData.SAVE_SYSTEM_SETTING_SY));
    noteChange(this);
  }

  /** The player's data for the publishing platform. */
  GetUpUserInfo(): RoleInfo {
    const server = launcher().Main?.mConnectServerData;
    const { actorID: roleId, name: roleName, level: roleLevel } = this;
    return {
      roleId,
      roleName,
      roleLevel,
      vipLevel: this.vipLv,
      totalYB: this.yb,
      power: this.power,
      sex: this.sex,
      job: this.job,
      time: this.createtime,
      guildId: this.guildID,
      guildName: this.guildName,
      ...(server && {
        serverId: server.id,
        serverName: server.name,
        userServer: server.id,
        userServerName: server.name,
      }),
      userRoleId: roleId,
      userRoleName: roleName,
      userLevel: roleLevel,
    };
  }

  /** The levels at which skills open, the normal attack not counted. */
  private get _skillLevels(): readonly number[] {
    return GG.Config.playerBiographyConfig[this._sex]?.openlevel ?? [];
  }
}
