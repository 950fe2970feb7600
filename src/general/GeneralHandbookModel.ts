/*
 * Builds display generals from the config tables and keeps, beside them, what the server reports
 * about crystals and first-general rewards. Init derives the star limits first and then two
 * generals per shown kind, which the list and red-dot queries read. Crystal and reward state
 * enters through the messages registered in the constructor; the request methods send and leave
 * these maps alone. A kind's presence in the reward map means the player has had it, while the
 * stored boolean tells whether the reward was taken.
 */
import { Checker } from '../core/checks/Checker';
import { Deblocking } from '../core/deblocking/Deblocking';
import { MessageDef } from '../core/events/MessageDef';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { C2sProtocol } from '../net/ids/c2s';
import { S2cProtocol } from '../net/ids/s2c';
import type { Sproto } from '../net/schema';
import { GeneralKind } from '../shared/general/GeneralKind';
import { MagicWeaponConst } from '../shared/general/MagicWeaponConst';
import { GeneralConst } from './constants/GeneralConst';
import { GeneralMagicCrystalInfo } from './GeneralMagicCrystalInfo';
import type { GeneralModel } from './GeneralModel';
import { NewGeneralInfo } from './NewGeneralInfo';

/** The most stars of a new general in the handbook. */
const usualStar = 5;
/**
 * An upper bound only: a star table ending at 12 gives a grown general 12 stars and a usual one 5,
 * and a kind without a table gets 0 for both.
 */
const grownStar = 15;

/** The handbook: every kind of general, whether the player has one or not. */
export class GeneralHandbookModel extends BaseSystem {
  /** By kind: as generals of it come, and fully grown. */
  readonly mGeneralHandbookList = new Map<number, NewGeneralInfo>();
  readonly mGeneralMaxHandbookList = new Map<number, NewGeneralInfo>();
  /** By kind: the most stars that there are. */
  readonly mMaxStarLv = new Map<number, number>();
  /** By kind. The server tells only of those that were activated. */
  readonly mGeneralMagicCrystalMap = new Map<number, GeneralMagicCrystalInfo>();
  /** By kind that the player ever had: whether he took what the first one brought. */
  readonly mGetRewardGeneralList = this.perSignIn(new Map<number, boolean>());

  /**
   * GeneralModel creates this object in a field initialiser, before the body of its own
   * constructor runs, so the model's later fields are not set yet and must not be read here.
   */
  constructor(protected readonly m_Model: GeneralModel) {
    super(m_Model);
    this.regNetMsg(S2cProtocol.sc_pet_magic_update, ({ magiclist = [] }) => this._setCrystals(magiclist));
    this.regNetMsg(S2cProtocol.sc_pet_magic_oneUpdate, ({ magic }) => this._setCrystals(magic ? [magic] : []));
    this.regNetMsg(S2cProtocol.sc_pet_active_rewards, ({ rewards = [] }) => {
      // Entries are merged, so a kind missing from a push keeps its state. An entry with false
      // still counts as a kind the player has had.
      for (const { id = 0, reward = false } of rewards) this.mGetRewardGeneralList.set(id, reward);
      GG.MessageCenter.dispatch(MessageDef.GENERAL_GET_FIRST_ACT_REWARD);
    });
  }

  protected override Init(): void {
    this.mGeneralMagicCrystalMap.clear();
    const shown = Object.entries(GG.Config.petBiographyConfig ?? {}).filter(([, row]) => row?.show);
    const kinds = shown.map(([id]) => Number(id));
    // This loop must finish before the next one, because _grown and _usual cap their stars with
    // GetMaxStarById, which answers 0 for a kind not yet in mMaxStarLv.
    for (const id of kinds) {
      const stars = Object.keys(GG.Config.HandBookStarConfig?.[id] ?? {});
      // Integer-like keys are enumerated in ascending order, so the last key is the highest star.
      if (stars.length) this.mMaxStarLv.set(id, Number(stars.at(-1)));
    }
    for (const id of kinds) {
      this.mGeneralMaxHandbookList.set(id, this._grown(id));
      this.mGeneralHandbookList.set(id, this._usual(id));
    }
  }

  GetGeneralHandbookList(): ReadonlyMap<number, NewGeneralInfo> {
    return this.mGeneralHandbookList;
  }

  GetGeneralMaxHandbookList(): ReadonlyMap<number, NewGeneralInfo> {
    return this.mGeneralMaxHandbookList;
  }

  GetMaxStarById(generalId: number): number {
    return this.mMaxStarLv.get(generalId) ?? 0;
  }

  // Lists by quality; the best four qualities stand together

  GetAllGeneralHandbookListByQuality(quality: number, camp = 0): NewGeneralInfo[] {
    // Translates a quality into its group; GetAllListByQaulity expects the group itself, so a raw
    // quality must not be passed there.
    return this.GetAllListByQaulity(GeneralConst.transferQulity[quality] ?? 0, camp);
  }

  GetAllListByQaulity(group: number, camp = 0): NewGeneralInfo[] {
    const fitting = [...this.mGeneralHandbookList.values()].filter((general) => {
      const isOfCamp = !camp || general.GetCamp() === camp;
      return isOfCamp && GeneralConst.transferQulity[general.GetQuality()] === group && general.IsOpenByServerDay();
    });
    // The lowest weight comes first. With sort id 7, 5 stars, quality 4 and camp 2 the weight is 7
    // - 50000 - 4000 - 400 = -54393; camp 3 would give -54293 and stand later.
    return fitting.sort((one, other) => weigh(one) - weigh(other));
  }

  GetGeneralPosInGeneralHandbookList(generalId: number, quality: number, camp = 0): number {
    // The index fits only a list fetched with the same quality and camp; it is -1 if the kind is
    // not in it.
    return this.GetAllGeneralHandbookListByQuality(quality, camp).findIndex(({ mPetId }) => mPetId === generalId);
  }

  // Magic crystals

  GetMagicCrystalById(generalId: number): GeneralMagicCrystalInfo | undefined {
    return this.mGeneralMagicCrystalMap.get(generalId);
  }

  SendGeneralMagicCrystalActive(generalId: number): void {
    // The reply only announces success. The crystal's isAct changes when a crystal message reaches
    // _setCrystals.
    this.Rpc(C2sProtocol.cs_pet_activeMagic, { id: generalId }, (reply) => {
      if (reply?.ret) GG.MessageCenter.dispatch(MessageDef.GENERAL_MAGICCRYSTAL_ACTIVE);
    });
  }

  IsShowMagicCrystalActRp(generalId: number): boolean {
    // A kind without an entry counts as not activated, so its cost is still checked. That cost is
    // looked up by quality, so kinds of one quality share it.
    if (this.GetMagicCrystalById(generalId)?.isAct) return false;
    return Checker.Datas(GG.Config.PetCrystalConfig?.[GeneralKind.GetQuality(generalId)]?.cost, false);
  }

  // What the first general of a kind brings

  /** Whether the player ever had such a general. */
  CheckIsActByGeneralId(generalId: number): boolean {
    return this.mGetRewardGeneralList.has(generalId);
  }

  CheckIsGetReward(generalId: number): boolean {
    return this.mGetRewardGeneralList.get(generalId) === true;
  }

  HasActReward(): boolean {
    return this._claimable.length > 0;
  }

  OnekeyGainRewards(): void {
    // One request per kind, in ascending order. Nothing is marked as taken here; that waits for
    // the sc_pet_active_rewards message.
    for (const id of this._claimable) this.m_Model.SendGetFirstActReward(id);
  }

  // What waits for the player

  IsShowRpGeneralHandbook(): boolean {
    return [...this.mGeneralHandbookList.values()].some(
      (general) => general.IsRedHandbookPanel() || this.IsShowMagicCrystalActRp(general.mPetId),
    );
  }

  /** Whether generals of this kind have a divine weapon, and the player may see it. */
  HasMagicWeapon(generalId: number): boolean {
    return this._hasMagicWeapons && MagicWeaponConst.IsShow(GeneralKind.GetQuality(generalId));
  }

  /** Whether the divine weapon of a general whom the player ever had can grow. */
  IsRedMagicWeaponById(generalId: number): boolean {
    // The order of the conditions matters: the weapon model is asked only once the feature is open
    // and the player has had the kind.
    return this._hasMagicWeapons && this.CheckIsActByGeneralId(generalId) && GG.MagicWeaponModel.IsRed(generalId);
  }

  IsRedMagicWeaponBy(): boolean {
    if (!this._hasMagicWeapons) return false;
    return [...this.mGetRewardGeneralList.keys()].some((id) => this.IsRedMagicWeaponById(id));
  }

  private get _hasMagicWeapons(): boolean {
    const openId = MagicWeaponConst.GetOpenId();
    return openId > 0 && Deblocking.IsDeblocking(openId);
  }

  private get _claimable(): number[] {
    // Taken kinds flatten away: 3 taken, 8 and 5 not, leaves [8, 5], which the next line sorts to
    // [5, 8] if both have a reward configured.
    const waiting = [...this.mGetRewardGeneralList].flatMap(([id, isTaken]) => (isTaken ? [] : id));
    return waiting.filter((id) => GeneralKind.GetGeneralListConfig(id)?.reward).sort((one, other) => one - other);
  }

  private _setCrystals(magiclist: readonly Sproto['pet_magic'][]): void {
    for (const magic of magiclist) {
      // A known crystal is updated in place, so whoever holds the object sees the new state. A new
      // one has mId 0 until UpdataInfo runs, which is why it is stored only afterwards.
      const crystal = this.mGeneralMagicCrystalMap.get(magic.id ?? 0) ?? new GeneralMagicCrystalInfo();
      crystal.UpdataInfo(magic);
      this.mGeneralMagicCrystalMap.set(crystal.mId, crystal);
    }
    if (magiclist.length) GG.MessageCenter.dispatch(MessageDef.GENERAL_MAGICCRYSTAL_UPDATE);
  }

  private _usual(id: number): NewGeneralInfo {
    const general = this._makeKind(id);
    general.mstar = Math.min(usualStar, this.GetMaxStarById(id));
    general.mLevel = 1;
    return general;
  }

  private _grown(id: number): NewGeneralInfo {
    const general = this._makeKind(id);
    general.mstar = Math.min(grownStar, this.GetMaxStarById(id));
    general.mSteps = general.GetMaxSteps();
    general.mLevel = general.GetMaxUpLevel();
    return general;
  }

  /**
   * These generals do not pass through UpdateInfo, so the name is filled in here. They get no
   * mPetDbid, as they stand for a kind and not for a general the player owns.
   */
  private _makeKind(id: number): NewGeneralInfo {
    const general = new NewGeneralInfo();
    general.mPetId = id;
    general.mName = GeneralKind.GetName(id);
    general.skillLevelArry = general.GetMaxSkillLevel();
    return general;
  }
}

/** Sorts by stars, then by kind, then by camp. */
const weigh = (general: NewGeneralInfo): number =>
  general.GetSortId() - 10000 * general.mstar - 1000 * general.GetQuality() - 100 * (6 - general.GetCamp());
