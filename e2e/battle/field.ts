import { sampleTables } from '../../sample/build';
import { describeMap, mapNames } from '../../sample/maps';
import { roleSkinModel } from '../../src/actor/skin/roleSkinModel';
import { connectBattles } from '../../src/app/battles';
import { FightHurtType, FightResultType } from '../../src/battle/constants/battle';
import { SceneViewType } from '../../src/battle/constants/kinds';
import { AttributeType, FightDelType, ThingCamp } from '../../src/battle/constants/things';
import type { IMapProtocolController } from '../../src/battle/contracts';
import type { FightCtrlInfo } from '../../src/battle/engine/FightCtrlInfo';
import { standardParts } from '../../src/battle/engine/parts';
import { SCEntityDamage } from '../../src/battle/hits/SCEntityDamage';
import { MapData } from '../../src/battle/map/MapData';
import { MapModelBase } from '../../src/battle/models/MapModelBase';
import type { ThingInfo } from '../../src/battle/records/ThingInfo';
import type { FightAvatarViewBase } from '../../src/battle/things/FightAvatarViewBase';
import type { ThingViewBase } from '../../src/battle/things/ThingViewBase';
import { setTables } from '../../src/config/testing';
import { MessageCenter } from '../../src/core/events/MessageCenter';
import { GG } from '../../src/core/registry/GG';
import { serverClock } from '../../src/core/time/serverClock';
import { TimerManager } from '../../src/core/timer/TimerManager';
import { random } from '../../src/engine/base/random';
import { clock } from '../../src/engine/time/clock';
import { NewZhenFaModel } from '../../src/role_growth/formation/NewZhenFaModel';
import { GuardModel } from '../../src/role_growth/guard/GuardModel';
import { guanghuanModel } from '../../src/role_growth/halo/guanghuanModel';
import { MapViewBase } from '../../src/scene/map/MapViewBase';

export const own = 7;
/**
 * Milliseconds of the game's clock, so fighters think faster when a page moves time faster.
 */
const THINK_EVERY = 300;

/** The features above maps, as far as figures ask them. */
export function startModels(): void {
  new TimerManager();
  GG.MessageCenter = new MessageCenter();
  // A fixed moment, so that nothing depends on the day of the run.
  serverClock.set(1_700_000_000);
  setTables(sampleTables);
  const models = {
    actorModel: { actorID: own, sex: 0 },
    GeneralModel: { GetDbidFromOutbound: () => 0 },
    GeneralSoulModel: { GetAvatarInfo: () => undefined },
    MagicWeaponModel: { getGeneralIdLv: () => [] },
    SoundManager: { PlayFightEffect() {} },
    // Without a server they know the tables still.
    roleSkinModel: Object.create(roleSkinModel.prototype),
    GuardModel: Object.create(GuardModel.prototype),
    ghModel: Object.create(guanghuanModel.prototype),
    NewZhenFaModel: Object.create(NewZhenFaModel.prototype),
    // Every question about the fight is answered with "still going on", whatever has happened on
    // the field.
    getFightModel: () => ({ getFightState: () => FightResultType.Fighting }),
  };
  Object.assign(GG, models);
  connectBattles();
}

/**
 * The player's side of the map. `mainGeneral` stays 0 until `put` meets the first record of his
 * own.
 */
class FieldModel extends MapModelBase {
  mainGeneral = 0;

  getMainGeneral(): number {
    return this.mainGeneral;
  }

  isInMap(): boolean {
    return true;
  }

  override getCamp(): ThingCamp {
    return ThingCamp.Blue;
  }
}

/** The server's part: whoever is hit loses life, and goes when he has none. */
class Referee implements IMapProtocolController {
  constructor(private readonly _ctl: FightCtrlInfo) {}

  actionChange(): void {}
  damageLock(): void {}

  /**
   * Works on the attributes of the target's record in place, so two fighters must not share one
   * array. A target that is leaving or has no attributes is passed over.
   */
  damage(attacker: ThingViewBase, target: ThingViewBase): void {
    const record = target.data;
    const attrs = record?.source?.attrs;
    if (!record || record.isLeave || !attrs) return;
    // An attack of 0 counts like a missing one and becomes 40.
    const strength = attacker.data?.getAttr(AttributeType.atAttack) || 40;
    // Normal stands here twice, so two blows in five are normal and each other kind comes once in
    // five.
    const type = [
      FightHurtType.Normal,
      FightHurtType.Normal,
      FightHurtType.Cri,
      FightHurtType.Miss,
      FightHurtType.Fire,
    ];
    const kind = type[Math.floor(random() * type.length)]!;
    // Between 80 and 120 percent of the strength, rounded up: a strength of 60 takes 48 to 72. A
    // miss takes nothing but is still reported.
    const lost = kind === FightHurtType.Miss ? 0 : Math.ceil(strength * (0.8 + random() * 0.4));
    // Life stops at 0, which the test for death below relies on.
    attrs[AttributeType.atHP] = Math.max(0, attrs[AttributeType.atHP]! - lost);
    const [handler, victim] = [attacker.data?.handler ?? 0, record.handler];
    const isOwn = attacker.data?.isSelf ?? false;
    const message = { handler, target: victim, damage: -lost, type: kind };
    this._ctl.atr.hurtEntity(SCEntityDamage.create(message, isOwn, false, record.isSelf, false));
    if (attrs[AttributeType.atHP]) return;
    // Marked before the removal, so that further blows and the search for enemies pass him over
    // from now on.
    record.isLeave = true;
    this._ctl.atr.delEntity(victim, FightDelType.Dea);
  }
}

/** A map on which whoever is put there fights. */
export class Field extends MapViewBase {
  declare protected readonly model: FieldModel;

  constructor(mapName = mapNames[3]!) {
    // Keeps the standard parts except for the reports, which go to the referee.
    super(new FieldModel(), { ...standardParts, reports: (ctl) => new Referee(ctl) });
    const map = new MapData(describeMap(mapName));
    map.name = mapName;
    this.updateMapData(map);
  }

  get type(): SceneViewType {
    return SceneViewType.Fight;
  }

  get map(): MapData {
    return this.ctlInfo.mapData!;
  }

  /**
   * Records enter the model before their avatars are loaded. The promise is done when each handler
   * has its entity, so `fighter` should be asked only after that.
   */
  put(records: ThingInfo[]): Promise<void> {
    for (const record of records) {
      this.model.addThingInfo(record);
      // `||=` keeps the first own fighter as the main one, however many follow.
      if (record.isSelf) this.model.mainGeneral ||= record.handler;
    }
    this.loadDrbAvatars(records);
    return new Promise((done) => {
      // Looks again every 20 real milliseconds; if one entity does not appear, the promise stays
      // open.
      const look = () =>
        records.every(({ handler }) => this.ctlInfo.atr.hasEntity(handler)) ? done() : setTimeout(look, 20);
      look();
    });
  }

  fighter(handler: number): FightAvatarViewBase {
    return this.ctlInfo.atr.findFighter(handler)!;
  }

  /** Everyone looks for the nearest enemy, walks there and uses what he has. */
  fightAlone(): void {
    clock.every(THINK_EVERY, () => {
      const { atr } = this.ctlInfo;
      // Goes through a copy of both lists, since a blow may remove a fighter during the round.
      for (const thing of [...atr.teamList.list, ...atr.enemyList.list]) this._think(thing);
    });
  }

  private _think(thing: FightAvatarViewBase): void {
    const { atr, dpc } = this.ctlInfo;
    const { data } = thing;
    // Someone without skills, leaving or locked lets this round pass and is asked again in the
    // next.
    if (!data?.skill || data.isLeave || thing.isLock) return;
    // Enemies are those of the list he is not in. The dead are left out even if they have not been
    // removed yet.
    const foes = (atr.teamList.has(thing) ? atr.enemyList : atr.teamList).list.filter((foe) => !foe.data?.isLeave);
    const distance = (foe: FightAvatarViewBase) => Math.hypot(foe.x - thing.x, foe.y - thing.y);
    const [first] = foes;
    if (!first) return;
    const enemy = foes.reduce((near, foe) => (distance(foe) < distance(near) ? foe : near), first);
    // Across, the reach of the skill counts; up and down, fewer than 40 are needed, so that
    // fighters line up before they strike.
    const isNear = Math.abs(enemy.x - thing.x) < data.skill.attackSpace && Math.abs(enemy.y - thing.y) < 40;
    if (!isNear) {
      // Aims 60 beside the enemy on the near side: from x 400 towards an enemy at 950 he walks to
      // 890. The goal is set anew each round, as the enemy moves too.
      thing.movePaths([{ x: enemy.x + (thing.x < enemy.x ? -60 : 60), y: enemy.y }]);
      return;
    }
    const skill = data.skill.getNextSkill(0);
    thing.setToRight(enemy.x > thing.x);
    if (!skill) return;
    dpc.dispatch('Attack', skill, thing, false, skill.isNorAttack ? 'Attack_Nor_Auto' : undefined);
    // Stores the moment of use on the server's clock, from which the cooldown counts.
    skill.cd = serverClock.milliseconds;
  }
}
