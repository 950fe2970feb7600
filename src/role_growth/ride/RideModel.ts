import { rowsOf } from '../../config/tables';
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { ItemType } from '../../items/constants/itemKinds';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import { pillTypes, type UpLvDanType } from '../constants/UpLvDanType';
import { GrowthLevels } from '../growth_window/GrowthLevels';
import { GrowthSkins } from '../growth_window/GrowthSkins';
import { inOrder, SteedModel } from '../growth_window/SteedModel';

/** The player's mounts. */
export class RideModel extends SteedModel {
  /** The pills that raise a growth system by a stage. */
  allUpLvDanList: readonly number[] = [];

  readonly skins = new GrowthSkins(() => ({
    rows: GG.Config.RideBasicsConfig,
    stars: GG.Config.RideSkinLevelConfig,
  }));
  readonly levels = new GrowthLevels(() => ({
    stages: GG.Config.RideLvproConfig,
    skills: GG.Config.RideSkillConfig,
    base: inOrder(GG.Config.RideBaseConfig),
    pieces: ItemType.RIDE,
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

  /** Whether the bag holds a pill of the growth system. */
  CheckUpLvDanRp(system: UpLvDanType): boolean {
    const pills = rowsOf(GG.Config.ChosendanConfig).filter(({ type }) => type === pillTypes[system]);
    return pills.some(({ id }) => GG.UserBag.GetCount(id) > 0);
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

  protected override Init(): void {
    this.allUpLvDanList = rowsOf(GG.Config.ChosendanConfig).map(({ id }) => id);
  }
}
