import { MessageDef } from '../../core/events/MessageDef';
import { noteChange } from '../../core/events/reads';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { readAttributes } from '../../shared/growth/attributeSums';
import { Forging } from './constants';
import { GeneralMagicWeaponInfo } from './GeneralMagicWeaponInfo';
import { MagicWeaponInfo, readProgress } from './MagicWeaponInfo';

/** Divine weapons. Each belongs to a kind of general, however many of them the player has. */
export class MagicWeaponModel extends BaseSystem {
  /** By kind of general. */
  readonly mGeneralMagicWeaponInfoMap = new Map<number, GeneralMagicWeaponInfo>();

  private _shownId = 0;

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_magicweapon_init, this._takeWeapons);
    this.regNetMsg(S2cProtocol.sc_magicweapon_update, this._takeChange);
  }

  /** The kind of general whose weapon the player looked at last; 0 for none. */
  get shownId(): number {
    return this._shownId;
  }
  set shownId(generalId: number) {
    this._shownId = generalId;
    noteChange(this);
  }

  GetInfos(generalId: number): GeneralMagicWeaponInfo | undefined {
    return this.mGeneralMagicWeaponInfoMap.get(generalId);
  }

  /** One of its elements, from 1. */
  GetInfo(generalId: number, element: number): MagicWeaponInfo | undefined {
    return this.GetInfos(generalId)?.GetInfo(element);
  }

  /** The strongest element and its level; empty for a general whose weapon has none. */
  getGeneralIdLv(generalId: number): readonly number[] {
    let strongest: readonly [element: number, level: number] | undefined;
    for (const element of [1, 2, 3, 4, 5]) {
      const level = this.GetInfo(generalId, element)?.QH.level ?? 0;
      if (level > (strongest?.[1] ?? 0)) strongest = [element, level];
    }
    return strongest ?? [];
  }

  /** Whether the weapon was practised enough to strengthen an element. */
  IsCanIntensify(generalId: number, element: number): boolean {
    const info = this.GetInfo(generalId, element);
    const row = info && GG.Config.weaponProCostConfig?.[info.quality]?.[info.QH.level];
    return row !== undefined && (row.needxilian ?? 0) <= this.GetInfos(generalId)!.XL.level;
  }

  // What the player can pay for

  IsRedByUpgrade(generalId: number): boolean {
    return this.GetInfos(generalId)?.canPractise() ?? false;
  }

  IsRedByIntersify(generalId: number): boolean {
    return this.GetInfos(generalId)?.IsRedIntensify() ?? false;
  }

  IsRedUpStar(generalId: number): boolean {
    return this.GetInfos(generalId)?.canGainStar() ?? false;
  }

  IsRedShenDuan(generalId: number): boolean {
    return this.GetInfos(generalId)?.IsRedShenDuan() ?? false;
  }

  IsRed(generalId: number): boolean {
    const canBeTrained = this.IsRedByUpgrade(generalId) || this.IsRedByIntersify(generalId);
    return canBeTrained || this.IsRedUpStar(generalId) || this.IsRedShenDuan(generalId);
  }

  // Requests

  SendXL(id: number): void {
    this.Rpc(C2sProtocol.cs_magicweapon_xilian, { id }, tellSuccess);
  }

  SendIntensify(id: number, element: number): void {
    this.Rpc(C2sProtocol.cs_magicweapon_strengthen, { id, index: element }, tellSuccess);
  }

  SendUpStar(id: number): void {
    this.Rpc(C2sProtocol.cs_magicweapon_upstar, { id }, tellSuccess);
  }

  /** The grade of material is 1 to 3. */
  SendShenDuan(id: number, element: number, grade: number, onekey = Forging.OneMaterial): void {
    this.Rpc(C2sProtocol.cs_magicweapon_shenduan, { id, index: element, type: grade, onekey }, tellSuccess);
  }

  /** Looks for other aptitudes; until they are saved the weapon keeps its own. */
  SendGrowZiZhi(id: number): void {
    this.Rpc(C2sProtocol.cs_magicweapon_upAptitude, { id }, tellSuccess);
  }

  SendSaveGrowZiZhi(id: number): void {
    this.Rpc(C2sProtocol.cs_magicweapon_upAptitude_save, { id }, tellSuccess);
  }

  // Pushes

  private _takeWeapons({ list = [] }: Sproto['sc_magicweapon_init_request']): void {
    this.mGeneralMagicWeaponInfoMap.clear();
    for (const weapon of list) {
      const info = this._newInfo(weapon.id ?? 0);
      take(info, weapon);
      for (const part of weapon.list ?? [])
        info.mMagicWeaponInfoMap.set(part.id ?? 0, new MagicWeaponInfo(info.mId, part));
    }
    GG.MessageCenter.dispatch(MessageDef.MAGIC_WEAPON_INIT);
  }

  private _takeChange(update: Sproto['sc_magicweapon_update_request']): void {
    const { id, info: part } = update;
    if (!id || !part) return;
    const info = this.GetInfos(id) ?? this._newInfo(id);
    const { level } = info.XL;
    take(info, update);
    if (info.XL.level !== level) GG.MessageCenter.dispatch(MessageDef.MAGIC_WEAPON_STOP_XL);
    const element = part.id ?? 0;
    if (info.GetInfo(element)) info.mMagicWeaponInfoMap.set(element, new MagicWeaponInfo(id, part));
    GG.MessageCenter.dispatch(MessageDef.MAGIC_WEAPON_UPDATE);
  }

  private _newInfo(id: number): GeneralMagicWeaponInfo {
    const info = new GeneralMagicWeaponInfo(id);
    this.mGeneralMagicWeaponInfoMap.set(id, info);
    return info;
  }
}

/** What a message leaves out stays as it is. */
function take(info: GeneralMagicWeaponInfo, weapon: Omit<Sproto['magicweapon_data'], 'list'>): void {
  if (weapon.xilianLevel) info.mXL = readProgress(weapon.xilianLevel);
  if (weapon.upstar) info.mSX = readProgress(weapon.upstar);
  if (weapon.zizhi) info.mGrowArr = readAttributes(weapon.zizhi);
  if (weapon.difValue) info.mDifValueGrowArr = readAttributes(weapon.difValue);
}

type Reply = { ret?: boolean } | undefined;

function tellSuccess(reply: Reply): void {
  if (reply?.ret) GG.MessageCenter.dispatch(MessageDef.MAGIC_WEAPON_UPDATE);
}
