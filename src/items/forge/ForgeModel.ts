import { rowsOf, type Table } from '../../config/tables';
import { MessageDef } from '../../core/events/MessageDef';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { ForgeConst } from '../constants/ForgeConst';
import { ForgeType } from '../constants/ForgeType';
import { ItemType } from '../constants/itemKinds';
import { betterGems } from './betterGems';
import { type ForgeRow, forgeCost, forgeRow } from './forgeRows';
import { categoriesOf, recipesOf, timesOf } from './recipes';
import type { ForgeCostRow, ForgeMasterRow } from './tables';

/** How much one request forges. */
enum Extent {
  Slot = 1,
  All = 2,
}

/** So many times what a recipe makes. */
export interface Composed {
  id: number;
  count: number;
}

const sockets = [1, 2, 3] as const;
/** So many pieces of general equipment merge into one. */
const merged = 5;

/** Strengthening, refining and gems of the role's equipment slots, and whatever is made of other things. */
export class ForgeModel extends BaseSystem {
  /** What the whole body has reached, by kind of forging. */
  forgeStages: readonly number[] = [];
  /** The bag holds a better gem than one that is worn. */
  protected GemIsRed = false;
  /** Of the slot that was asked for last. */
  protected BestGems: number[] = [];
  private _unanswered = 0;

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_equip_forge, (push) => {
      GG.SubRoles.changeRole((role) => role.parseForgeChange(push, push.forgeType ?? 0));
      GG.MessageCenter.dispatch(MessageDef.FORGE_UPDATE, push.forgeType ?? 0);
    });
    this.regNetMsg(S2cProtocol.sc_gem_forge, (push) => {
      GG.SubRoles.changeRole((role) => role.parseGemChange(push));
      GG.MessageCenter.dispatch(MessageDef.FORGE_GEM_UPDATE);
    });
    this.regNetMsg(S2cProtocol.sc_gem_onekey, (push) => {
      GG.SubRoles.changeRole((role) => role.parseGemOneKeyChange(push));
      GG.MessageCenter.dispatch(MessageDef.FORGE_GEM_UPDATE);
    });
    this.regNetMsg(S2cProtocol.sc_equip_forgeSuitLevel_update, ({ suitforgelv = [] }) => {
      this.forgeStages = suitforgelv;
      GG.MessageCenter.dispatch(MessageDef.FORGE_GEM_UPDATE);
    });
  }

  protected override Init(): void {
    // These events may come in any order: the bag before the role, or its changes before those of the sockets.
    const { RP_FORGE, ITEM_GEM, SUB_ROLE_CHANGE, FORGE_GEM_UPDATE } = MessageDef;
    for (const event of [RP_FORGE, ITEM_GEM, SUB_ROLE_CHANGE, FORGE_GEM_UPDATE]) {
      GG.MessageCenter.addListener(event, this.GemRed, this);
    }
    const [first] = rowsOf(GG.Config.RefineCostConfig);
    if (first) GG.UserBag.AddListenerItem(forgeCost(first).id, MessageDef.REFINE_ITEM);
  }

  override OnSocketClose(): void {
    this._unanswered = 0;
  }

  // Requests. What they change comes as a push.

  /** With `all` the server raises one slot after the other as long as the player can pay. */
  SendUpGrade(forgeType: ForgeType, slot: number, all = 0): void {
    const type = all === 1 ? Extent.All : Extent.Slot;
    const isNamed = slot >= 0 && !(forgeType === ForgeType.BOOST && all === 1);
    this.Rpc(C2sProtocol.cs_equip_forge, isNamed ? { forgeType, slot, type } : { forgeType, type });
  }

  /** Type 1 puts the gem into its socket, 2 takes it out. */
  SendEquipGem(type: number, gemId: number, position: number): void {
    this.Rpc(C2sProtocol.cs_gem_forge, { type, index: gemId, srot: position });
  }

  SendOneKeyGem(position: number): void {
    this.Rpc(C2sProtocol.cs_gem_onekey, { index: this.BestGem(position), srot: position });
  }

  SendForgeStageUpgrade(forgeType: ForgeType): void {
    this.Rpc(C2sProtocol.cs_equip_forgeSuitLevel, { forgeType });
  }

  /** Carries out a recipe so many times. */
  SendCompose(type: number, num: number): void {
    const isSent = this.Rpc(C2sProtocol.cs_compound, { type, num }, ({ ret, items = [] }) => {
      this._unanswered = Math.max(0, this._unanswered - 1);
      if (!ret) {
        GG.UserTips.InfoTip('合成失败');
        return;
      }
      if (items.length) GG.UserTips.showGetRewardTips(items);
      else this.ShowRewardTips([{ id: type, count: num }]);
      GG.MessageCenter.dispatch(MessageDef.COM_UPDATE);
      GG.MessageCenter.dispatch(MessageDef.ONEKEYCOM_UPDATE);
    });
    if (isSent) this._unanswered++;
  }

  /** Whether replies to recipes are still missing, so that the bag is not up to date. */
  get isComposing(): boolean {
    return this._unanswered > 0;
  }

  /** Merges general equipment. */
  SendHeroEquiptCom(list: Sproto['compound_equip'][]): void {
    this.Rpc(C2sProtocol.cs_compound_equip, { list }, ({ suc }) => {
      if (suc) this.ShowRewardTips(list.map(({ type = 0, count = 0 }) => ({ id: type, count })));
      GG.MessageCenter.dispatch(MessageDef.ONEKEYCOM_UPDATE);
      GG.MessageCenter.dispatch(MessageDef.COM_UPDATE);
    });
  }

  SendHeroCompose(list: Sproto['compound_hero'][]): void {
    this.Rpc(C2sProtocol.cs_compound_hero_item, { list }, (reply) => {
      GG.MessageCenter.dispatch(MessageDef.COM_UPDATE, reply);
      if (reply.suc) GG.UserTips.showGetRewardTips([{ type: 1, id: list[0]?.id ?? 0, count: 1 }]);
    });
  }

  /** Shows what came of recipes. */
  ShowRewardTips(composed: readonly Composed[]): void {
    const gains = composed.flatMap(({ id, count }) => {
      const made = GG.Config.SynthesisConfig?.[id]?.synthesis;
      return made ? { ...made, count: made.count * count } : [];
    });
    if (gains.length) GG.UserTips.showGetRewardTips(gains);
  }

  // Tables

  GetConfig(type: ForgeType) {
    const { EnhanceAttrConfig, RefineAttrConfig, GemConfig } = GG.Config;
    return [EnhanceAttrConfig, RefineAttrConfig, GemConfig][type];
  }

  /** What levels cost. Gems have no such table. */
  GetCostConfig(type: ForgeType): Table<ForgeCostRow> | undefined {
    const { EnhanceCostConfig, RefineCostConfig } = GG.Config;
    return [EnhanceCostConfig, RefineCostConfig][type];
  }

  /** By stage: what the whole body adds. */
  GetMasterConfig(type: ForgeType): Table<ForgeMasterRow> | undefined {
    const { EnhanceSuitConfig, RefineSuitConfig, GemSuitConfig } = GG.Config;
    return [EnhanceSuitConfig, RefineSuitConfig, GemSuitConfig][type];
  }

  /** What an equipment slot gives at a level. Gems have no such rows. */
  GetForgeConfigByPos(position: number, level: number, type: ForgeType): ForgeRow | undefined {
    if (type !== ForgeType.BOOST && type !== ForgeType.REFINE) return undefined;
    const { EnhanceAttrConfig, RefineAttrConfig } = GG.Config;
    return forgeRow(type === ForgeType.BOOST ? EnhanceAttrConfig : RefineAttrConfig, position, level);
  }

  GetConfigCostData(type: ForgeType, level: number): ForgeCostRow | undefined {
    return rowsOf(this.GetCostConfig(type)).find((row) => row.level === level);
  }

  // The stages of the whole body

  GetForgeStageLevel(type: ForgeType): number {
    return this.forgeStages[type] ?? 0;
  }

  /** What the whole body adds at its stage. */
  GetForgeMasterLevel(type: ForgeType): ForgeMasterRow | undefined {
    return this.GetMasterConfig(type)?.[this.GetForgeStageLevel(type)];
  }

  // Gems

  /** For each socket of a slot a better gem of the bag, 0 for none. */
  BestGem(position: number): number[] {
    const role = GG.SubRoles.GetRoleData();
    const held = sockets.map((kind) => GG.UserBag.getBagGoodsByTypeAndSubType(ItemType.GEM, kind));
    const ids = held.map((gems) => gems.map(({ configID }) => configID));
    this.BestGems = role ? betterGems(role.getEquipByIndex(position)?.gem ?? [], ids) : [];
    return this.BestGems;
  }

  IsGemRed(position: number): boolean {
    return this.BestGem(position).some(Boolean);
  }

  GemRed(): void {
    this.GemIsRed = ForgeConst.CAN_FORGE_EQUIP.some((position) => this.IsGemRed(position));
    GG.MessageCenter.dispatch(MessageDef.GEMREDUPDATE);
  }

  getGemRed(): boolean {
    return this.GemIsRed;
  }

  // What can be made of other things

  isRedSingle(key: number): boolean {
    const recipe = GG.Config.SynthesisConfig?.[key];
    return recipe !== undefined && timesOf(recipe) > 0;
  }

  isRedSmallType(type1: number, type2: number, type3: number): boolean {
    const category = GG.Config.SynthesisListConfig?.[type1]?.[type2 - 1]?.[type3 - 1];
    return category !== undefined && recipesOf(category).some((recipe) => timesOf(recipe) > 0);
  }

  isRedMiddleType(type1: number, type2: number): boolean {
    return categoriesOf(type1, type2).some(({ type3 }) => this.isRedSmallType(type1, type2, type3));
  }

  isRedBigType(type1: number): boolean {
    const categories = rowsOf(GG.Config.SynthesisListConfig?.[type1]).flatMap((group) => rowsOf(group));
    return categories.some(({ type2 }) => this.isRedMiddleType(type1, type2));
  }

  /** Of some quality there are enough pieces of general equipment to merge, and the copper for it. */
  RedEquiptCompose(): boolean {
    return [1, 2, 3, 4].some((quality) => {
      const price = GG.Config.SpecialConfig?.[`Deplete${quality}`]?.count ?? Number.POSITIVE_INFINITY;
      return GG.UserBag.getHeroEquipNum(quality, 1) >= merged && GG.actorModel.gold >= price;
    });
  }
}
