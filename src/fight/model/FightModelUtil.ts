/*
 * Adds up the life of one side by first choosing the records that count and then summing a single
 * attribute over them. Nothing is kept between calls, so a result reflects the fight model at that
 * moment.
 */
import type { ThingCamp } from '../../battle/constants/things';
import { AttributeType, ThingType } from '../../battle/constants/things';
import type { ThingInfo } from '../../battle/records/ThingInfo';
import type { FightModel } from './FightModel';

const fighters: readonly ThingType[] = [ThingType.Player, ThingType.General];

const sum = (things: readonly ThingInfo[], type: AttributeType): number =>
  things.reduce((total, thing) => total + thing.getAttr(type), 0);

/** The life of a whole side. */
export class FightModelUtil {
  constructor(private readonly _fight: FightModel) {}

  /** Of the own side those of one player, of another side everyone. */
  getInfosByCamp(camp: ThingCamp, playerId: number): ThingInfo[] {
    const fight = this._fight;
    if (camp === fight.getCamp()) {
      return fight.getEntitys().filter((thing) => fighters.includes(thing.type) && thing.playerID === playerId);
    }
    // A handler without a record becomes an empty list, which flatMap drops, so the sums never
    // meet undefined.
    return fight.getEnemyGenerals().flatMap((handler) => fight.findDataByID(handler) ?? []);
  }

  getHpByCamp(camp: ThingCamp, playerId: number): number {
    return sum(this.getInfosByCamp(camp, playerId), AttributeType.atHP);
  }

  /**
   * Sums the maximum, while getHpByCamp sums what is left of it.
   */
  getAllHpByCamp(camp: ThingCamp, playerId: number): number {
    return sum(this.getInfosByCamp(camp, playerId), AttributeType.atMaxHP);
  }
}
