import { MessageDef } from '../../core/events/MessageDef';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { BagType } from '../../items/constants/BagType';
import { ITEM_QUALITY } from '../../items/constants/itemKinds';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { JxUtil } from './JxUtil';
import { JxVO } from './JxVO';
import './schema';
import { readSoul, type StarSoul } from './starSouls';
import type { StarRow } from './tables';

const slots = [1, 2, 3, 4, 5, 6];
/** What the levels of stars take. */
const stardust = 1001057;

/**
 * Stars that generals wear, and the souls of stars. Both belong to the places of the formation, which have the numbers
 * 1 to 10 here, whoever stands there.
 */
export class JiangXingModel extends BaseSystem {
  /** By place, then by slot from 1. */
  readonly allPosMap = this.perSignIn(new Map<number, Map<number, JxVO>>());
  readonly soulMap = this.perSignIn(new Map<number, StarSoul>());

  /** Handles of what the player has marked for the next star of the one that he trains. */
  readonly mAddMaterialList = new Set<number>();
  /** The same for a soul: red stars for its resonance, and others by kind for its star. */
  readonly resonMap = new Set<number>();
  readonly upStarMap = new Map<number, Set<number>>();

  /** The player does not want to be asked again. */
  upStarTip = false;
  resetTip = false;

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_chiefstar_equiplist, ({ starlist = [] }) => {
      for (const star of starlist) if (star.chiefstar) this._wear(star);
      GG.MessageCenter.dispatch(MessageDef.JIANG_XING_INFO_UPDATE);
    });
    this.regNetMsg(S2cProtocol.sc_chiefstar_equip_update, ({ info }) => {
      if (!info) return;
      if (info.chiefstar) this._wear(info);
      else this.allPosMap.get(info.index ?? 0)?.delete(info.pos ?? 0);
      GG.MessageCenter.dispatch(MessageDef.JIANG_XING_INFO_UPDATE);
    });
    this.regNetMsg(S2cProtocol.sc_goldchiestar_info, ({ starlist }) => {
      if (!starlist) return;
      for (const record of starlist) this.soulMap.set(record.index ?? 0, readSoul(record));
      GG.MessageCenter.dispatch(MessageDef.SOUL_UPDATE);
    });
  }

  getBaseCfg(itemId: number, level: number): StarRow | undefined {
    return GG.Config.NewStarAttrsConfig?.[itemId]?.[level];
  }

  // What is worn

  starsAt(place: number): readonly JxVO[] {
    return [...(this.allPosMap.get(place)?.values() ?? [])];
  }

  hasEquipType(type: number, place: number): boolean {
    return this.starsAt(place).some((star) => star.type === type);
  }

  getEquipsPower(place: number): number {
    return this.starsAt(place).reduce((power, star) => power + star.power, 0);
  }

  /** Whether the bag holds something better than a star that is worn, or something for an empty slot. */
  IsHigtPower(star: JxVO | undefined, place: number, bag = starsOfBag()): boolean {
    if (star) return bag.some((other) => other.type === star.type && other.power > star.power);
    const { RED_QUALITY } = ITEM_QUALITY;
    return bag.some(({ quality, type }) => quality <= RED_QUALITY && !this.hasEquipType(type, place));
  }

  IsCanEquip(place: number): boolean {
    const bag = starsOfBag();
    if (!bag.length) return false;
    return slots.some(
      (slot) => JxUtil.checkJxOpen(slot, place) && this.IsHigtPower(JxUtil.getJxVO(place, slot), place, bag),
    );
  }

  // Asking the server. A star that is worn is named by its place and slot, one of the bag by its handle.

  /** The handle 0 takes off what is worn there. */
  sendDress(pos: number, stardbid: number, index: number): void {
    this.Rpc(C2sProtocol.cs_chiefstar_equip, { index, pos, stardbid }, ({ ret }) => {
      if (ret) GG.MessageCenter.dispatch(MessageDef.JIANG_XING_INFO_UPDATE);
    });
  }

  sendUpLv(pos: number, index: number, stardbid?: number): void {
    this.Rpc(C2sProtocol.cs_chiefstar_upgrade, { stardbid, index, pos }, ({ ret, level = 0 }) => {
      if (!ret) return;
      const worn = JxUtil.getJxVO(index, pos);
      if (worn) worn.lv = level;
      GG.MessageCenter.dispatch(MessageDef.JIANG_XING_INFO_UPDATE);
      GG.MessageCenter.dispatch(MessageDef.JIANG_XING_LV_UPDATE);
    });
  }

  sendUpStar(index: number, pos: number, stardbid: number | undefined, handlelist: number[]): void {
    this.Rpc(C2sProtocol.cs_chiefstar_shengxing, { stardbid, index, pos, handlelist }, ({ ret, starlv = 0 }) => {
      if (!ret) return;
      const worn = JxUtil.getJxVO(index, pos);
      if (worn) worn.starLv = starlv;
      this.mAddMaterialList.clear();
      GG.MessageCenter.dispatch(MessageDef.JIANG_XING_INFO_UPDATE);
      GG.MessageCenter.dispatch(MessageDef.JIANG_XING_STAR_LV_UPDATE);
    });
  }

  /** The bag's own message reports the result. */
  sendResolve(stardbidlist: number[]): void {
    this.Rpc(C2sProtocol.cs_chiefstar_resolve, { stardbidlist });
  }

  // Souls of stars

  sendAct(index: number): void {
    this.Rpc(C2sProtocol.cs_goldchiestar_activate, { index });
  }

  /** Other talents, by chance. */
  sendResetTalent(index: number): void {
    this.Rpc(C2sProtocol.cs_goldchiestar_reset_talent, { index }, ({ ret, skill, talentattr }) => {
      if (ret) this._changeSoul(index, { skill, talentattr });
    });
  }

  sendGrow(index: number): void {
    this.Rpc(C2sProtocol.cs_goldchiestar_grow_up, { index }, ({ ret, growlv }) => {
      if (ret) this._changeSoul(index, { growlv });
    });
  }

  sendReson(index: number, starlist: number[]): void {
    this.Rpc(C2sProtocol.cs_goldchiestar_resonance, { index, starlist }, ({ ret, resonlv }) => {
      if (!ret) return;
      this.resonMap.clear();
      this._changeSoul(index, { resonlv });
    });
  }

  sendSoulUpStar(index: number, starlist: number[]): void {
    this.Rpc(C2sProtocol.cs_goldchiestar_rise, { index, starlist }, ({ ret, starlv, addattr, startype = [] }) => {
      if (!ret) return;
      this.upStarMap.clear();
      this._changeSoul(index, { starlv, addattr, startypes: startype });
    });
  }

  /** The soul begins anew without stars. */
  sendRebern(index: number): void {
    this.Rpc(C2sProtocol.cs_goldchiestar_reset_star, { index }, ({ ret, startype }) => {
      if (!ret) return;
      const skill = { id: this.soulMap.get(index)?.skill.id, level: 0 };
      this._changeSoul(index, { starlv: 0, skill, addattr: [], startypes: startype });
    });
  }

  /** Other kinds of stars for the next one. The answer to a refusal names none. */
  sendSoulRefresh(index: number): void {
    this.Rpc(C2sProtocol.cs_goldchiestar_reset_type, { index }, ({ startype }) => {
      if (!startype?.length) return;
      this.upStarMap.clear();
      this._changeSoul(index, { startypes: startype });
    });
  }

  protected override Init(): void {
    GG.UserBag.AddListenerItem(stardust, MessageDef.JXBAG_UPDATE);
  }

  /** Updates the existing record of a slot, which windows may hold. */
  private _wear(star: Sproto['chiefstar_info']): void {
    const { index = 0, pos = 0 } = star;
    const place = this.allPosMap.get(index) ?? new Map<number, JxVO>();
    this.allPosMap.set(index, place);
    place.set(pos, (place.get(pos) ?? new JxVO()).parse(star));
  }

  /** What an answer leaves out stays as it is. */
  private _changeSoul(index: number, change: Sproto['goldchiestar_data']): void {
    const soul = this.soulMap.get(index);
    if (!soul) return;
    const told = Object.fromEntries(Object.entries(change).filter(([, value]) => value !== undefined));
    this.soulMap.set(index, readSoul({ ...soul, ...told }));
    GG.MessageCenter.dispatch(MessageDef.SOUL_UPDATE);
  }
}

/** All that the tables know. */
const starsOfBag = (): JxVO[] =>
  GG.UserBag.getItemListConcat(BagType.STAR)
    .map(JxVO.parseBagItemData)
    .filter(({ baseCfg }) => baseCfg);
