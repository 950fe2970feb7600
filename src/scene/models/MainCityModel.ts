import { C2sProtocol } from '../../net/ids/c2s';
import { MapModelBase } from './MapModelBase';

/** The main city. */
export class MainCityModel extends MapModelBase {
  /** Walks to the next treasure box without being told. */
  AutoPick = false;
  protected MapID = 0;
  protected mIsInCity = false;
  /** 1 while treasure boxes fall. */
  protected boxActState = 0;

  get BoxActState(): number {
    return this.boxActState;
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

  enter(): void {
    this.Rpc(C2sProtocol.cs_maincity_enter);
  }

  leave(): void {
    this.Rpc(C2sProtocol.cs_maincity_leave);
  }
}
