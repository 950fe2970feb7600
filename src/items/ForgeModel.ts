import type { EnhanceAttrConfig, RefineAttrConfig } from '../config/records';
import type { Table } from '../config/tables';
import { MessageDef } from '../core/events/MessageDef';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { C2sProtocol } from '../net/ids/c2s';
import { S2cProtocol } from '../net/ids/s2c';
import { ForgeType } from './constants/ForgeType';
import type { ForgeMasterRow } from './tables';

type ForgeRow = EnhanceAttrConfig | RefineAttrConfig;

/** Strengthening, refining and gems of the role's equipment slots. */
export class ForgeModel extends BaseSystem {
  /** What the whole body has reached, by kind of forging. */
  private _stages: readonly number[] = [];
  /** The bag holds a better gem than one that is worn. */
  protected GemIsRed = false;

  constructor() {
    super();
    const role = () => GG.SubRoles.GetRoleData();
    this.regNetMsg(S2cProtocol.sc_equip_forge, (push) => {
      role()?.parseForgeChange(push, push.forgeType ?? 0);
      GG.MessageCenter.dispatch(MessageDef.FORGE_UPDATE, push.forgeType ?? 0);
    });
    this.regNetMsg(S2cProtocol.sc_gem_forge, (push) => {
      role()?.parseGemChange(push);
      GG.MessageCenter.dispatch(MessageDef.FORGE_GEM_UPDATE);
    });
    this.regNetMsg(S2cProtocol.sc_gem_onekey, (push) => {
      role()?.parseGemOneKeyChange(push);
      GG.MessageCenter.dispatch(MessageDef.FORGE_GEM_UPDATE);
    });
    this.regNetMsg(S2cProtocol.sc_equip_forgeSuitLevel_update, ({ suitforgelv = [] }) => {
      this._stages = suitforgelv;
      GG.MessageCenter.dispatch(MessageDef.FORGE_GEM_UPDATE);
    });
  }

  /** Makes so many of what the recipe makes. */
  SendCompose(type: number, num: number): void {
    this.Rpc(C2sProtocol.cs_compound, { type, num }, ({ ret, items = [] }) => {
      if (!ret) {
        GG.UserTips.InfoTip('合成失败');
        return;
      }
      if (items.length) GG.UserTips.showGetRewardTips(items);
      else this.ShowRewardTips([{ id: type, count: num }]);
      GG.MessageCenter.dispatch(MessageDef.COM_UPDATE);
      GG.MessageCenter.dispatch(MessageDef.ONEKEYCOM_UPDATE);
    });
  }

  /** Shows what came of recipes, each carried out so many times. */
  ShowRewardTips(recipes: readonly { id: number; count: number }[]): void {
    const gains = recipes.flatMap(({ id, count }) => {
      const made = GG.Config.SynthesisConfig?.[id]?.synthesis;
      return made ? { ...made, count: made.count * count } : [];
    });
    if (gains.length) GG.UserTips.showGetRewardTips(gains);
  }

  /** What an equipment slot gives at a level. Gems have no such rows. */
  GetForgeConfigByPos(position: number, level: number, type: ForgeType): ForgeRow | undefined {
    const { EnhanceAttrConfig, RefineAttrConfig } = GG.Config;
    if (type !== ForgeType.BOOST && type !== ForgeType.REFINE) return undefined;
    const table = type === ForgeType.BOOST ? EnhanceAttrConfig : RefineAttrConfig;
    for (const key of table.Keys()) {
      const row = table.Get(key);
      if (row?.posId === position && row.level === level) return row;
    }
    return undefined;
  }

  GetForgeStageLevel(type: ForgeType): number {
    return this._stages[type] ?? 0;
  }

  getGemRed(): boolean {
    return this.GemIsRed;
  }

  /** By stage: what the whole body adds. */
  GetMasterConfig(type: ForgeType): Table<ForgeMasterRow> | undefined {
    const { EnhanceSuitConfig, RefineSuitConfig, GemSuitConfig } = GG.Config;
    const tables: Record<ForgeType, Table<ForgeMasterRow> | undefined> = {
      [ForgeType.BOOST]: EnhanceSuitConfig,
      [ForgeType.REFINE]: RefineSuitConfig,
      [ForgeType.GEM]: GemSuitConfig,
    };
    return tables[type];
  }

  /** What the whole body adds at its stage. */
  GetForgeMasterLevel(type: ForgeType): ForgeMasterRow | undefined {
    return this.GetMasterConfig(type)?.[this.GetForgeStageLevel(type)];
  }
}
