/*
 * Plays the first battle locally by making up entities and hits and feeding them into the methods
 * that otherwise process server messages. startGuide enters the map, then the own side is added,
 * then the first wave; _hit counts the fallen and calls up the next wave until the table has no
 * more, which ends in fightOver. finishFight marks the guide as done. The overrides ask _isOn on
 * each call, so from then on they defer to FightModel.
 */
import { FightActionState } from '../../battle/constants/actions';
import { type EntityAction, FightHurtType, FightResultType } from '../../battle/constants/battle';
import { FightType } from '../../battle/constants/FightType';
import { FightGuideLv } from '../../battle/constants/kinds';
import { AttributeType, FightDelType, ThingType } from '../../battle/constants/things';
import { MapData } from '../../battle/map/MapData';
import type { FightEntity } from '../../battle/records/fighterData';
import type { ThingInfo } from '../../battle/records/ThingInfo';
import { MessageDef } from '../../core/events/MessageDef';
import { toRewards } from '../../core/money/toRewards';
import { GG } from '../../core/registry/GG';
import { serverClock } from '../../core/time/serverClock';
import { DelayCallback } from '../../core/timer/DelayCallback';
import { random } from '../../engine/base/random';
import { readMap } from '../../scene/map/mapArchive';
import { welcomePlayer } from '../../scene/map/welcomePlayer';
import { BattleDefaultFinishData } from '../result/BattleDefaultFinishData';
import { FightModel } from './FightModel';
import { type GuideFight, ownSide, wave } from './guideFighters';

const STORY_OF_ITS_OWN = -1;

/** How a hit goes, by a roll from 0 to 100. */
function rollHit(strength: number): { type: FightHurtType; damage: number } {
  // Below 10 is a miss, from 10 to 48 a critical hit, the rest normal. With a strength of 100 a
  // critical hit takes from 120 to about 180 and a normal one from 100 to about 130, both returned
  // as negative numbers.
  const roll = random() * 100;
  if (roll < 10) return { type: FightHurtType.Miss, damage: 0 };
  if (roll < 48) return { type: FightHurtType.Cri, damage: -Math.floor(strength * (1.2 + 0.6 * random())) };
  return { type: FightHurtType.Normal, damage: -Math.floor(strength * (1 + 0.3 * random())) };
}

/**
 * The first battle of a new player is fought without the server: this model produces its messages. Afterwards it is the
 * model of all battles.
 */
export class GuideFightModel extends FightModel {
  private _isOver = false;
  /**
   * What a hit takes, by handler of the one who hits. Filled by _add and read by _hit.
   */
  private readonly _strength = new Map<number, number>();
  private _table!: GuideFight;
  private _map: MapData | undefined;
  /**
   * Monsters still to fall. A wave raises it by its size, and each fall lowers it by one.
   */
  private _monsterCount = 0;
  private _wave = 1;

  /** `_guide` holds how far the first battle has come. */
  constructor(private readonly _guide: { GuideLv: FightGuideLv }) {
    super();
  }

  private get _isOn(): boolean {
    return this._guide.GuideLv !== FightGuideLv.Done;
  }

  startGuide(): void {
    this._isOver = false;
    this._strength.clear();
    this._monsterCount = 0;
    this._table = GG.Config.GuideFightConfig;
    const { sid, heji, time } = this._table;
    const now = serverClock.seconds;
    const { actorID } = GG.actorModel;
    // The table gives a duration, the message an end: at 1000 seconds with a `time` of 90, the
    // battle runs from 1000 to 1090.
    const times = { time: now + time, begintime: now };
    this.enterMap({ fubenID: 1, mapID: sid, fbType: FightType.FBoss, heji, leadplayerid: actorID, ...times });
    this._map = readMap(sid);
    // The own side is placed by a delayed call, by which time _map holds the birth point and the
    // monster sites.
    DelayCallback.callback(this._addOwnSide, this);
  }

  // What differs while it is on

  override isInMap(): boolean {
    return this._isOn || super.isInMap();
  }

  override getFightState(): FightResultType {
    // Until the guide reaches Fight the state stays Story, whatever the base model says, and so
    // the fight does not begin.
    const isTold = this._isOn && this._guide.GuideLv !== FightGuideLv.Fight;
    return isTold ? FightResultType.Story : super.getFightState();
  }

  override get storyStart(): number {
    return this._isOn ? STORY_OF_ITS_OWN : super.storyStart;
  }

  protected override tellStart(): void {
    if (!this._isOn) super.tellStart();
  }

  override updateAction(
    handler: number,
    type: EntityAction,
    param: number,
    x: number,
    y: number,
    isRight: boolean,
  ): void {
    if (!this._isOn) super.updateAction(handler, type, param, x, y, isRight);
  }

  override damage(handler: number, target: number, skillId: number, number: number, targets?: readonly number[]): void {
    // Each target gets a roll of its own. An empty list hits nobody, as `target` only counts when
    // no list is given.
    if (!this._isOn) super.damage(handler, target, skillId, number, targets);
    else for (const each of targets ?? [target]) this._hit(handler, each, skillId);
  }

  override addThingInfo(record: ThingInfo): boolean {
    if (this._isOn && record.type === ThingType.Player) record.buff.setDefaultState(FightActionState.Dam);
    return super.addThingInfo(record);
  }

  /** The server has no part in this battle, so it goes on when the connection breaks. */
  override immeExitFight(): void {
    if (!this._isOn) super.immeExitFight();
  }

  override finishFight(): void {
    if (this._isOn) {
      // Set before the base method runs, so that whatever it asks of this model is already
      // answered as for an ordinary battle.
      this._guide.GuideLv = FightGuideLv.Done;
      welcomePlayer();
    }
    super.finishFight();
  }

  /** Won: no wave is left, or the time is over. */
  fightOver(): void {
    // The last fall and the end of the time can both lead here; only the first call sets a result.
    if (this._isOver) return;
    this._isOver = true;
    const result = new BattleDefaultFinishData();
    Object.assign(result, { isWin: true, star: 3, rewards: toRewards(this._table.reward) });
    this.setFightResult(result);
    GG.MessageCenter.dispatch(MessageDef.GUANQIA_CHANGE);
  }

  // What the server would do

  private _addOwnSide(): void {
    const birth = this._map?.birthPointPix ?? { x: 0, y: 0 };
    const side = ownSide(this._table, birth, () => this.randomThingID());
    this._add(side);
    // Follows _add, since the handlers need their records first.
    for (const { entity } of side) this.updateAIHandler(entity.handler!, true);
    this._wave = 1;
    DelayCallback.callback(this._addWave, this);
  }

  private _addWave(): void {
    // Waves must be numbered without gaps: the first missing key counts as victory.
    const monsters = this._table.monsters[`num${this._wave}`];
    if (!monsters) {
      this.fightOver();
      return;
    }
    const sites = this._map?.monsterSites.get(this._wave) ?? [];
    const places = MapData.toPixPoints(sites.map(({ x, y }) => ({ x, y })));
    const fallback = this._map?.birthPointPix ?? { x: 0, y: 0 };
    // The birth point stands in when the map has no sites for this wave, because `wave` needs at
    // least one place.
    const added = wave(monsters, places.length ? places : [fallback], () => this.randomThingID());
    this._wave++;
    this._monsterCount += added.length;
    this._add(added);
    for (const { entity } of added) {
      // Among the monsters only bosses are passed to updateAIHandler, while on the own side
      // everyone is.
      if (this.findDataByID(entity.handler!)?.type === ThingType.Boss) this.updateAIHandler(entity.handler!, true);
    }
  }

  private _add(fighters: readonly { entity: FightEntity; hurt: number }[]): void {
    // The strengths are stored before the entities appear, so that a first hit already finds its
    // value.
    for (const { entity, hurt } of fighters) this._strength.set(entity.handler!, hurt);
    this.doEntitys({ entitydatas: fighters.map(({ entity }) => entity) });
  }

  /** A quirk of this battle: life of exactly 0 does not count as dead. The player's own side never falls. */
  private _hit(handler: number, target: number, skill: number): void {
    const { type, damage } = rollHit(this._strength.get(handler) ?? 0);
    const message = { handler, target, skill, type, damage, realval: damage };
    // The damage is applied later, so the life read below is still that from before this hit, and
    // `damage` has to be added to it. With 50 life, -50 leaves the monster standing and -51 fells
    // it.
    DelayCallback.callback(this.replay.damage, this.replay, [message]);
    const record = this.findDataByID(target);
    if (!record || record.isSelf || record.getAttr(AttributeType.atHP) + damage >= 0) return;
    if (record.isLeave) return;
    // Marked at once, although doLeave comes later. Otherwise another hit in between would count
    // the same monster twice.
    record.isLeave = true;
    // Once the battle is over, for instance because the time ran out, no further wave is called.
    if (--this._monsterCount < 1 && !this._isOver) this._addWave();
    DelayCallback.callback(this.doLeave, this, [{ handler: target, type: FightDelType.Dea }]);
  }
}
