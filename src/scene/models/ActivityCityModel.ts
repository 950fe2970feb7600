import { FightType } from '../../fight/model/constants/FightType';
import { C2sProtocol } from '../../net/ids/c2s';
import { MapModelBase } from './MapModelBase';

/** Maps of activities. */
export class ActivityCityModel extends MapModelBase {
  protected mCurType = FightType.Scene;
  protected mIsInCity = false;
  protected MapID = 0;

  /** The kind of the map that the player is on. */
  getMapType(): FightType {
    return this.mCurType;
  }

  getMapID(): number {
    return this.MapID;
  }

  getMainGeneral(): number {
    return this.mainPlayer;
  }

  isInMap(): boolean {
    return this.mIsInCity;
  }

  /** Asks to enter a map, unless the player is on one. */
  enterGang(mapId: number): void {
    if (!this.mIsInCity) this.Rpc(C2sProtocol.cs_map_enter, { mapid: mapId });
  }
}
