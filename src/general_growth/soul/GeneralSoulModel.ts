/*
 * Keeps the activated souls and the one that goes into battle, sends the player's wishes to the
 * server and tells what waits for him. Within the class only the server's messages change this
 * state; a request leaves it as it is until such a message comes. The first message replaces
 * everything, later ones change one soul or the choice for battle, and listeners then hear of it
 * through GENERALSOUL_UPDATE_INFO. Checks of what can be done are passed on to the souls, which in
 * turn read groups of talents and the highest star from here.
 */
import { findSoul, type SoulAvatar } from '../../battle/skills/souls';
import { rowsOf } from '../../config/tables';
import type { Attribute } from '../../core/attr/AttributeData';
import { Checker } from '../../core/checks/Checker';
import { MessageDef } from '../../core/events/MessageDef';
import type { RewardEntry } from '../../core/helpers/Util';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { GeneralSoulConst } from './GeneralSoulConst';
import { GeneralSoulInfo } from './GeneralSoulInfo';
import './schema';
import { isTalentOpen } from './soulRules';
import type { SoulTalentRow } from './tables';

/** Souls of heroes of old. One of those that the player has activated goes into battle with him. */
export class GeneralSoulModel extends BaseSystem {
  /**
   * By id of the soul. Being in the map is what counts as activated.
   */
  readonly mGeneralSoulMap = new Map<number, GeneralSoulInfo>();
  /**
   * 0 while no soul goes into battle.
   */
  private _battleSoul = 0;

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_generalSoul_init_info, ({ outbound = 0, list = [] }) => {
      this._battleSoul = outbound;
      // Clearing drops souls that the new list lacks. It also makes new objects for the others, so
      // one kept from before no longer follows the server.
      this.mGeneralSoulMap.clear();
      for (const record of list) this._take(record);
      GG.MessageCenter.dispatch(MessageDef.GENERALSOUL_UPDATE_INFO);
    });
    this.regNetMsg(S2cProtocol.sc_generalSoul_update, ({ info }) => {
      if (!info) return;
      // The soul is updated before either event goes out, so listeners read the new values. A
      // change of steps alone sends only the second event.
      if (this._take(info)) GG.MessageCenter.dispatch(MessageDef.GENERALSOUL_STOP_UPLEVEL);
      GG.MessageCenter.dispatch(MessageDef.GENERALSOUL_UPDATE_INFO);
    });
    this.regNetMsg(S2cProtocol.sc_generalSoul_base_info, ({ outbound = 0 }) => {
      this._battleSoul = outbound;
      GG.MessageCenter.dispatch(MessageDef.GENERALSOUL_UPDATE_INFO);
    });
  }

  // Asking the server

  /** The first soul goes into battle at once. */
  SendActive(id: number): void {
    this.Rpc(C2sProtocol.cs_generalSoul_activate, { id }, ({ ret }) => {
      // The choice is read when the answer comes, not when the request goes out. A refused
      // activation sends nothing further.
      if (ret && !this._battleSoul) this.SendOutbound(id);
    });
  }

  SendOutbound(id: number): void {
    this.Rpc(C2sProtocol.cs_generalSoul_outbound, { id });
  }

  SendUpLevel(id: number): void {
    this.Rpc(C2sProtocol.cs_generalSoul_level_upgrade, { id });
  }

  SendCastSoul(id: number): void {
    this.Rpc(C2sProtocol.cs_generalSoul_zhuhun, { id });
  }

  SendUpStar(id: number): void {
    this.Rpc(C2sProtocol.cs_generalSoul_shengxing, { id });
  }

  SendUpTalent(id: number, talent: number): void {
    this.Rpc(C2sProtocol.cs_generalSoul_telent_upgrade, { id, teletnid: talent });
  }

  /** Stones count from 1. */
  SendStoneUp(id: number, stone: number): void {
    this.Rpc(C2sProtocol.cs_generalSoul_StoneUp, { id, index: stone });
  }

  // What there is

  HasGeneralSoulById(id: number): boolean {
    return this.mGeneralSoulMap.has(id);
  }

  /** Nothing before it is activated. */
  GetInfoById(id: number): GeneralSoulInfo | undefined {
    return this.mGeneralSoulMap.get(id);
  }

  HasBattle(id: number): boolean {
    // Without the first check id 0 would count as in battle whenever no soul is chosen.
    return id !== 0 && id === this._battleSoul;
  }

  GetActCostById(id: number): readonly RewardEntry[] | undefined {
    return GeneralSoulConst.GetGeneralSoulListConfig(id)?.actreward;
  }

  GetActAttrById(id: number): readonly Attribute[] {
    return GeneralSoulConst.GetGeneralSoulListConfig(id)?.atter ?? [];
  }

  GetMaxStarLv(id: number): number {
    // Stars count from 0, so three rows make 2 the highest; a soul without rows gets 0 instead of
    // -1.
    return Math.max(0, rowsOf(GG.Config.jianghunStarConfig?.[id]).length - 1);
  }

  /** The skill that a soul has at a star; 0 for none. */
  GetSkills(id: number, star: number): number {
    return GG.Config.jianghunStarConfig?.[id]?.[star]?.skill ?? 0;
  }

  /** The talents of a tree, each with its place there. */
  GetTaletGroupByType(type: number): readonly SoulTalentRow[] {
    return rowsOf(GG.Config.jianghunTalentConfig).filter((talent) => talent.type === type);
  }

  /** Whether something leads to a talent, and which of those before it do. */
  CheckerTanlentSkillUnlock(id: number, talentId: number): { isUnLock: boolean; preIdData: Record<number, boolean> } {
    const soul = this.GetInfoById(id);
    const talent = GeneralSoulConst.GetTalentConfig(talentId);
    // An unknown talent and a soul not yet activated both count as locked, with no word on those
    // before it.
    if (!soul || !talent) return { isUnLock: false, preIdData: {} };
    const before = talent.pretalent ?? [];
    const preIdData = Object.fromEntries(
      before.map((other) => [other.id, soul.GetTalentLevel(other.id) >= other.value]),
    );
    // One sufficient predecessor unlocks the talent, though preIdData may still hold false for
    // others. A talent without predecessors is open and has an empty preIdData.
    return { isUnLock: isTalentOpen(talent, soul.talents), preIdData };
  }

  /** Nothing for a skill that no soul gives. */
  GetAvatarInfo(skillId: number): SoulAvatar | undefined {
    return findSoul(skillId);
  }

  // What waits for the player

  ChckerActRedPoint(id: number): boolean {
    // An activated soul never shows this, even if its price could be paid again.
    return !this.HasGeneralSoulById(id) && Checker.Datas(this.GetActCostById(id), false);
  }

  /** Whether anything can be done for a soul. */
  IsShowRpById(id: number): boolean {
    const soul = this.GetInfoById(id);
    // A soul that is not there has no growth to ask about; only its activation can wait.
    if (!soul) return this.ChckerActRedPoint(id);
    const canRise = soul.IsCanUpLevel() || soul.IsCanUpStar() || soul.IsCanCastSoul();
    return canRise || soul.IsCanUpTalant() || soul.IsCanUpStone();
  }

  /** Whether a soul can be activated, or one that is can rise. */
  IsUpLevelPanelRedPoint(): boolean {
    const ids = Object.keys(GG.Config.jianghunListConfig ?? {}).map(Number);
    // The fallback applies only where there is no soul: an activated one that cannot rise answers
    // false, which ?? keeps.
    return ids.some((id) => this.GetInfoById(id)?.IsCanUpLevel() ?? this.ChckerActRedPoint(id));
  }

  IsUpStarPanelRedPoint(): boolean {
    return this._has((soul) => soul.IsCanUpStar());
  }

  IsUpCastSoulPanelRedPoint(): boolean {
    return this._has((soul) => soul.IsCanCastSoul());
  }

  IsCanTalentPanelRedPoint(): boolean {
    return this._has((soul) => soul.IsCanUpTalant());
  }

  IsCanStonePanelRedPoint(): boolean {
    return this._has((soul) => soul.IsCanUpStone());
  }

  /** The bag reports changes of the items that souls need. */
  protected override Init(): void {
    const { jianghunListConfig, jianghunLvproConfig, jianghunZhuhunConfig, jianghunStarConfig } = GG.Config;
    const { jianghunTalenteffectConfig, jianghunFushiConfig } = GG.Config;
    // Prices at the start stand for the whole path: for stars and stones the first row of each
    // group, for levels, casting and talents the first row of all. A new kind of cost has to be
    // added here to be reported.
    const costs = [
      ...rowsOf(jianghunListConfig).map(({ actreward }) => actreward),
      ...rowsOf(jianghunStarConfig).map((stars) => stars[0]?.cost),
      ...rowsOf(jianghunFushiConfig).map((stones) => stones[0]?.cost),
      rowsOf(jianghunLvproConfig)[0]?.cost,
      rowsOf(jianghunZhuhunConfig)[0]?.cost,
      rowsOf(jianghunTalenteffectConfig)[0]?.[0]?.consume,
    ];
    // Only the first item of each price is taken, and prices that are missing drop out. The set
    // registers an item once even if several paths need it.
    for (const id of new Set(costs.flatMap((cost) => cost?.[0]?.id ?? []))) {
      GG.UserBag.AddListenerItem(id, MessageDef.GENERALSOUL_ITEM);
    }
  }

  /** Answers whether the soul has another level now. */
  private _take(record: Sproto['general_soul']): boolean {
    const { id = 0 } = record;
    // A known soul keeps its object, since UpdateInfo adds talents to those it already holds.
    const soul = this.GetInfoById(id) ?? new GeneralSoulInfo(id);
    this.mGeneralSoulMap.set(id, soul);
    // Must be read before UpdateInfo overwrites it. A new soul starts at 0, so one that arrives at
    // level 3 counts as risen.
    const before = soul.lv;
    soul.UpdateInfo(record);
    return soul.lv !== before;
  }

  private _has(isSo: (soul: GeneralSoulInfo) => boolean): boolean {
    return [...this.mGeneralSoulMap.values()].some(isSo);
  }
}
