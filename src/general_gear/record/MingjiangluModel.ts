import type { Attribute } from '../../core/attr/AttributeData';
import { MessageDef } from '../../core/events/MessageDef';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { GameServer } from '../../core/time/GameServer';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { sum } from '../../shared/growth/attributeSums';
import { MingjiangluInfo } from './MingjiangluInfo';
import { MJLActStatus } from './MJLActStatus';
import { fameBonus, fameLevel, leastQuality } from './recordRules';

/** The same types with a value of 0, to show their names. */
const named = (list: readonly Attribute[] = []): Attribute[] => list.map(({ type }) => ({ type, value: 0 }));

/** The record of famous generals. It grows with the cards that the player gains, and brings him fame. */
export class MingjiangluModel extends BaseSystem {
  /** Of all activated records together. */
  swNum = 0;
  isActStatus = MJLActStatus.normal;
  private readonly _infos = new Map<number, MingjiangluInfo>();

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_mingjianglu_info, this._takeRecords);
    this.regNetMsg(S2cProtocol.sc_mingjianglu_update_info, this._takeChange);
  }

  protected override Init(): void {
    for (const [id, row] of Object.entries(GG.Config.petBiographyConfig ?? {})) {
      if ((row?.quality ?? 0) >= leastQuality) this._infos.set(Number(id), new MingjiangluInfo(Number(id)));
    }
  }

  /** By kind of general. */
  getInfos(): ReadonlyMap<number, MingjiangluInfo> {
    return this._infos;
  }

  getInfo(id: number): MingjiangluInfo | undefined {
    return this._infos.get(id);
  }

  /** Without generals who come on a later day of the server. */
  getCampList(camp: number): MingjiangluInfo[] {
    const today = GameServer.serverOpenDay ?? 0;
    const isListed = (info: MingjiangluInfo) => info.camp === camp && (info.generakCfg?.openday ?? 0) <= today;
    return [...this._infos.values()].filter(isListed);
  }

  // Fame

  get swLv(): number {
    return fameLevel(GG.Config, this.swNum);
  }

  isMaxSw(): boolean {
    return GG.Config.PetMjFameproConfig?.[this.swLv + 1] === undefined;
  }

  /** The fame that reaches the player's level of fame, or the next one. */
  getLvSwNum(next = false): number {
    const level = next && !this.isMaxSw() ? this.swLv + 1 : this.swLv;
    return level ? GG.Config.PetMjFameproConfig?.[level]?.totalfame || 1 : 0;
  }

  /** Also names what the first level will give. */
  getCurSwAttrs(): Attribute[] {
    return sum(named(GG.Config.PetMjFameproConfig?.[1]?.fameatter), fameBonus(GG.Config, this.swLv));
  }

  // Records

  /** Of all activated records; also names what the first one gives. */
  getAllMjlShowAttrs(): Attribute[] {
    const infos = [...this._infos.values()];
    const active = infos.filter(({ act }) => act);
    return sum(named(infos[0]?.getShowAttrs()), ...active.map((info) => info.getShowAttrs()));
  }

  /** Activates a record, or raises it. */
  SendUplv(id: number): void {
    this.Rpc(C2sProtocol.cs_mingjianglu_up_lv, { id });
  }

  private _takeRecords({ prestige, infos = [] }: Sproto['sc_mingjianglu_info_request']): void {
    if (prestige) this.swNum = prestige;
    for (const entry of infos) this.getInfo(entry.id ?? 0)?.parse(entry);
    GG.MessageCenter.dispatch(MessageDef.MINGJIANGLU_UPDATE);
  }

  private _takeChange({ info: entry }: Sproto['sc_mingjianglu_update_info_request']): void {
    const info = this.getInfo(entry?.id ?? 0);
    if (!entry || !info) return;
    const { act, lv } = info;
    info.parse(entry);
    if (!act && info.act) this.isActStatus = MJLActStatus.act;
    else if (act && info.lv !== lv) this.isActStatus = MJLActStatus.uplevel;
    GG.MessageCenter.dispatch(MessageDef.MINGJIANGLU_UPDATE);
  }
}
