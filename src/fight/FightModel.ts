import { BaseSystem } from '../core/registry/BaseSystem';
import { FightResultType } from '../scene/things/constants/battle';

/** The battle that is fought on the battle map. */
export class FightModel extends BaseSystem {
  protected isOnMap = false;
  protected fightState = FightResultType.None;

  /** Whether the battle map is shown. */
  isInMap(): boolean {
    return this.isOnMap;
  }

  getFightState(): FightResultType {
    return this.fightState;
  }

  /** Ends the fight here at once, without a word to the server. */
  immeExitFight(): void {
    this.fightState = FightResultType.None;
    this.isOnMap = false;
  }
}
