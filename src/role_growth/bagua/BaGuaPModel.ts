import { rowsOf } from '../../config/tables';
import { Checker } from '../../core/checks/Checker';
import { MessageDef } from '../../core/events/MessageDef';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { BaGuaPInfo } from './BaGuaPInfo';
import * as rules from './baguaRules';
import './schema';
import type { BaguaTables } from './tables';

/** The bagua cards. One that is complete goes into battle, with its skill. */
export class BaGuaPModel extends BaseSystem {
  /** The last level of strengthening, and its last stage. */
  static MAX_STRENGTH_LV = 0;
  static MAX_STAGE_LV = 0;

  /** By type. */
  readonly mBaGuaPList = new Map<number, BaGuaPInfo>();
  /** Type of the card that goes into battle, 0 for none. */
  skillOut = 0;
  /** Pictures by skill. */
  readonly skillResMap = new Map<number, { icon: string; pic: string }>();
  mBasicfg: BaguaTables['baguapaiBaseConfig'] | undefined;

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_bagua_init_data, ({ list = [], skill = 0 }) => {
      this.mBaGuaPList.clear();
      for (const record of list) this._take(record);
      this.skillOut = skill;
      this._tell();
    });
    this.regNetMsg(S2cProtocol.sc_bagua_update_data, ({ data }) => {
      if (!data?.type) return;
      const card = this._take(data);
      if (!this.skillOut && rules.isComplete(card) && card.GetListCfg()?.skill) this.SendOut(card.type);
      this._tell();
    });
    this.regNetMsg(S2cProtocol.sc_bagua_update_skill, ({ skill }) => {
      if (!skill) return;
      this.skillOut = skill;
      this._tell();
    });
  }

  // Asking the server

  /** Awakens a part; without one the card itself is strengthened. */
  SendLevel(type: number, partId: number): void {
    this.Rpc(C2sProtocol.cs_bagua_uplevel, { type, id: partId });
  }
  SendOut(type: number): void {
    this.Rpc(C2sProtocol.cs_bagua_skill, { skill: type });
  }
  SendFuYin(type: number): void {
    this.Rpc(C2sProtocol.cs_bagua_Runneslevel, { type });
  }
  SendSpecical(type: number): void {
    this.Rpc(C2sProtocol.cs_bagua_QiMenglevel, { type });
  }

  // What there is

  GetBaGuaInfo(type: number): BaGuaPInfo | undefined {
    return this.mBaGuaPList.get(type);
  }
  IsAwake(type: number): boolean {
    return Boolean(this.GetBaGuaInfo(type)?.awakeData.length);
  }
  /** Whether all parts are awakened. */
  IsSingleAwake(type: number): boolean {
    const card = this.GetBaGuaInfo(type);
    return card !== undefined && rules.isComplete(card);
  }
  IsBattleId(type: number): boolean {
    return type === this.skillOut;
  }
  /** The level that all parts have reached. */
  GetAwakeMinLv(type: number): number {
    const card = this.GetBaGuaInfo(type);
    return card ? rules.awakeLevel(card) : 0;
  }
  /** How far the card can be strengthened by now. */
  GetStreLvLimit(type: number): number {
    const card = this.GetBaGuaInfo(type);
    return card ? rules.strengthLimit(GG.Config, card) : 0;
  }
  /** 0 for none. */
  GetSkillId(type: number): number {
    return rules.skillOf(GG.Config, type, this.GetAwakeMinLv(type));
  }
  /** The picture of a card's skill. */
  GetSkillResIcon(skillId: number): string {
    return this.skillResMap.get(skillId)?.icon ?? '';
  }
  /** Whether some part of the card can be awakened, or further awakened, with what the player has. */
  IsNoAwake(type: number): boolean {
    return rowsOf(GG.Config.baguapaiPartConfig?.[type]).some(({ cost }) => Checker.Datas(cost, false));
  }

  protected override Init(): void {
    const { baguapaiBaseConfig, baguapaiPartConfig, baguapaiLevelupConfig, baguapaiSkillConfig } = GG.Config;
    this.mBasicfg = baguapaiBaseConfig;
    BaGuaPModel.MAX_STRENGTH_LV = rules.maxStrength(GG.Config);
    BaGuaPModel.MAX_STAGE_LV = rules.maxStage(GG.Config);
    const partCosts = rowsOf(baguapaiPartConfig).flatMap((parts) => rowsOf(parts).map(({ cost }) => cost));
    const costs = [...partCosts, rowsOf(baguapaiLevelupConfig)[0]?.[0]?.cost];
    for (const id of new Set(costs.flatMap((cost) => cost?.[0]?.id ?? []))) {
      GG.UserBag.AddListenerItem(id, MessageDef.BAGUAP_ITEM);
    }
    for (const { skill = [], icon = '', pic = '' } of rowsOf(baguapaiSkillConfig).flatMap((rows) => rowsOf(rows))) {
      for (const id of skill) this.skillResMap.set(id, { icon, pic });
    }
  }

  private _take(record: Sproto['bagua_card']): BaGuaPInfo {
    const { type = 0 } = record;
    const card = this.GetBaGuaInfo(type) ?? new BaGuaPInfo(type);
    card.UpdateInfo(record);
    this.mBaGuaPList.set(type, card);
    return card;
  }

  private _tell(): void {
    GG.MessageCenter.dispatch(MessageDef.BAGUAP_INFO);
  }
}
