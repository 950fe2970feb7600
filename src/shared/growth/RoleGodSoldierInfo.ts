/*
 * Binds the shared growth code to the weapon tables in GG.Config. One GrowthSkins keeps the
 * activated skins and their stars, one GrowthLevels the stage, and nothing is stored beside them.
 * Most methods pass straight on to the skins; the gains for the generals and the total power
 * combine both parts through growthSums.
 */
import type { Attribute } from '../../core/attr/AttributeData';
import { GG } from '../../core/registry/GG';
import { ItemType } from '../../items/constants/itemKinds';
import { GrowthLevels } from './GrowthLevels';
import { GrowthSkins } from './GrowthSkins';
import { timesWholeChance } from './growthRules';
import { gainsFromGrowth, powerOfGrowth } from './growthSums';

/** Titles of this kind raise the power. */
const titleKind = 49;

/** What the player has reached with the god soldier. */
export class RoleGodSoldierInfo {
  readonly skins = new GrowthSkins(() => ({
    rows: GG.Config.WeaponGodSkinConfig,
    stars: GG.Config.WeaponGodSkinLevelConfig,
  }));
  readonly levels = new GrowthLevels(() => ({
    stages: GG.Config.WeaponGodProgressConfig,
    skills: GG.Config.WeaponGodSkillConfig,
    base: GG.Config.WeaponGodBaseConfig,
    pieces: ItemType.ROLEGS,
    chanceOf: timesWholeChance,
    learnsSkills: true,
    roundsSteps: true,
  }));

  CheckSkinIsAct(skin: number): boolean {
    return this.skins.isOwned(skin);
  }

  GetSkinStarLv(skin: number): number {
    return this.skins.starOf(skin);
  }

  CheckSkinStarIsMax(skin: number): boolean {
    return this.skins.isAtTop(skin);
  }

  GetSkinAttr(skin: number, star?: number): Attribute[] {
    // Without a star the present one is used; a star of 0 is passed on as 0.
    return this.skins.attributesOf(skin, star);
  }

  /** What a skin adds, as rich text. */
  GetRideSkinAddiText(skin: number, factor?: number): string {
    return this.skins.bonusText(skin, factor);
  }

  GetSingleSkinPower(skin: number): number {
    return this.skins.powerOf(skin);
  }

  GetAllSkinPower(): number {
    // Sums all activated skins, stages too, while GetSkinActCount counts only the listed ones.
    return this.skins.totalPower();
  }

  GetSkinActCount(): number {
    return this.skins.ownedCount;
  }

  /** What the stage and the skins give to the generals. */
  GetAdditionAttr(): Attribute[] {
    return gainsFromGrowth(this.levels, this.skins);
  }

  GetPower(): number {
    // Title bonuses are ten-thousandths per attribute and apply before scoring: 200 with a bonus
    // of 500 becomes 210.
    return powerOfGrowth(this.levels, this.skins, titleKind);
  }
}
