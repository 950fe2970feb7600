import { ItemConfig } from '../../config/ItemConfig';
import type { Attribute } from '../../core/attr/AttributeData';
import { Checker } from '../../core/checks/Checker';
import { MessageDef } from '../../core/events/MessageDef';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { UserBag } from '../../items/UserBag';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { sum } from '../../shared/growth/attributeSums';
import type { ItemData } from '../../shared/items/ItemData';
import { awakeCost, refining, starring, strengthenCost, type Track, trackCost } from './pieceSteps';
import * as strength from './placeStrength';
import { idOf, type WornPiece } from './placeStrength';
import './tables';

type List = readonly Attribute[];

/** The `type` that stands for equipment in messages about gilding. */
const equipment = 1;

/**
 * Equipment of the generals. It belongs to the places of the formation, from 0 to 9: first those of the battle line,
 * then those of the assistants.
 */
export class HeroEquipModel extends BaseSystem {
  /** By place: its slots. */
  readonly heroEquipList = this.perSignIn(new Map<number, readonly WornPiece[]>());

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_station_init, this._takePlaces);
    this.regNetMsg(S2cProtocol.sc_station_equip_update, this._takePiece);
  }

  // What is worn

  GetHeroEquipData(place: number): readonly WornPiece[] | undefined {
    return this.heroEquipList.get(place);
  }

  GetHeroEquipPosData(place: number, slot: number): WornPiece | undefined {
    return this.heroEquipList.get(place)?.[slot];
  }

  CheckPosHasEquip(place: number, slot: number): boolean {
    return idOf(this.GetHeroEquipPosData(place, slot)) > 0;
  }

  /** The slot whose piece was strengthened least, -1 while nothing is worn on the place. */
  GetWearEquipPos(place: number): number {
    const levels = this._piecesOn(place).map((piece) =>
      idOf(piece) ? (piece.item?.attrs?.strengthen ?? 0) : Infinity,
    );
    const lowest = Math.min(...levels);
    return lowest === Infinity ? -1 : levels.indexOf(lowest);
  }

  /** The piece of the bag that is to take the place of what is worn in a slot. */
  DoOneBattleEquip(place: number, slot: number): ItemData | undefined {
    const worn = this.GetHeroEquipPosData(place, slot);
    const [best] = worn ? UserBag.getHeroPartEquip(slot) : [];
    if (!best || !worn?.item?.id) return best;
    const gradeOf = (id: number) => GG.Config.heroConfig?.[id]?.Qualification ?? 0;
    const isHigher = gradeOf(best.configID) - gradeOf(worn.item.id);
    const hasMoreStars = (GG.GetItem(worn.item.id)?.star ?? 0) < (best.itemConfig.star ?? 0);
    return isHigher > 0 || (!isHigher && hasMoreStars) ? best : undefined;
  }

  DoOneBattleEquipRed(place: number, slot: number): boolean {
    return this.DoOneBattleEquip(place, slot) !== undefined;
  }

  /** How many pieces of a suit are worn on a place. */
  CheckSuitEquipActive(place: number, suit: number): number {
    return strength.countOfSuit(GG.Config, this._piecesOn(place), suit);
  }

  /** The pieces of a suit by their slots. */
  GetSuitEquipIdArr(suit: number): readonly number[] {
    return GG.Config.heroeSuitConfig?.[suit]?.Partid ?? [];
  }

  // What it gives

  GetHeroEquipByBattle(place: number): Attribute[] {
    return strength.attributesOfPlace(GG.Config, this._piecesOn(place));
  }

  /** What the pieces on a place are worth, together with their suits. */
  GetBattlePosPower(place: number): number {
    const pieces = this._piecesOn(place);
    const ofSuits = ItemConfig.CalcAttrScoreValue(strength.attributesOfSuits(GG.Config, pieces));
    const ofPieces = ItemConfig.CalcAttrScoreValue(this.GetHeroEquipByBattle(place));
    return ofPieces + ofSuits + strength.powerOfSuits(GG.Config, pieces);
  }

  GetHeroEquipBaseAttr(itemId: number): List {
    return GG.Config.heroConfig?.[itemId]?.heroattrs ?? [];
  }

  /** By strengthening to a level, by refining, and by stars. */
  GetSAttrBy(itemId: number, level: number): List {
    return GG.Config.herostrengthenConfig?.[slotOf(itemId)]?.[level]?.strengthenpro ?? [];
  }

  GetFAttrBy(itemId: number, level: number): List {
    return GG.Config.heroequiprefineConfig?.[slotOf(itemId)]?.[level - 1]?.refinepro ?? [];
  }

  GetAttrByStar(itemId: number, star: number): List {
    return GG.Config.heroequipstarConfig?.[itemId]?.[star]?.refinepro ?? [];
  }

  /** What refining has made of all pieces on a place. */
  GetAllForgeAttr(place: number): Attribute[] {
    return sum(...this._piecesOn(place).map((piece) => this.GetFAttrBy(idOf(piece), piece.item?.attrs?.refine ?? 0)));
  }

  // What the player can pay for

  /** Whether a piece of the place can be strengthened; or one of any place. */
  IsPosEquipStre(place: number): boolean {
    return this._piecesOn(place).some((piece, slot) => canPay(strengthenCost(GG.Config, piece, slot)));
  }

  IsAllPosEquipStre(): boolean {
    return [...this.heroEquipList.keys()].some((place) => this.IsPosEquipStre(place));
  }

  /** Whether a piece of this stage can be awakened. */
  IsGenEquipAwake(id: number, shengjie: number): boolean {
    return canPay(awakeCost(GG.Config, { item: { id, attrs: { shengjie } } }));
  }

  IsGenEquipRecast(): boolean {
    return canPay(GG.Config.workoutBaseConfig?.zhenyingCost);
  }

  CheckPosCanForge(place: number, slot: number): boolean {
    return this._canStep(refining, place, slot);
  }

  CheckPosCanStar(place: number, slot: number): boolean {
    return this._canStep(starring, place, slot);
  }

  /** Levels of strengthening and of refining, for races. Those of generals do not count there. */
  GetSumHeroEquipSLv(): number {
    return 0;
  }
  GetSumHeroEquipFLv(): number {
    return 0;
  }

  // Requests

  /** Puts a piece of the bag on; the handle 0 takes off what is worn. */
  SendHeroEquipUpOrDown(place: number, itemHandle: number, equipPos: number): void {
    this.Rpc(C2sProtocol.cs_station_equip_wear, { id: place, itemHandle, equipPos });
  }

  SendHeroEquipStrengthen(place: number, equipPos: number, lv = 1): void {
    this.Rpc(C2sProtocol.cs_station_equip_strengthen, { id: place, equipPos, lv });
  }

  SendEquipAwake(place: number, equipPos: number): void {
    this.Rpc(C2sProtocol.cs_pet_equip_shengjie, { id: place, equipPos });
  }

  /** Draws another camp for the piece. */
  SendEquipRecast(place: number, equipPos: number): void {
    this.Rpc(C2sProtocol.cs_pet_equip_chongzhu, { id: place, equipPos });
  }

  SendHeroEquipForge(place: number, equipPos: number): void {
    this.Rpc(C2sProtocol.cs_pet_equip_refine, { id: place, equipPos });
  }

  SendHeroEquipStar(place: number, equipPos: number): void {
    this.Rpc(C2sProtocol.cs_pet_equip_star, { id: place, equipPos });
  }

  /** Turns a piece of the bag back into what was spent on it. */
  SendHeroEquipBereborn(handle: number): void {
    this.Rpc(C2sProtocol.cs_pet_equip_reborn, { itemHandles: [handle] }, ({ success }) => {
      GG.UserTips.InfoTip(success ? '重生成功' : '重生失败');
      if (success) GG.MessageCenter.dispatch(MessageDef.HERO_BEREBORN);
    });
  }

  SendEquipGild(place: number, equipPos: number): void {
    const request = { itype: equipment, pos: place, equipPos };
    this.Rpc(C2sProtocol.cs_station_equip_golden_upgrade, request, ({ result }) => {
      if (result) GG.MessageCenter.dispatch(MessageDef.HERO_EQUIP_GILD);
      else GG.UserTips.InfoTip('化金失败');
    });
  }

  // Pushes

  /** Places that are known already keep their state, since changes are sent one by one. */
  private _takePlaces({ list = [] }: Sproto['sc_station_init_request']): void {
    for (const place of list) {
      const { id = 0, equip = [] } = place;
      if (!this.heroEquipList.has(id)) this.heroEquipList.set(id, equip);
      GG.HeroTreasureModel.InitHeroTreaList(place);
    }
    GG.MessageCenter.dispatch(MessageDef.GENERAL_EQUIP_INIT);
  }

  private _takePiece(update: Sproto['sc_station_equip_update_request']): void {
    const { id = 0, equipPos = 0, equip = {} } = update;
    const pieces = this.heroEquipList.get(id);
    if (!pieces || !(equipPos in pieces)) return;
    const levelsOf = ({ item }: WornPiece = {}) => [item?.attrs?.strengthen ?? 0, item?.attrs?.refine ?? 0];
    const [strengthened, refined] = levelsOf(pieces[equipPos]);
    const [strengthen, refine] = levelsOf(equip);
    const { MessageCenter: events } = GG;
    if (strengthen !== strengthened) events.dispatch(MessageDef.HERO_EQUIP_PLAUEFF, equipPos);
    const slots = [...pieces];
    slots[equipPos] = equip;
    this.heroEquipList.set(id, slots);
    if (refine !== refined) events.dispatch(MessageDef.HERO_EQUIP_ONEREFINE);
    events.dispatch(MessageDef.HERO_EQUIP_UPDATE, update);
  }

  private _canStep(track: Track, place: number, slot: number): boolean {
    return canPay(trackCost(GG.Config, track, this.GetHeroEquipPosData(place, slot) ?? {}, slot));
  }

  private _piecesOn(place: number): readonly WornPiece[] {
    return this.heroEquipList.get(place) ?? [];
  }
}

/** For other items `subType` does not mean a slot. */
const slotOf = (itemId: number): number => (GG.Config.heroConfig?.[itemId] ? (GG.GetItem(itemId)?.subType ?? -1) : -1);
const canPay = (costs: Parameters<typeof Checker.Datas>[0]): boolean => Checker.Datas(costs, false);
