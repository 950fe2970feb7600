import { ActionKey } from '../../../battle/constants/actions';
import { ThingCamp } from '../../../battle/constants/things';
import { MapData } from '../../../battle/map/MapData';
import { MonsterDataManager } from '../../../battle/records/MonsterDataManager';
import { ThingInfo } from '../../../battle/records/ThingInfo';
import type { FightAvatarViewBase } from '../../../battle/things/FightAvatarViewBase';
import { GG } from '../../../core/registry/GG';
import { random } from '../../../engine/base/random';
import type { MapActivityView } from '../../../scene/map/MapActivityView';
import type { Troop } from '../NmrqModel';

type Place = readonly number[];

const SMALL = 0.5;
/** The city to which the invaders turn when theirs has fallen. */
const HOME = 1;

interface Invader {
  troop: Troop;
  record: ThingInfo;
  /** It has to run to its city still. */
  isComing: boolean;
}

const handlerOf = ({ handler = 0 }: Troop): number => handler;

const pick = <T>(list: readonly T[] | undefined): T | undefined => list?.[Math.floor(random() * list.length)];

/** The troops on the map of the invasion. */
export class Invaders {
  private readonly _shown = new Map<number, Invader>();

  constructor(private readonly _map: MapActivityView) {}

  clear(): void {
    this._shown.clear();
  }

  /** Shows who came, and takes away who has gone. */
  update(): void {
    const { cityMonsInfo: troops, isOutMons } = GG.NmrqModel;
    const added = troops.flatMap((troop) =>
      this._shown.has(handlerOf(troop)) ? [] : (this._add(troop, isOutMons) ?? []),
    );
    GG.NmrqModel.isOutMons = false;
    if (added.length) this._map.addActivityEntitys(added);
    const current = new Map(troops.map((troop) => [handlerOf(troop), troop]));
    for (const [handler, invader] of this._shown) {
      const troop = current.get(handler);
      if (troop) invader.troop = troop;
      else {
        this._shown.delete(handler);
        GG.ActivityCityModel.delEntity(handler);
      }
    }
  }

  updateMonsHp(): void {
    this._forEach(({ troop }, thing) => {
      const row = GG.Config.nanmanMonConfig[troop.wave ?? 0];
      if (!row) return;
      thing.maxHp = row.hp;
      thing.hp = troop.hp ?? 0;
    });
  }

  /** Those who have arrived strike at their city. */
  attack(): void {
    this._forEach(({ isComing, record }, thing) => {
      if (thing.IsRun() || isComing) return;
      thing.attackLoop(ActionKey.AttackNormal);
      thing.setToRight(thing.x < (record.param?.x ?? 0));
    });
  }

  /** Who has just come runs to his city; whose city has fallen turns to the first one. */
  run(): void {
    this._forEach((invader, thing) => {
      const { troop, record } = invader;
      const { cityid = HOME } = troop;
      const hasFallen = cityid !== HOME && !GG.NmrqModel.CityIsIntact(cityid);
      if (!invader.isComing && !hasFallen) return;
      if (!invader.isComing) troop.cityid = HOME;
      invader.isComing = false;
      const row = GG.Config.nanmanCityConfig[troop.cityid ?? HOME];
      record.param = { x: row?.location[0] };
      this._send(thing, pick(row?.shuaguai));
    });
  }

  private _add(troop: Troop, isNewWave: boolean): ThingInfo | undefined {
    const { nanmanCityConfig, nanmanBaseConfig, nanmanMonConfig } = GG.Config;
    const city = troop.cityid ?? HOME;
    const row = nanmanCityConfig[city];
    const gates = nanmanBaseConfig.shuaguai;
    const place = isNewWave ? (city === HOME ? pick(gates) : gates[city - 2]) : pick(row?.shuaguai);
    const look = nanmanMonConfig[Math.max(GG.NmrqModel.nWaveNum, 1)]?.monster ?? 0;
    const monster = MonsterDataManager.ins().GetMonInfo(look);
    if (!monster || !place) return undefined;
    const [x = 0, y = 0] = place;
    const record = ThingInfo.createActivityEntity(handlerOf(troop), x, y, ThingCamp.Red, monster);
    record.param = { x: row?.location[0] };
    record.scaleX = record.scaleY = SMALL;
    GG.ActivityCityModel.addThingInfo(record);
    GG.ActivityCityModel.addEnemy(handlerOf(troop));
    this._shown.set(handlerOf(troop), { troop, record, isComing: isNewWave });
    return record;
  }

  /** Only those whose figures are there. */
  private _forEach(act: (invader: Invader, thing: FightAvatarViewBase) => void): void {
    for (const invader of this._shown.values()) {
      const thing = this._map.ctlInfo.atr.findFighter(invader.record.handler);
      if (thing) act(invader, thing);
    }
  }

  private _send(thing: FightAvatarViewBase, place: Place | undefined): void {
    const [x = thing.x, y = thing.y] = place ?? [];
    thing.resetRun();
    // Whoever strikes without end goes nowhere.
    thing.steady();
    const path = this._map.ctlInfo.astar.getPatchPix(thing.x, thing.y, x, y);
    if (path?.length) thing.movePaths(MapData.toPixPoints(path));
  }
}
