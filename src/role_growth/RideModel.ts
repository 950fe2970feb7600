import { MessageDef } from '../core/events/MessageDef';
import { GG } from '../core/registry/GG';
import { C2sProtocol } from '../net/ids/c2s';
import { S2cProtocol } from '../net/ids/s2c';
import { GrowthSkins } from './GrowthSkins';
import { SteedModel } from './SteedModel';

/** The player's mounts. */
export class RideModel extends SteedModel {
  /** Ids of the pills that raise a mount at once; absent until the server has told. */
  allUpLvDanList: readonly number[] | undefined;

  readonly skins = new GrowthSkins(() => ({
    rows: GG.Config.RideBasicsConfig,
    stars: GG.Config.RideSkinLevelConfig,
  }));
  protected readonly events = {
    init: MessageDef.RIDE_MODEL_INIT,
    activated: MessageDef.RIDE_ACTIVE,
    worn: MessageDef.RIDE_RIDECHANGE,
    star: MessageDef.RIDE_SKINUPSTAR,
  };

  constructor() {
    super();
    this.RegNetMsgs(S2cProtocol.sc_ride_init_data, this.takeAll);
    this.RegNetMsgs(S2cProtocol.sc_ride_activeskin, this.takeActivated);
    this.RegNetMsgs(S2cProtocol.sc_ride_adornskin, this.takeWorn);
    this.RegNetMsgs(S2cProtocol.sc_ride_skin_update, this.takeStar);
  }

  SendSkinActive(skinId: number): void {
    this.Rpc(C2sProtocol.cs_ride_activeskin, { skinId });
  }

  SendHorseRide(skinId: number): void {
    this.Rpc(C2sProtocol.cs_ride_adornskin, { skinId });
  }

  SendRideSkinUpStar(skinId: number): void {
    this.Rpc(C2sProtocol.cs_ride_skin_upstar, { skinId });
  }
}
