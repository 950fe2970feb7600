import { rowsOf } from '../../config/tables';
import type { Cost } from '../../core/checks/Checker';
import { MessageDef } from '../../core/events/MessageDef';
import { noteChange } from '../../core/events/reads';
import { toRewards } from '../../core/money/toRewards';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { BattleDefaultFinishData } from '../../fight/result/BattleDefaultFinishData';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { placeLocks } from '../../shared/formation/openPlaces';
import type { ExpeditionRewards } from './tables';

/** Places of the line-up: five in the line, five for assistants. */
const places = 10;
const half = 5;
const afterLastStage = 15;
const [waiting, taken] = [1, 2];

/** The pass of Jianmen: generals fight stage after stage, and keep their wounds. */
export class JianMenGuanModel extends BaseSystem {
  /** The server has told of the expedition. */
  isKnown = false;
  /** Difficulty, 0 while none is chosen, and the highest that can be. */
  lv = 1;
  maxLv = 1;
  /** The stage, 0 before the first one. */
  id = 0;
  boxRecord: readonly number[] = [];
  /** How often the generals were brought back to life. */
  rebirthNum = 0;
  /** By place from 0 to 9: the instance id of the general there, 0 for nobody. */
  chooseList: number[] = [];
  /** Generals whom the player has added since the last message to the server. */
  addList: number[] = [];
  owner: Sproto['expedition_owner'] | undefined;
  enemy: Sproto['expedition_enemy'] | undefined;

  /** Without an expedition the server sends no generals, so the list is cleared. */
  protected override OnSignIn(): void {
    this.enemy = undefined;
  }

  protected override Init(): void {
    this.RegNetMsgs(S2cProtocol.sc_expedition_info, this._initInfo);
    this.RegNetMsgs(S2cProtocol.sc_expedition_fight_result, this._DoResult);
    GG.MessageCenter.addListener(MessageDef.GENERAL_COM_INFO, this._dropGone, this);
  }

  // The line-up

  isSettingTeam(): boolean {
    return this._registered.length > 0;
  }

  /** Everybody who takes part. */
  getBattleHandlers(): number[] {
    return [...this._registered.flatMap(({ dbid }) => dbid || []), ...this.addList];
  }

  /** Whether the server has the general on its list. */
  isBattle(dbid: number): boolean {
    return this.geInfo(dbid) !== undefined;
  }

  geInfo(dbid: number): Sproto['expedition_pet'] | undefined {
    return this._registered.find((pet) => pet.dbid === dbid);
  }

  /** What is left of a general's life, in percent. Whoever comes anew is unhurt. */
  lifeOf(dbid: number): number {
    const pet = this.geInfo(dbid);
    return pet ? (pet.hp ?? 0) : 100;
  }

  /** Whether there is nobody to heal. */
  isUnhurt(): boolean {
    return this.isSettingTeam() && this._registered.every(({ hp }) => hp === 100);
  }

  /** Whether one more may take part. */
  hasPos(): boolean {
    return openPlaces().length > this.getBattleHandlers().length;
  }

  HasSamePetIdBattle(petId: number): boolean {
    return this.chooseList.some((dbid) => GG.GeneralModel.GetActPetInfo(dbid)?.mPetId === petId);
  }

  /** Puts a general on the first free place that is open. */
  place(dbid: number): void {
    const free = openPlaces().find((place) => !this.chooseList[place]);
    if (free === undefined) return;
    this.chooseList = Array.from({ length: places }, (_, place) => (place === free ? dbid : this._at(place)));
    if (!this.isBattle(dbid)) this.addList.push(dbid);
    noteChange(this);
  }

  /** Empties a place. Whoever takes part already stays in reserve. */
  clear(place: number): void {
    const dbid = this._at(place);
    this.chooseList[place] = 0;
    this.addList = this.addList.filter((id) => id !== dbid);
    noteChange(this);
  }

  /** Whether nobody in the line can fight any more. */
  isChooseAllDie(): boolean {
    return !this.chooseList.slice(0, half).some((dbid) => (this.geInfo(dbid)?.hp ?? 0) > 0);
  }

  /** Whether someone is left for a stage that is left. */
  hasLivePet(): boolean {
    return this.id < afterLastStage && this._registered.some(({ hp = 0 }) => hp > 0);
  }

  // Rewards

  hasReward(): boolean {
    return this.boxRecord.includes(waiting);
  }

  isWaiting(box: number): boolean {
    return this.boxRecord[box] === waiting;
  }

  isGetReward(box: number): boolean {
    return this.boxRecord[box] === taken;
  }

  /** Of the present stage. */
  getShowFightReward(): readonly Cost[] {
    return this._rewards?.[`Copy${Math.max(1, this.id)}`] ?? [];
  }

  /** Boxes count from 1 here. */
  getShowBoxReward(box: number): readonly Cost[] {
    return this._rewards?.[`box${box}`] ?? [];
  }

  getEnemyPets(): Sproto['expedition_rival'][] {
    return this.enemy?.list ?? [];
  }

  // Requests

  sendChooseLevel(level: number): void {
    this.Rpc(C2sProtocol.cs_expedition_level_choose, { level });
  }

  /** The ten places, then everybody else who takes part. */
  sendSetting(): void {
    const line = Array.from({ length: places }, (_, place) => this._at(place));
    const others = this._registered.flatMap(({ dbid = 0 }) => (line.includes(dbid) ? [] : dbid));
    const outPets = [...line, ...others];
    if (!outPets.some((dbid) => dbid > 0)) {
      GG.UserTips.InfoTip('上阵列表为空，请重新设置');
      return;
    }
    if (this.Rpc(C2sProtocol.cs_expedition_setoutpet, { outPets })) this.addList = [];
  }

  sendFight(): void {
    this.Rpc(C2sProtocol.cs_expedition_fight);
  }

  /** Boxes count from 1 here. */
  sendGetReward(boxIndex: number): void {
    this.Rpc(C2sProtocol.cs_expedition_get_reward, { boxIndex });
  }

  sendRebirth(): void {
    this.Rpc(C2sProtocol.cs_expedition_rebirth_pet);
  }

  private get _registered(): readonly Sproto['expedition_pet'][] {
    return this.owner?.list ?? [];
  }

  private get _rewards(): ExpeditionRewards | undefined {
    const { level } = GG.actorModel;
    const bands = rowsOf(GG.Config.jianmgboxdisConfig?.[this.lv]);
    return bands.find(({ MinLv, MaxLv }) => MinLv <= level && level <= MaxLv);
  }

  private _at(place: number): number {
    return this.chooseList[place] ?? 0;
  }

  private _initInfo({ maxLevel, level, ...news }: Sproto['sc_expedition_info_request']): void {
    this.isKnown = true;
    if (maxLevel !== undefined) this.maxLv = maxLevel || 1;
    if (level !== undefined) this._takeLevel(level);
    this.id = news.id ?? this.id;
    this.rebirthNum = news.rebirthNum ?? this.rebirthNum;
    this.boxRecord = news.boxRecord ?? this.boxRecord;
    this.enemy = news.enemy ?? this.enemy;
    if (news.owner) this._takeOwner(news.owner);
    GG.MessageCenter.dispatch(MessageDef.JIANMENGUAN_INFO_UPDATE);
  }

  /** What the player has changed since the last battle stays, unless others can fight now, or a new day has begun. */
  private _takeOwner(owner: Sproto['expedition_owner']): void {
    const before = this.owner && lineOf(this._registered);
    this.owner = owner;
    const line = lineOf(this._registered);
    if (!owner.list?.length || line.join() !== before?.join()) this.chooseList = line;
    // Whoever holds no place any more takes none from others.
    this.addList = this.addList.filter((dbid) => this.chooseList.includes(dbid));
  }

  /** Generals who were used up take no part any more. */
  private _dropGone(): void {
    const isOwned = (dbid = 0) => GG.GeneralModel.GetActPetInfo(dbid) !== undefined;
    this.chooseList = this.chooseList.map((dbid) => (isOwned(dbid) ? dbid : 0));
    this.addList = this.addList.filter(isOwned);
    if (this.owner) this.owner = { list: this._registered.filter(({ dbid }) => isOwned(dbid)) };
  }

  /** Once the expedition is over, the player chooses anew. */
  private _takeLevel(level: number): void {
    this.lv = level;
    if (!level) this.enemy = undefined;
    if (level || !GG.ViewManager.isShow('JianMenGuanMainPanel')) return;
    GG.ViewManager.open('JianMenGuanChoosePanel');
    GG.ViewManager.close('JianMenGuanMainPanel');
  }

  private _DoResult({ result = false, rewards }: Sproto['sc_expedition_fight_result_request']): void {
    const data = new BattleDefaultFinishData();
    data.isWin = result;
    data.rewards = toRewards(rewards);
    GG.getFightModel()?.setFightResult(data);
  }
}

/** The places from 0 to 9 that can be taken. */
function openPlaces(): number[] {
  return [...placeLocks(false), ...placeLocks(true)].flatMap((lock, place) => (lock ? [] : place));
}

/** The fallen hold no place. */
function lineOf(pets: readonly Sproto['expedition_pet'][]): number[] {
  const at = (place: number) => pets.findLast(({ index, hp = 0 }) => index === place + 1 && hp > 0);
  return Array.from({ length: places }, (_, place) => at(place)?.dbid ?? 0);
}
