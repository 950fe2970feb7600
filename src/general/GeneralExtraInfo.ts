/*
 * Holds what the server reports about generals beyond their own levels: best stars, ranks, a
 * pending transformation, rewards taken and potential. The constructor registers the pushes that
 * fill these fields, and most of them raise an event once the new state is stored. Queries combine
 * that state with the tables and with the generals of the model. A transformation has two steps: a
 * push brings the result, which stays apart from the player's generals until he accepts it, and
 * his answer closes it either way.
 */
import { rowsOf } from '../config/tables';
import { AttributeData } from '../core/attr/AttributeData';
import type { Cost } from '../core/checks/Checker';
import { MessageDef } from '../core/events/MessageDef';
import { GG } from '../core/registry/GG';
import { C2sProtocol } from '../net/ids/c2s';
import { S2cProtocol } from '../net/ids/s2c';
import type { Sproto } from '../net/schema';
import type { GeneralModel } from './GeneralModel';
import { NewGeneralInfo } from './NewGeneralInfo';
import type { LimitBreachRow, PotentialRow } from './tables';
import { YokeBonuses } from './YokeBonuses';

/**
 * Compared with the level of the player, not of a general; 37 itself is enough.
 */
const traitsFromLevel = 37;
/**
 * The camp whose generals are never offered for a change, even if the table lists it.
 */
const gods = 5;
/** Generals with so many stars, and below such a quality, can be changed into others. */
const changedStar = 5;
/**
 * The bound is exclusive: quality 5 can still be changed, 6 cannot.
 */
const tooGoodToChange = 6;
/**
 * Keys of the two groups that a general has in petjiexianConfig. GetMaxDesc counts its kinds from
 * 1 and so subtracts one.
 */
const [byStars, byTreasures] = [0, 1];

/** What generals gain apart from their own levels. */
export class GeneralExtraInfo extends YokeBonuses {
  /** By kind: the most stars that one ever had. */
  readonly mId2HistoryMaxStar = new Map<number, number>();
  mGenralRanks: readonly Sproto['pet_rank'][] = [];
  /**
   * The general whose transformation the player has yet to accept, and the result; -1 and undefined when there is none.
   */
  transformDbid = -1;
  /**
   * Parsed from the push and not yet among the player's generals; SendTransformSave puts it there.
   */
  afterTransformInfo: NewGeneralInfo | undefined;
  /** Recommended line-ups, and traits of camps, whose rewards were taken. */
  mActZhenRongRewards: readonly number[] = [];
  mActZhenRongTeXingRewards: readonly number[] = [];
  /** Level of potential by general. */
  readonly mPotentialMap = this.perSignIn(new Map<number, number>());

  constructor(model: GeneralModel) {
    super(model);
    // The list replaces the former one, so a kind that it leaves out falls back to 0 stars.
    this.regNetMsg(S2cProtocol.sc_pet_herostar_update, ({ herolist = [] }) => {
      this.mId2HistoryMaxStar.clear();
      for (const { heroId = 0, star = 0 } of herolist) this.mId2HistoryMaxStar.set(heroId, star);
    });
    this.regNetMsg(S2cProtocol.sc_pet_rank_info, ({ rankdata = [] }) => {
      this.mGenralRanks = rankdata;
      GG.MessageCenter.dispatch(MessageDef.GENERAL_RANKINFO);
    });
    this.regNetMsg(S2cProtocol.sc_transform_update_info, ({ dbid, info }) => {
      // An id of 0 or none becomes -1, the mark for no pending transformation.
      this.transformDbid = dbid || -1;
      this.afterTransformInfo = info && NewGeneralInfo.parse(info);
      GG.MessageCenter.dispatch(MessageDef.GENERAL_TRANSFORM_INFO);
    });
    this.regNetMsg(S2cProtocol.sc_pet_zhenrong_rewards, ({ rewards = [] }) => {
      this.mActZhenRongRewards = rewards;
      GG.MessageCenter.dispatch(MessageDef.GENERAL_ZHENRONG_RECOMMEND_REWARD);
    });
    this.regNetMsg(S2cProtocol.sc_pet_zhenrong_icon_rewards, ({ rewards = [] }) => {
      this.mActZhenRongTeXingRewards = rewards;
      GG.MessageCenter.dispatch(MessageDef.GENERAL_ZHENRONG_RECOMMEND_TEXING_REWARD);
    });
    this.regNetMsg(S2cProtocol.sc_herocard_potential_init, ({ list = [] }) => {
      // Unlike the stars above, these levels are merged in: generals whom the list omits keep the
      // level they had.
      for (const { dbid = 0, lv = 0 } of list) this.mPotentialMap.set(dbid, lv);
      if (list.length) GG.MessageCenter.dispatch(MessageDef.GENERAL_POTENTIAL_INFO);
    });
  }

  protected override OnSignIn(): void {
    // A result left from an earlier sign-in must not be offered again; the server's push sets it
    // anew.
    this.endTransform();
  }

  // How far the player came with his generals

  GetGeneralHistoryMaxStarById(generalId: number): number {
    return this.mId2HistoryMaxStar.get(generalId) ?? 0;
  }

  /** His place among those of all players, 0 for none. */
  GetGenrRank(dbid: number): number {
    // Despite its name, heroid is compared with the instance id here, not with the kind.
    return this.mGenralRanks.find(({ heroid }) => heroid === dbid)?.rank ?? 0;
  }

  // Skills that break their limits, by the stars of a general or by his treasures

  GetJieXianBaseConfigById(generalId: number, group = byStars): LimitBreachRow | undefined {
    return rowsOf(GG.Config.petjiexianConfig?.[generalId]?.[group])[0];
  }

  GetJieXianIconById(generalId: number): string {
    return this.GetJieXianBaseConfigById(generalId)?.icon ?? '';
  }

  /** What was reached: 1 by stars, 2 by treasures. */
  GetMaxDesc(kind: number, general: NewGeneralInfo): string {
    // Any other kind counts as 0 reached.
    const reached = kind === 1 ? general.mstar : kind === 2 ? this._treasureQuality(general) : 0;
    const rows = Object.entries(GG.Config.petjiexianConfig?.[general.mPetId]?.[kind - 1] ?? {});
    // Finds the first row that asks for more than was reached; the row before it is the one in
    // force. If rows 0, 1 and 2 ask for 0, 6 and 8 stars, 7 stars stop at row 2 and give row 1.
    // This needs the rows to rise in their demands.
    const beyond = rows.findIndex(([, row]) => (row?.star ?? 0) > reached);
    // Without a row beyond, the last one is in force. If the very first row is out of reach, index
    // -1 finds nothing and the empty pair leads to an empty text.
    const [key, row] = (beyond < 0 ? rows.at(-1) : rows[beyond - 1]) ?? [];
    // The row with key 0 is the state before any limit is broken, so it gives no text.
    return (Number(key) && row?.desc) || '';
  }

  /** Whether the skill with this number, from 1, has broken its limit. */
  IsShowLimitBreachGrpByIndex(skillIndex: number, general: NewGeneralInfo | undefined): boolean {
    const groups = general && GG.Config.petjiexianConfig?.[general.mPetId];
    // Skills 1 and 2 have no limit to break. From 3 on, skill 4 goes by stars and the others by
    // treasures.
    if (!groups || skillIndex < 3) return false;
    const first = this.GetJieXianBaseConfigById(general.mPetId, skillIndex === 4 ? byStars : byTreasures);
    const reached = skillIndex === 4 ? general.mstar : this._treasureQuality(general);
    // The first row sets the threshold, and reaching it exactly is enough: if it asks for 6, then
    // 6 stars will do.
    return first !== undefined && first.star <= reached;
  }

  private _treasureQuality({ mPetDbid }: NewGeneralInfo): number {
    // Treasures are looked up by the general's place in the formation, so his result can change
    // when he moves.
    const worn = GG.HeroTreasureModel.GetHeroTreaData(this.m_Model.GetBattlePos(mPetDbid)) ?? [];
    // The leading 0 keeps the maximum of an empty list from being -Infinity; empty places in the
    // list count as 0 too.
    return Math.max(0, ...worn.map((treasure) => treasure?.quality ?? 0));
  }

  // Changing a general into another of his camp

  GetGeneralTransformList(camp: number): NewGeneralInfo[] {
    const camps = GG.Config.petbaseConfig?.transformZhenying ?? [];
    return this.m_Model.GetGeneralListByCamp(camp).filter((general) => {
      const own = general.GetCamp();
      const canChange = camps.includes(own) && own !== gods;
      // The stars must match exactly: a general with 6 stars is left out just like one with 4.
      return canChange && general.mstar === changedStar && general.GetQuality() < tooGoodToChange;
    });
  }

  GetGeneralTransformCost(): Cost | undefined {
    return GG.Config.petbaseConfig?.transformcost?.[0];
  }

  SendTransform(dbid: number): void {
    this.Rpc(C2sProtocol.cs_general_transform, { dbid });
  }

  /** Accepts or refuses the transformation. It is closed in any case. */
  SendTransformSave(save: boolean): void {
    this.Rpc(C2sProtocol.cs_general_transform_save, { save }, (reply) => {
      // Read when the reply arrives, and before endTransform below clears it.
      const changed = this.afterTransformInfo;
      if (reply?.ret && save && changed) {
        // Stored under the instance id that the result carries, keeping the model's list in order.
        // After a refusal or a failed reply the generals stay as they were.
        this.m_Model.keep(changed);
        GG.MessageCenter.dispatch(MessageDef.PET_INIT_INFO);
      }
      // Must come before the reset event, so that its listeners find no pending transformation. It
      // also runs when the reply failed.
      this.endTransform();
      GG.MessageCenter.dispatch(MessageDef.GENERAL_TRANSFORM_RESET);
    });
  }

  /**
   * Raises no event itself; callers that need the views refreshed dispatch their own.
   */
  endTransform(): void {
    this.transformDbid = -1;
    this.afterTransformInfo = undefined;
  }

  // Recommended line-ups, and traits of camps

  SendGetZhenRongRecommendRewards(id: number): void {
    // No reply is handled here: the list of rewards taken is replaced by the push for them.
    this.Rpc(C2sProtocol.cs_pet_zhenrong_reward, { id });
  }

  SendGetZhenRongTeXingRewards(camp: number): void {
    this.Rpc(C2sProtocol.cs_pet_zhenrong_icon_reward, { id: camp });
  }

  CheckIsGetZhenRongRecommendByIndex(id: number): boolean {
    return this.mActZhenRongRewards.includes(id);
  }

  CheckIsGetCampTeXingRewardByCampType(camp: number): boolean {
    return this.mActZhenRongTeXingRewards.includes(camp);
  }

  /** Whether the player once had every general of a recommended line-up. */
  CheckIsActZhenRongRecommendByIndex(id: number): boolean {
    const row = rowsOf(GG.Config.PetRecommendationConfig).find((one) => one.id === id);
    const { generalHandbookModel } = this.m_Model;
    // An id without a row gives false. The handbook is asked, so generals who were given away
    // still count.
    return row?.team.every((kind) => generalHandbookModel.CheckIsActByGeneralId(Number(kind))) ?? false;
  }

  IsShowRpGeneralRecommendTeXing(camp: number): boolean {
    // Looks at the player's level and at whether the reward was taken, not at which generals he
    // has.
    return GG.actorModel.level >= traitsFromLevel && !this.CheckIsGetCampTeXingRewardByCampType(camp);
  }

  /** Whether a line-up or a trait has a reward to be taken. */
  IsShowRpGeneralRecommend(): boolean {
    return rowsOf(GG.Config.PetRecommendationConfig).some(({ id, zhenying }) => {
      // A row without a camp skips the trait and is judged by its line-up alone.
      if (zhenying && this.IsShowRpGeneralRecommendTeXing(zhenying)) return true;
      return !this.CheckIsGetZhenRongRecommendByIndex(id) && this.CheckIsActZhenRongRecommendByIndex(id);
    });
  }

  // Potential

  SendPotentialUpLevel(dbid: number): void {
    this.Rpc(C2sProtocol.cs_herocard_uppotential, { dbid }, (reply) => {
      if (!reply?.result) return;
      // The level comes from the reply instead of being counted up here, and it is stored before
      // the event so that listeners read the new one.
      this.mPotentialMap.set(dbid, reply.level ?? 0);
      GG.MessageCenter.dispatch(MessageDef.GENERAL_POTENTIAL_UPDATE);
    });
  }

  GetPotentialLevel(dbid: number): number {
    return this.mPotentialMap.get(dbid) ?? 0;
  }

  CheckIsHasUpPotential(dbid: number): boolean {
    return this.GetPotentialLevel(dbid) > 0;
  }

  CheckPotentialIsMaxLevel(dbid: number): boolean {
    const level = this.GetPotentialLevel(dbid);
    const rows = this._potentialOf(dbid);
    // The highest level is the one without a following row: if the rows end at 10, level 10 finds
    // no row 11. Level 0 never counts as highest, nor does a general who is unknown.
    return level > 0 && rows !== undefined && !rows[level + 1];
  }

  GetPotentialUpCost(dbid: number): readonly Cost[] | undefined {
    // The price of the next step stands in the row of the current level: going from 3 to 4 reads
    // row 3.
    return this._potentialOf(dbid)?.[this.GetPotentialLevel(dbid)]?.itemid;
  }

  GetPotentialAttrsByLevel(dbid: number, level: number): PotentialRow['attr'] {
    return this._potentialOf(dbid)?.[level]?.attr;
  }

  GetPotentialAllAttrs(dbid: number): AttributeData[] {
    const reached = this.GetPotentialLevel(dbid);
    // Each row adds its own gain, so the total takes in the rows up to and including the level
    // reached: at level 2 those of 0, 1 and 2. A row without a level counts as level 0.
    const rows = rowsOf(this._potentialOf(dbid)).filter(({ level = 0 }) => level <= reached);
    return rows.reduce<AttributeData[]>((sum, { attr }) => AttributeData.AttrAddition(sum, attr), []);
  }

  private _potentialOf(dbid: number) {
    const general = this.m_Model.GetActPetInfo(dbid);
    // The rows depend on quality alone, so generals of equal quality share them. An unknown
    // general gives undefined, which the callers above pass on or turn into an empty result.
    return general && GG.Config.PotentialConfig?.[general.GetQuality()];
  }
}
