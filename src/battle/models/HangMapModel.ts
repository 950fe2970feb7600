import { MessageDef } from '../../core/events/MessageDef';
import { Output, OutputType } from '../../core/helpers/Output';
import { LocalStorageUtil } from '../../core/host/LocalStorageUtil';
import { GG } from '../../core/registry/GG';
import { random } from '../../engine/base/random';
import { clock } from '../../engine/time/clock';
import { C2sProtocol } from '../../net/ids/c2s';
import type { Sproto } from '../../net/schema';
import { FightHurtType } from '../constants/battle';
import { FightConst } from '../constants/FightConst';
import { AttributeType, FightDelType, ThingCamp, ThingType } from '../constants/things';
import type { EntityDamageMessage } from '../hits/SCEntityDamage';
import type { MapData } from '../map/MapData';
import { MonsterDataManager } from '../records/MonsterDataManager';
import { ownSide } from '../records/ownSide';
import type { ThingInfo } from '../records/ThingInfo';
import { HangNotify } from './HangNotify';
import { createGeneral, createMonster, createPlayer, type Place } from './hangFighters';
import { MapModelBase } from './MapModelBase';
import { between, chooseKinds, SiteWalk } from './waves';

type StageInfo = Sproto['sc_raid_chapter_init_info_request'];
type WaveMonster = Sproto['monster_data'];

const SELDOM = 8000;
const CRITICAL = 20;
/** Share of the monsters whose figures the next start of the client loads in advance. */
const PRELOAD = 0.55;

/**
 * The idle field: the player's figure and his generals fight wave after wave. All of it happens here; the server only
 * hears how large the waves are.
 */
export class HangMapModel extends MapModelBase {
  /** Scene of the field; 0 before the first stage. */
  MapID = 0;
  /** Who fights on the player's side at most, beside himself. */
  readonly UP_GENERAL_LEN = 5;
  /** The monsters that are alive. */
  readonly monsters: number[] = [];
  protected info: StageInfo | undefined;
  protected mapData: MapData | undefined;
  protected mCurPlayer = -1;
  /** What a blow of the player's side takes. */
  protected hurtDefault = 0;
  /** Size of the last wave. */
  protected monsterLen = 0;
  protected refMonsterTime = -SELDOM;
  private readonly _walk = new SiteWalk();

  constructor() {
    super();
    GG.MessageCenter.addListener(MessageDef.PET_BATTLE, this._changeGenerals, this);
    GG.MessageCenter.addListener(MessageDef.FIGHT_PLAYER_AVATAR_CHANGE, this._changePlayer, this);
    GG.MessageCenter.addListener(MessageDef.PET_UPDATESKIN, this._changeSkin, this);
  }

  getMapID(): number {
    return this.MapID;
  }

  getMainGeneral(): number {
    return this.mCurPlayer;
  }

  /** The idle field is never left: other maps only lie over it. */
  isInMap(): boolean {
    return true;
  }

  override getCamp(): ThingCamp {
    return ThingCamp.Blue;
  }

  /** The stage that the field belongs to. */
  getCid(): number {
    return this.info?.cid ?? 0;
  }

  /** With so much power the boss of the stage can be skipped; 0 for never. */
  getSkipPower(): number {
    return this.info?.jbutton ?? 0;
  }

  /** Begins the field of another stage. */
  init(map: MapData, info: StageInfo): void {
    this.askForStrongest();
    this.resetEntitys();
    this.monsters.length = 0;
    this.mapData = map;
    this.info = info;
    const { waveMonsterId: wave = [] } = info;
    LocalStorageUtil.setItem(LocalStorageUtil.Scene, map.name);
    const figures = wave.filter(() => random() < PRELOAD).map(({ actionid = 0 }) => actionid);
    LocalStorageUtil.setArray(LocalStorageUtil.Monters, figures);
    const generals = this._addGenerals();
    const player = this._addPlayer(this._birth);
    HangNotify.n.addHangEntitys([...generals, player]);
    const first = wave[0] && MonsterDataManager.ins().GetMonInfo(wave[0].id ?? 0);
    this.hurtDefault = first ? Math.trunc(first.hp / FightConst.HangHurtNum) : 80 + 300 * random();
    this._walk.reset();
    this._nextWave();
  }

  // Waves

  /** How many of the last wave are there still. */
  protected get curMonsterLen(): number {
    return this.monsters.length;
  }

  /** Lets a wave appear at the next place of the map, and answers how many came. */
  refHangMonster(wave: readonly WaveMonster[], least: number, most: number): number {
    this.refMonsterTime = clock.now;
    const points = (this.mapData && this._walk.next(this.mapData)) ?? [];
    const count = Math.min(between(least, most), points.length);
    const records = chooseKinds(wave, count).map(({ id = 0 }, index) => {
      const record = createMonster(id, this.randomThingID(), points[index]);
      this.monsters.push(record.handler);
      this.addThingInfo(record);
      return record;
    });
    this.monsterLen = records.length;
    if (records.length) HangNotify.n.addHangEntitys(records);
    return records.length;
  }

  /** Nobody is left whom the player's side can reach: another wave, but not too often. */
  override resetMonster(): void {
    if (clock.now - this.refMonsterTime < SELDOM) return;
    for (const handler of [...this.monsters]) this.onHangEntityLeave(handler, FightDelType.Del, false);
    this._nextWave();
  }

  /** Tells the server of a wave, whether it was beaten or not. */
  requestRefHang(): void {
    this.Rpc(C2sProtocol.cs_raid_wave_complete, { killCount: this.monsterLen });
  }

  private _nextWave(): void {
    const { waveMonsterId = [], minunm = 0, maxnum = 0 } = this.info ?? {};
    this.refHangMonster(waveMonsterId, minunm, maxnum);
  }

  // Hits

  /** A blow has landed. */
  damage(attacker: number, target: number, skillId: number, _trigger?: number): void {
    const record = this.findDataByID(attacker);
    if (!record) return;
    const isOwn = record.type === ThingType.General || record.type === ThingType.Player;
    const strength = isOwn ? this.hurtDefault : record.getAttr(AttributeType.atAttack);
    const isCritical = random() * 100 < CRITICAL;
    const lost = Math.trunc(strength * (isCritical ? 1.2 + 0.6 * random() : 1 + 0.3 * random()));
    const type = isCritical ? FightHurtType.Cri : FightHurtType.Normal;
    this.onSCSceneEntityDamage({ handler: attacker, target, skill: skillId, type, damage: -lost, realval: -lost });
  }

  /** The player's side shows damage but never loses life. */
  onSCSceneEntityDamage(damage: EntityDamageMessage & { realval?: number }): void {
    const { target = 0 } = damage;
    const record = this.findDataByID(target);
    if (!record) return;
    const attrs = record.isSelf ? undefined : record.source?.attrs;
    if (attrs) attrs[AttributeType.atHP] = record.getAttr(AttributeType.atHP) + (damage.damage ?? 0);
    HangNotify.n.damageHangEntity(damage);
    if (!record.isSelf && !record.isLeave && record.getAttr(AttributeType.atHP) <= 0) this.onHangEntityLeave(target);
  }

  onHangEntityLeave(handler: number, type = FightDelType.Dea, isRefilled = true): void {
    const record = this.delThingInfo(handler);
    if (!record) {
      Output.print(OutputType.Error, '活动体离开异常,未发现 handler:', handler);
      return;
    }
    HangNotify.n.delHangEntity(handler, type);
    if (record.realCamp === ThingCamp.Blue) {
      this.generals.delete(handler);
      return;
    }
    this.monsters.splice(this.monsters.indexOf(handler), 1);
    if (isRefilled && !this.curMonsterLen) this._nextWave();
  }

  // The player's side

  updateMonstersCache(): void {
    const records = this.getGenerals().map((handler) => this.findDataByID(handler)?.avatarId ?? '');
    LocalStorageUtil.setArray(LocalStorageUtil.Generals, records);
  }

  private get _birth(): Place {
    return this.mapData!.birthPointPix;
  }

  private _add(record: ThingInfo): ThingInfo {
    this.addThingInfo(record);
    this.generals.add(record.handler);
    return record;
  }

  private _addGenerals(): ThingInfo[] {
    const kinds = ownSide.generals().slice(0, this.UP_GENERAL_LEN);
    return kinds.map((kind) => this._add(createGeneral(kind, this._birth)));
  }

  private _addPlayer(place: Place): ThingInfo {
    const record = createPlayer(place);
    LocalStorageUtil.setItem(LocalStorageUtil.Player, record.avatarId ?? '');
    LocalStorageUtil.setItem(LocalStorageUtil.Ride, record.avatar.getRide());
    this.mCurPlayer = record.handler;
    return this._add(record);
  }

  private _changeGenerals(): void {
    if (!this.mapData) return;
    for (const handler of this.getGenerals()) {
      if (handler !== this.mCurPlayer) this.onHangEntityLeave(handler, FightDelType.Del);
    }
    this._show(this._addGenerals());
  }

  /** He appears where he arrived. */
  private _changePlayer(): void {
    const old = this.findDataByID(this.mCurPlayer);
    if (!old) return;
    const place = { x: old.initX, y: old.initY };
    this.onHangEntityLeave(this.mCurPlayer, FightDelType.Del);
    HangNotify.n.addHangEntitys([this._addPlayer(place)]);
  }

  /** Somebody in the formation dressed anew; the database id is 0 for a general outside of it. */
  private _changeSkin(databaseId: number): void {
    const handler = databaseId + ownSide.playerId();
    const kind = ownSide.generals().find((one) => ownSide.describeGeneral(one).handler === handler);
    if (!kind || !this.hasGeneral(handler)) return;
    this.onHangEntityLeave(handler, FightDelType.Del);
    this._show([this._add(createGeneral(kind, this._birth))]);
  }

  private _show(generals: ThingInfo[]): void {
    if (!generals.length) return;
    this.updateMonstersCache();
    HangNotify.n.addHangEntitys(generals);
  }
}
