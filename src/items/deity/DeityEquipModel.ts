/*
 * Keeps the role's red deity equipment in one list whose index is the slot, and answers what a
 * slot gives, how it can grow and what the bag offers for it. InitDeityEquipList fills the list;
 * later pushes rewrite single entries and announce it through the message centre. The Send methods
 * ask the server, and refining and its exchange also write the reply into the slot. The Can checks
 * judge one slot, the Has checks over slots run them along the list, and GetPageRedPoint picks
 * among those by page. Before the list is filled, no slot holds a piece or can grow.
 */
import { DeityEquipData } from '../../actor/DeityEquipData';
import { ItemConfig } from '../../config/ItemConfig';
import { rowsOf } from '../../config/tables';
import { type Attribute, AttributeData } from '../../core/attr/AttributeData';
import { Checker } from '../../core/checks/Checker';
import { Deblocking } from '../../core/deblocking/Deblocking';
import { DeblockingType } from '../../core/deblocking/DeblockingType';
import { MessageDef } from '../../core/events/MessageDef';
import { noteChange } from '../../core/events/reads';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import type { ItemData } from '../../shared/items/ItemData';
import { BagType } from '../constants/BagType';
import { ItemType } from '../constants/itemKinds';
import { DeityEquipConst } from './DeityEquipConst';
import { NewDeityEquipType } from './NewDeityEquipType';
import type { DeityStepRow } from './tables';

/**
 * The function is taken off ItemConfig and called on its own, so it must not depend on `this`.
 */
const { CalcAttrScoreValue: scoreOf } = ItemConfig;

/** The red deity equipment: a second set for the role's slots, which grows in five ways. */
export class DeityEquipModel extends BaseSystem {
  /** By slot; empty until the server has told of the role. */
  mDeityEquipList: DeityEquipData[] = [];

  constructor() {
    super();
    // A push without a position means slot 0, so the default matters for the first slot.
    this.regNetMsg(S2cProtocol.sc_equip_red_update_data, ({ equipPos = 0, equipDatas = {} }) => {
      const data = this.mDeityEquipList[equipPos];
      // A slot outside the list is dropped before either message goes out, so listeners hear only
      // of entries that exist.
      if (!data) return;
      data.UpdateInfo(equipDatas);
      GG.MessageCenter.dispatch(MessageDef.NEWDEITY_EQUIP_INFO);
      GG.MessageCenter.dispatch(MessageDef.CHANGE_DEITY_EQUIP);
    });
  }

  /** The bag reports changes of the items that are needed here. */
  protected override Init(): void {
    const tables = GG.Config;
    // Reads the row under key 0, the level at which a slot starts. Only the first slot's table is
    // asked, so its items stand for those of the other slots.
    const first = <Row>(levels: Record<string, Row | undefined> | undefined) => levels?.[0];
    // A cost that is absent becomes an empty array, which flatMap drops, so the list holds nothing
    // but item ids.
    const costs = [
      tables.DeityBaseConfig?.pcost,
      ...rowsOf(tables.DeityComposeConfig).map(({ cost }) => cost?.[0]),
      first(rowsOf(tables.DeitySpiritConfig)[0])?.cost?.[0],
      first(rowsOf(tables.DeityBHunConfig)[0])?.cost?.[0],
      DeityEquipConst.GetSuitCost(0)?.[0],
    ].flatMap((cost) => cost?.id ?? []);
    // The first pieces themselves are watched too, besides what pays for them.
    const pieces = rowsOf(tables.DeityComposeConfig).map(({ id }) => id);
    // Each item is registered once, though it may pay for several things.
    for (const id of new Set([...costs, ...pieces])) GG.UserBag.AddListenerItem(id, MessageDef.NEWDEITY_EQUIP_ITEM);
  }

  /**
   * The order of the records decides the slot: the third record becomes slot 2. An empty slot
   * therefore needs a record of its own, or the later ones would move up. The whole list is
   * replaced, so a DeityEquipData kept from before no longer belongs to it.
   */
  InitDeityEquipList(records: readonly Sproto['equip_data_red'][]): void {
    this.mDeityEquipList = records.map((record) => {
      const data = new DeityEquipData();
      data.UpdateInfo(record);
      return data;
    });
    // No message is dispatched here, unlike after a push; this call is the only notice that the
    // list was replaced.
    noteChange(this);
  }

  // Requests. What has grown comes as a push.

  SendComposeDeityEquip(slot: number): void {
    this.Rpc(C2sProtocol.cs_equip_red_generate, { slot });
  }

  SendDeityEquipAwake(slot: number): void {
    this.Rpc(C2sProtocol.cs_equip_red_upgrade, { slot });
  }

  SendDeityEquipInjectSoul(slot: number, mode: number): void {
    // The reply changes no data here. The message goes out after a failure too, so listeners hear
    // of either outcome.
    this.Rpc(C2sProtocol.cs_equip_red_inject, { slot, mode }, ({ ret }) => {
      if (!ret) GG.UserTips.InfoTip('注灵失败');
      GG.MessageCenter.dispatch(MessageDef.NEWDEITY_EQUIP_INFO);
    });
  }

  /** Type 1 refines once, 2 ten times. The result waits until the player takes it. */
  SendDeityEquipRefine(slot: number, refinetype: number): void {
    this.Rpc(C2sProtocol.cs_equip_red_suit_refine, { slot, refinetype }, ({ ret, attrs = [] }) => {
      // The slot is looked up when the reply arrives, not when the request is sent, because the
      // list may have been replaced in between.
      const data = this.mDeityEquipList[slot];
      if (!ret || !data) return;
      // Overwrites a result that was not taken yet and leaves refineAttrs alone. A missing type or
      // value counts as 0.
      data.refineTempAttrs = attrs.map(({ type = 0, value = 0 }) => ({ type, value }));
      GG.MessageCenter.dispatch(MessageDef.NEWDEITY_EQUIP_INFO);
    });
  }

  SendDeityEquipRefineExchange(slot: number): void {
    this.Rpc(C2sProtocol.cs_equip_red_suit_replace, { slot }, ({ ret }) => {
      const data = this.mDeityEquipList[slot];
      if (!ret || !data) return;
      // The waiting values are changes, not totals: 10 kept and -3 waiting make 7. They are
      // cleared right after, or a second exchange would add them again.
      data.refineAttrs = AttributeData.AttrAddition(data.refineAttrs, data.refineTempAttrs);
      data.refineTempAttrs = [];
      GG.MessageCenter.dispatch(MessageDef.NEWDEITY_EQUIP_INFO);
    });
  }

  SendDeityEquipUpgradeSuit(slot: number): void {
    this.Rpc(C2sProtocol.cs_equip_red_suit_upgrade, { slot });
  }

  SendSoul(slot: number): void {
    this.Rpc(C2sProtocol.cs_equip_red_binghun, { slot });
  }

  // What is worn

  GetDeityEquipData(pos: number): DeityEquipData | undefined {
    return this.mDeityEquipList[pos];
  }

  GetDeityEquipList(): DeityEquipData[] {
    // Empty slots are left out, so an index in this result is not a slot number.
    return this.mDeityEquipList.filter(holdsPiece);
  }

  GetDeityEquipNum(): number {
    return this.GetDeityEquipList().length;
  }

  /** The first slot with a piece, -1 for none. */
  GetDeityEquipPos(): number {
    // Searches the full list rather than the filtered one, so that the index is the slot.
    return this.mDeityEquipList.findIndex(holdsPiece);
  }

  GetDeityEquipSuitNum(level: number): number {
    // A piece counts for its own level and those below: with levels 3, 2 and 0 worn, level 2 gives
    // 2 and level 0 gives 3.
    return this.GetDeityEquipList().filter(({ suitLevel }) => suitLevel >= level).length;
  }

  GetDeityEquipInjectLevel(): number {
    return this.mDeityEquipList.reduce((sum, { injectLevel }) => sum + injectLevel, 0);
  }

  // What it gives

  GetDeityEquipBaseAttr(pos: number): readonly Attribute[] {
    return GG.Config.CharacterConfig[this._pieceAt(pos)]?.attrs ?? [];
  }

  GetRefineAddAttr(pos: number): readonly Attribute[] {
    return this.mDeityEquipList[pos]?.refineAttrs ?? [];
  }

  GetInjectAddAttr(pos: number): readonly Attribute[] {
    const { injectLevel = 0 } = this.mDeityEquipList[pos] ?? {};
    // Stage 0 gives nothing, whatever its row holds; GetInjectAttr can still be asked for that row
    // directly.
    return injectLevel > 0 ? this.GetInjectAttr(pos, injectLevel) : [];
  }

  GetSoulAddAttr(pos: number): readonly Attribute[] {
    const { soulLv = 0 } = this.mDeityEquipList[pos] ?? {};
    return soulLv > 0 ? this.GetSoulAttrs(pos, soulLv) : [];
  }

  /**
   * The stage should be the one the slot is at, since the infusions added are those the slot has
   * now. With `next` the following stage is read and counts none of them: stage 1 with 2 infusions
   * gives 480 + 2 * 80 = 640 life in the test tables, its next 960.
   */
  GetInjectAttr(pos: number, stage: number, next = false): readonly Attribute[] {
    if (!this._pieceAt(pos)) return [];
    const row = DeityEquipConst.GetInjectCfg(pos, stage, next);
    // The entry exists here, because _pieceAt found a piece in it.
    return attributesOfStep(row, next ? 0 : this.mDeityEquipList[pos]!.injectCount);
  }

  GetSoulAttrs(pos: number, level: number, next = false): readonly Attribute[] {
    if (!this._pieceAt(pos)) return [];
    const row = DeityEquipConst.GetSoulCfg(pos, level, next);
    // Works like infusing, with soulExp as the number of steps done within the level.
    return attributesOfStep(row, next ? 0 : this.mDeityEquipList[pos]!.soulExp);
  }

  CheckIsRefineMax(pos: number): boolean {
    const piece = this._pieceAt(pos);
    const kept = this.GetRefineAddAttr(pos);
    const isFull = ({ type, value }: Attribute) => value >= DeityEquipConst.GetRefineMaxAttrValue(piece, type);
    // The length is tested because `every` is true for an empty list, which would call an
    // unrefined piece complete. One attribute below its limit is enough for false.
    return piece > 0 && kept.length > 0 && kept.every(isFull);
  }

  // Whether the next step of a slot can be taken

  CanDeityEquipCompose(pos: number): boolean {
    // _pieceAt gives 0 both for an empty slot and for one outside the list, so `in` has to tell
    // them apart.
    const isEmpty = pos in this.mDeityEquipList && !this._pieceAt(pos);
    return isEmpty && Checker.Data(DeityEquipConst.GetComposeCost(pos), false);
  }

  CanTheDeityEquipAwake(pos: number): boolean {
    if (!(pos in this.mDeityEquipList)) return false;
    const piece = this._pieceAt(pos);
    // An empty slot goes through with piece 0, and so the level limit applies to its first piece
    // as well. In the test tables 80 fragments let a role of level 60 both compose and awake
    // there, but one of level 30 only compose.
    const next = GG.GetItem(DeityEquipConst.GetNextDeityEquipId(piece, pos));
    if (next && next.level > GG.actorModel.level) return false;
    return !DeityEquipConst.IsMaxAwakeLevel(piece) && Checker.Data(DeityEquipConst.GetAwakeCost(piece, pos), false);
  }

  CanTheDeityEquipInject(pos: number): boolean {
    const { injectLevel = 0 } = this.mDeityEquipList[pos] ?? {};
    // Stands before the cost, so enough material alone does not let an empty slot or a full stage
    // grow.
    const canGrow = this._isDeity(pos) && !DeityEquipConst.IsMaxInjectLevel(pos, injectLevel);
    return canGrow && Checker.Data(DeityEquipConst.GetInjectCost(pos, injectLevel), false);
  }

  CanDeityEquipSoul(pos: number): boolean {
    const { soulLv = 0 } = this.mDeityEquipList[pos] ?? {};
    return this._isDeity(pos) && Checker.Datas(DeityEquipConst.GetSoulCfg(pos, soulLv)?.cost, false);
  }

  CanTheDeityEquipSuitUpgrade(pos: number): boolean {
    const { suitLevel = 0 } = this.mDeityEquipList[pos] ?? {};
    // Any piece will do here, and the cost depends on the suit level alone, not on the slot.
    const canGrow = this._pieceAt(pos) > 0 && !DeityEquipConst.IsMaxSuitLevel(suitLevel);
    return canGrow && Checker.Datas(DeityEquipConst.GetSuitCost(suitLevel), false);
  }

  /** Kind 1 and 2 are the two ways to pay; 0 takes either. */
  CanTheDeityEquipRefine(pos: number, kind = 0): boolean {
    if (!this._pieceAt(pos) || this.CheckIsRefineMax(pos)) return false;
    const { pcost, gcost } = GG.Config.DeityBaseConfig;
    // Kind 0 picks both costs and 1 only pcost; 2 lies past the end of the array, so the fallback
    // gives gcost.
    const ways = [[pcost, gcost], [pcost]][kind] ?? [gcost];
    return ways.some((cost) => Checker.Data(cost, false));
  }

  // Whether that of some slot can

  HasDeityEquipCompose(): boolean {
    return isOpen() && this._some(this.CanDeityEquipCompose);
  }

  HasDeityEquipAwake(): boolean {
    return isOpen() && this._some(this.CanTheDeityEquipAwake);
  }

  HasDeityEquipInject(): boolean {
    return isOpen() && this._some(this.CanTheDeityEquipInject);
  }

  HasDeityEquipSoul(): boolean {
    return isOpen() && this._some(this.CanDeityEquipSoul);
  }

  HasDeityEquipRefine(): boolean {
    return isOpen() && this._some(this.CanTheDeityEquipRefine);
  }

  HasDeityEquipSuitUpgrade(): boolean {
    return this._some(this.CanTheDeityEquipSuitUpgrade);
  }

  HasDeityEquipResolve(): boolean {
    return GG.UserBag.GetAllDeityEquip().length > 0;
  }

  /** Refining depends on luck, so it shows no red dot. */
  GetPageRedPoint(page: NewDeityEquipType): boolean {
    switch (page) {
      case NewDeityEquipType.Awake:
        // The same page makes the first piece of an empty slot, so either step lights it.
        return this.HasDeityEquipCompose() || this.HasDeityEquipAwake();
      case NewDeityEquipType.NoteSpirit:
        return this.HasDeityEquipInject();
      case NewDeityEquipType.SoldiersSoul:
        return this.HasDeityEquipSoul();
      case NewDeityEquipType.Suit:
        return this.HasDeityEquipSuitUpgrade();
      default:
        return false;
    }
  }

  // What the bag has for a slot

  /** Those that the player's level allows, the best first. */
  GetBetterDeityEquip(pos: number): ItemData[] {
    const pieces = GG.UserBag.getItemListByItemType(BagType.DEITYEQUIP, ItemType.DEITY_EQUIP);
    // The filter makes a new array, so the sorting below leaves the bag's own order alone. What is
    // worn plays no part yet: weaker pieces are in the result too.
    const wearable = pieces.filter(({ itemConfig: row }) => row.subType === pos && row.level <= GG.actorModel.level);
    return wearable.sort((one, other) => scoreOfPiece(other.configID) - scoreOfPiece(one.configID));
  }

  /** Bag handle of a better piece for the slot, 0 for none. */
  GetDeityEquipHandleId(pos: number): number {
    const [best] = this.GetBetterDeityEquip(pos);
    const worn = this._pieceAt(pos);
    if (!best) return 0;
    // An empty slot takes the best wearable piece. Otherwise the score must be strictly higher, so
    // an equal piece is not offered.
    return !worn || scoreOfPiece(best.configID) > scoreOfPiece(worn) ? best.handle : 0;
  }

  CheckDeityEquipRp(pos: number): boolean {
    return this.GetDeityEquipHandleId(pos) > 0;
  }

  CheckAnyDeityEquipRp(): boolean {
    return this._some(this.CheckDeityEquipRp);
  }

  /** The item in a slot, 0 for none. */
  private _pieceAt(pos: number): number {
    return this.mDeityEquipList[pos]?.item.configID || 0;
  }

  private _isDeity(pos: number): boolean {
    return DeityEquipConst.IsDeityEquip(this._pieceAt(pos));
  }

  private _some(isSo: (pos: number) => boolean): boolean {
    // The methods come in unbound, so `this` has to be given. Only the slot is passed, which
    // leaves the `kind` of CanTheDeityEquipRefine at 0.
    return this.mDeityEquipList.some((_, pos) => isSo.call(this, pos));
  }
}

const holdsPiece = ({ item }: DeityEquipData): boolean => item.configID > 0;
const isOpen = (): boolean => Deblocking.Check(DeblockingType.TYPE_32, true);
const scoreOfPiece = (id: number): number => scoreOf(GG.Config.CharacterConfig[id]?.attrs);

/** What a level gives after so many of its steps. */
function attributesOfStep(row: DeityStepRow | null, steps: number): readonly Attribute[] {
  const { attrpower = [], attrpower1 } = row ?? {};
  // Returns the table's own array when there is nothing to add, so callers must not change it.
  // Without base attributes the steps add nothing either.
  if (!attrpower.length || !attrpower1 || !steps) return attrpower;
  return AttributeData.AttrAddition(attrpower, AttributeData.AttrXCoefficient(attrpower1, steps));
}
