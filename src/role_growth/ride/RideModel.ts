import { rowsOf } from '../../config/tables';
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { ItemType } from '../../items/constants/itemKinds';
import { C2sProtocol } from '../../net/ids/c2s';
import type { Sproto } from '../../net/schema';
import { GrowthLevels } from '../../shared/growth/GrowthLevels';
import { GrowthSkins } from '../../shared/growth/GrowthSkins';
import { timesChance } from '../../shared/growth/growthRules';
import { DANTYPE } from '../constants/DANTYPE';
import { pillTypes, type UpLvDanType } from '../constants/UpLvDanType';
import { growthLevelsOf } from '../growth_window/growthLevelsOf';
import { inOrder, SteedModel } from '../growth_window/SteedModel';
import type { PillRow } from '../tables';

/** Worn until the server tells: that of the first stage. */
const firstRide = 1001;

/** The player's mounts, and the pills that raise any of the growth systems by a stage. */
export class RideModel extends SteedModel {
  override ridingId = firstRide;
  /** The pills of all growth systems. */
  allUpLvDanList: readonly number[] = [];
  private _pills: readonly PillRow[] = [];
  private readonly _handbook = this.perSignIn(new Map<number, Sproto['ride_handbook']>());

  readonly skins = this.perSignIn(
    new GrowthSkins(() => ({
      rows: GG.Config.RideBasicsConfig,
      stars: GG.Config.RideSkinLevelConfig,
    })),
  );
  readonly levels = new GrowthLevels(() => ({
    stages: GG.Config.RideLvproConfig,
    skills: GG.Config.RideSkillConfig,
    base: inOrder(GG.Config.RideBaseConfig),
    pieces: ItemType.RIDE,
    chanceOf: timesChance,
  }));
  protected readonly elixirType = DANTYPE.Ride;
  protected override readonly titleKind = 39;
  protected readonly events = {
    init: MessageDef.RIDE_MODEL_INIT,
    rose: MessageDef.RIDE_UPLEVEL,
    stepped: MessageDef.RIDE_UPLEVEL_UPDATE,
    skill: MessageDef.RIDESKILL_UP,
    piece: MessageDef.RIDEEQUIP_CHANGE,
    activated: MessageDef.RIDE_ACTIVE,
    worn: MessageDef.RIDE_RIDECHANGE,
    star: MessageDef.RIDE_SKINUPSTAR,
    changed: MessageDef.RIDEDATA_UPDATE,
  } as const;

  constructor() {
    super('ride');
  }

  /** The avatar of a ride; 0 for one that does not exist. */
  GetRideSkinId(ride: number): number {
    return GG.Config.RideBasicsConfig?.[ride]?.mountsmod ?? 0;
  }

  // The handbook

  get allHandBookIdList(): readonly number[] {
    return GG.Config.RideBaseConfig?.bookid ?? [];
  }

  GetHandBookLv(entry: number): number {
    return this._handbook.get(entry)?.handbookLv ?? 0;
  }

  SendHandBookActive(handbookId: number): void {
    this.Rpc(C2sProtocol.cs_ride_handbook_active, { handbookId });
  }

  SendHandBookUpLv(handbookId: number): void {
    this.Rpc(C2sProtocol.cs_ride_handbook_uplevel, { handbookId });
  }

  // Pills of all growth systems

  GetUpLvDanList(system: UpLvDanType): number[] {
    return this._pills.filter(({ type }) => type === pillTypes[system]).map(({ id }) => id);
  }

  /** The stage of a growth system. */
  GetSystemStep(system: UpLvDanType): number {
    return growthLevelsOf(system)?.stage ?? 0;
  }

  /** How many of the material the rest of its stage takes. */
  GetNeedSurpCount(system: UpLvDanType): number {
    return growthLevelsOf(system)?.restOfCost ?? 0;
  }

  /** Whether the bag holds a pill of the growth system. */
  CheckUpLvDanRp(system: UpLvDanType): boolean {
    return this.GetUpLvDanList(system).some((pill) => GG.UserBag.GetCount(pill) > 0);
  }

  protected override Init(): void {
    this._pills = rowsOf(GG.Config.ChosendanConfig);
    this.allUpLvDanList = this._pills.map(({ id }) => id);
  }

  protected override takeAll(push: Sproto['sc_ride_init_data_request']): void {
    for (const entry of push.handbook ?? []) {
      if (!this._handbook.has(entry.handbookId ?? 0)) this._handbook.set(entry.handbookId ?? 0, entry);
    }
    super.takeAll(push);
  }

  protected override takeUpdate(push: Sproto['sc_ride_update_data_request']): void {
    for (const entry of push.handbook ?? []) this._handbook.set(entry.handbookId ?? 0, entry);
    super.takeUpdate(push);
  }
}
