import { BaseSystem } from '../core/registry/BaseSystem';
import { FightType } from '../fight/model/constants/FightType';
import { C2sProtocol } from '../net/ids/c2s';

/** Maps of activities. */
export class ActivityCityModel extends BaseSystem {
  protected mCurType = FightType.Scene;
  protected mIsInCity = false;

  /** The kind of the map that the player is on. */
  getMapType(): FightType {
    return this.mCurType;
  }

  /** Asks to enter a map, unless the player is on one. */
  enterGang(mapId: number): void {
    if (!this.mIsInCity) this.Rpc(C2sProtocol.cs_map_enter, { mapid: mapId });
  }
}
