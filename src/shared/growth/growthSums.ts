import { ItemConfig } from '../../config/ItemConfig';
import type { Attribute } from '../../core/attr/AttributeData';
import { GG } from '../../core/registry/GG';
import type { GrowthLevels } from './GrowthLevels';
import type { GrowthSkins } from './GrowthSkins';
import { forGenerals, sumOf, withTitles } from './growthRules';

/** What a growth system adds to the player's power. Titles of its kind make it stronger. */
export function powerOfGrowth(levels: GrowthLevels, skins: GrowthSkins, titleKind?: number): number {
  const sum = sumOf(...levels.attributeGroups(skins.attributes()).map(({ attr }) => attr));
  const bonus = titleKind ? GG.UserTitle.HasValue(titleKind) : undefined;
  return ItemConfig.CalcAttrScoreValue(withTitles(sum, bonus));
}

/** What it gives to the generals. */
export const gainsFromGrowth = (levels: GrowthLevels, skins: GrowthSkins): Attribute[] =>
  sumOf(forGenerals(levels.rowOf(levels.stage)?.addition), skins.additions());
