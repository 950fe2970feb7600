import { rowsOf } from '../../config/tables';
import type { Cost } from '../../core/checks/Checker';
import { MessageDef } from '../../core/events/MessageDef';
import { noteChange } from '../../core/events/reads';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { UserFb } from '../campaign/UserFb';
import { FbModel } from './FbModel';
import type { MaterialFbRow, MaterialKindRow } from './tables';

type Counts = readonly Sproto['material_count'][];

/** Kinds of dungeons that have a list of their own. */
export enum FbKind {
  /** For whatever advances the player. */
  Advanced = 1,
  Material = 2,
}

/** What a challenge sends. */
export enum FbUse {
  Challenge = 1,
  Sweep = 2,
}

/** From here on they stand in no list. */
const firstAlone = 2000;
/** The flooding of seven armies. */
export const FLOOD = 2001;
const lastCounted = 10_000;

/** Dungeons for materials. Each can be used some times a day, on any difficulty that the player has passed. */
export class MaterialFbModel extends BaseSystem {
  readonly fbModel = new Map<number, FbModel>();
  /** As the server last told them: uses of today, and the highest difficulty passed. */
  FbCount: Counts = [];
  FbLayer: Counts = [];

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_material_playerinfo, this._takeCounts);
  }

  /** The dungeons of a list, in its order. */
  kindsOf(kind: FbKind): MaterialKindRow[] {
    const rows = rowsOf(GG.Config.MaterialFbTypeConfig).filter(({ id, type }) => id < firstAlone && type === kind);
    return rows.sort((one, other) => one.sort - other.sort);
  }

  difficultiesOf(fbid: number): MaterialFbRow[] {
    return rowsOf(GG.Config.MaterialFbConfig[fbid]);
  }

  isOpen(fbid: number): boolean {
    const { open } = GG.Config.MaterialFbTypeConfig?.[fbid] ?? {};
    return open !== undefined && open.lv <= GG.actorModel.level;
  }

  // Tries of the day

  getMaterialMaxCount(fbid: number): number {
    const row = GG.Config.MaterialFbTypeConfig?.[fbid];
    return row ? row.challenges + this.extraTries(GG.actorModel.vipLv) : 0;
  }

  getMaterialCount(fbid: number): number {
    return Math.max(0, this.getMaterialMaxCount(fbid) - this._usesOf(fbid));
  }

  getMaterialfreeCount(fbid: number): number {
    const free = GG.Config.MaterialFbTypeConfig?.[fbid]?.challenges ?? 0;
    return Math.max(0, free - this._usesOf(fbid));
  }

  /** Tries that a VIP level has in each dungeon, on top of the free ones. */
  extraTries(vipLevel: number): number {
    return GG.Config.MaterialFbSweepConfig[vipLevel]?.SweepTimes ?? 0;
  }

  /** What the next use takes; nothing when it is free. */
  nextCost(fbid: number): Cost | undefined {
    const rows = rowsOf(GG.Config.MaterialFbconsumeConfig);
    const uses = this.getMaterialMaxCount(fbid) - this.getMaterialCount(fbid);
    const cost = (rows[uses] ?? rows.at(-1))?.consume[0];
    return cost?.count ? cost : undefined;
  }

  /** Tries that are left in all dungeons that are open to the player. */
  getTotalChallengeCount(): number {
    const counted = [...this.fbModel.keys()].filter((id) => id <= lastCounted && this.isOpen(id));
    return counted.reduce((sum, id) => sum + this.getMaterialCount(id), 0);
  }

  /** Tries that a day has in all of them. */
  getMaterialFbSumCount(): number {
    const firstRows = rowsOf(GG.Config.MaterialFbConfig).flatMap((rows) => rowsOf(rows)[0] ?? []);
    return firstRows.reduce((sum, { type }) => sum + this.getMaterialMaxCount(type), 0);
  }

  // Difficulties

  /** Whether a difficulty was passed; none below the first one of a dungeon in which nothing was. */
  isFirstPass(fbid: number, index: number): boolean {
    const layer = this.FbLayer.find((entry) => entry.fbid === fbid);
    return layer !== undefined && (layer.count ?? 0) >= index;
  }

  /** Whether nothing but power keeps the player from a difficulty. */
  isNext({ type, index }: MaterialFbRow): boolean {
    return index === 1 || this.isFirstPass(type, index - 1);
  }

  /** Position of the highest difficulty that the player can challenge or sweep. */
  GetMaxChallengeLevel(fbid: number): number {
    let highest = 0;
    for (const { index, power } of this.difficultiesOf(fbid)) {
      const isInReach = this.isFirstPass(fbid, index - 1) && power <= GG.actorModel.power;
      if (!isInReach && !this.isFirstPass(fbid, index)) break;
      highest = index - 1;
    }
    return highest;
  }

  /** The battle leads back to the list from which it began. */
  sendCaiLiaoJoin(type: FbUse, fbid: number, fbindex: number): void {
    const at = (kind: FbKind) => this.kindsOf(kind).findIndex(({ id }) => id === fbid);
    const [material, advanced] = [at(FbKind.Material), at(FbKind.Advanced)];
    UserFb.NowFb = Math.max(0, material);
    UserFb.NowAdvancedFb = Math.max(0, advanced);
    if (material >= 0 || advanced >= 0) UserFb.IsMaterialFb = material >= 0;
    this.Rpc(C2sProtocol.cs_material_challenge, { type, ...(fbid && { fbid }), fbindex });
  }

  // Whether free tries wait

  IsJinjieNotice(): boolean {
    return this.kindsOf(FbKind.Advanced).some(({ id }) => this.hasFreeTries(id));
  }

  IsCailiaoNotice(): boolean {
    return this.kindsOf(FbKind.Material).some(({ id }) => this.hasFreeTries(id));
  }

  IsSyqjNotice(): boolean {
    return this.hasFreeTries(FLOOD);
  }

  hasFreeTries(fbid: number): boolean {
    return this.isOpen(fbid) && this.getMaterialfreeCount(fbid) > 0;
  }

  protected override Init(): void {
    for (const { id, open } of rowsOf(GG.Config.MaterialFbTypeConfig)) this.fbModel.set(id, new FbModel(id, open.lv));
  }

  private _usesOf(fbid: number): number {
    return this.fbModel.get(fbid)?.useCount ?? 0;
  }

  private _takeCounts(info: Sproto['sc_material_playerinfo_request']): void {
    this.FbCount = info.countlist ?? [];
    this.FbLayer = info.layerlist ?? [];
    for (const { fbid = 0, count = 0 } of this.FbCount) {
      const dungeon = this.fbModel.get(fbid);
      if (dungeon) dungeon.useCount = count;
    }
    const { exptotal = 0, expbuycnt = 0, ticketcnt = 0 } = info;
    Object.assign(GG.ExpFbModel, { expCount: exptotal, expBuyCount: expbuycnt, ExpBuyCnt: ticketcnt });
    noteChange(GG.ExpFbModel);
    GG.MessageCenter.dispatch(MessageDef.FB_INFO_UPDATE);
  }
}
