import { ItemConfig } from '../config/ItemConfig';
import { rowsUpTo } from '../config/tables';
import { type Attribute, AttributeData } from '../core/attr/AttributeData';
import { GG } from '../core/registry/GG';
import type { Sproto } from '../net/schema';
import { GrowthRecord } from './record/GrowthRecord';

type Attributes = readonly Attribute[];

const sum = (...lists: readonly (Attributes | undefined)[]): AttributeData[] =>
  lists.reduce<AttributeData[]>((all, list) => AttributeData.AttrAddition(all, list), []);

const [Life, Attack, Defence] = [1, 2, 3];
const basics = [Life, Attack, Defence];

/** A general: one whom the player owns, or who is only shown. */
export class NewGeneralInfo extends GrowthRecord {
  mName = '';
  /** The skin that he wears, 0 for none, and all that he has. */
  mSkinId = 0;
  mSkinData: readonly Sproto['skin_data'][] = [];
  /** Nothing is to use him up. */
  mLock = false;
  /** Shown by his portrait instead of his figure. */
  mIsShowDraw = false;

  static parse(record: Sproto['pet_info']): NewGeneralInfo {
    const general = new NewGeneralInfo();
    general.mPetId = record.petid ?? 0;
    general.mPetDbid = record.dbid ?? 0;
    general.UpdateInfo(record);
    return general;
  }

  UpdateInfo(record: Sproto['pet_info']): void {
    this.mLevel = record.level ?? 0;
    this.mstar = record.star ?? 0;
    this.mSkinData = record.skinData ?? [];
    this.mLock = record.lock ?? false;
    this.mIsShowDraw = record.draw ?? false;
    this.mSkinId = record.adornSkinId ?? 0;
    this.mName = this.GetListConfig()?.name ?? '';
    this.setStage(record.steps ?? 0);
  }

  // Where he stands

  HasBattleOrAssistBattle(): boolean {
    return GG.GeneralModel.GetBattlePos(this.mPetDbid) >= 0;
  }

  /** The mark of his place in the formation, if he has one. */
  GetPosIcon(): string {
    if (GG.GeneralModel.HasBattle(this.mPetDbid)) return 'ui_wjlb_txkzhan';
    return GG.GeneralModel.HasAssistBattle(this.mPetDbid) ? 'ui_wjlb_txkyuan' : '';
  }

  /** Whether he was chosen for the pass of Jianmen. */
  isJMGBattle(): boolean {
    return GG.JianMenGuanModel.chooseList.includes(this.mPetDbid);
  }

  GetBtnLockStr(): string {
    return this.mLock ? 'ui_wj_zr_suotou1' : 'ui_wj_zr_suotou2';
  }

  // Attributes

  GetGeneralStarAttrs(): Attributes {
    return this.GetStarConfigByLv(this.mstar)?.attristage ?? [];
  }

  GetUpLevelAttrs(): Attributes {
    return this.levels[this.mLevel - 1]?.attr ?? [];
  }

  GetJinJieAttrs(isNext = false): Attributes {
    return this.GetJinJieConfig(isNext)?.upgradepower ?? [];
  }

  /** Of all talents up to a stage. */
  GetStageTalentAttrs(stage: number): AttributeData[] {
    return sum(...rowsUpTo(this.stages, stage).map((row) => row.unlocktalent));
  }

  GetGeneralAllAttrs(): AttributeData[] {
    const talents = this.GetStageTalentAttrs(this.mSteps);
    return sum(this.GetGeneralStarAttrs(), this.GetUpLevelAttrs(), this.GetJinJieAttrs(), talents);
  }

  /** Life, attack and defence. */
  GetBasicsAttrs(): AttributeData[] {
    return this.GetGeneralAllAttrs().filter(({ type }) => basics.includes(type));
  }

  GetGeneralMagicCrystalAttrs(): AttributeData[] {
    const crystal = GG.GeneralModel.generalHandbookModel.GetMagicCrystalById(this.mPetId);
    if (!crystal) return [];
    const own = sum(this.GetGeneralStarAttrs(), this.GetUpLevelAttrs(), this.GetJinJieAttrs());
    return AttributeData.AttrXCoefficient(own, crystal.GetActRate(), true);
  }

  IsActMagicCrystal(): boolean {
    return GG.GeneralModel.generalHandbookModel.GetMagicCrystalById(this.mPetId)?.isAct ?? false;
  }

  // Power

  GetSkillPower(): number {
    const levels = GG.Config.skillHurtEvolutionConfig?.[this.mPetId];
    return this.skillLevelArry.reduce(
      (power, level, skill) => power + (levels?.[level - 1]?.growpower?.[skill] ?? 0),
      0,
    );
  }

  /** Treasures and equipment belong to his place in the formation. */
  GetTreasurePower(): number {
    const place = GG.GeneralModel.GetBattlePos(this.mPetDbid);
    return place < 0 ? 0 : GG.HeroTreasureModel.GetTreasurePowerByBattleId(place);
  }

  GetHeroEquipPower(): number {
    const place = GG.GeneralModel.GetBattlePos(this.mPetDbid);
    return place < 0 ? 0 : GG.HeroEquipModel.GetBattlePosPower(place);
  }

  /** On his own pages: with his gems, but without what belongs to his place. */
  GetMainInfoPower(): number {
    const own = ItemConfig.CalcAttrScoreValue(this.GetGeneralAllAttrs()) + this.GetSkillPower();
    return own + GG.genGemModel.getGeneralGemPower(this.mPetDbid);
  }

  /** The same if he had other attributes in the place of some of his own. */
  GetPowerWith(other: Attributes, own: Attributes): number {
    return this.GetMainInfoPower() - ItemConfig.CalcAttrScoreValue(own) + ItemConfig.CalcAttrScoreValue(other);
  }

  /** In the formation: with what belongs to his place, but without his gems. */
  GetZhenRongPower(): number {
    const own = ItemConfig.CalcAttrScoreValue(this.GetGeneralAllAttrs()) + this.GetSkillPower();
    const crystal = ItemConfig.CalcAttrScoreValue(this.GetGeneralMagicCrystalAttrs());
    return own + this.GetTreasurePower() + this.GetHeroEquipPower() + crystal;
  }

  // Skins

  GetSkinDataById(skinId: number): Sproto['skin_data'] | undefined {
    return this.mSkinData.find((skin) => skin.skinId === skinId);
  }

  GetSkinRefineConfigByLv(skinId: number, level: number): { effectid?: number } | undefined {
    return GG.Config.PetSkinRefineConfig?.[skinId]?.[level];
  }

  /** How refined the skin is that he wears. */
  GetCurRefineConfig(): { effectid?: number } | undefined {
    const worn = this.GetSkinDataById(this.mSkinId);
    return worn && this.GetSkinRefineConfigByLv(this.mSkinId, worn.refine ?? 0);
  }
}
