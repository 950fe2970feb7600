import { type Attribute, AttributeData } from '../../core/attr/AttributeData';
import type { RewardEntry } from '../../core/helpers/Util';
import type { Sproto } from '../../net/schema';
import { readAttributes, sum, times } from '../../shared/growth/attributeSums';
import type { GemTables } from './tables';

type List = readonly Attribute[];

/** What a gem's five ways to grow have made of it, as client and server tell each other. */
export type GemGrowth = Sproto['equip_attr'];

/** The rows of a gem as it is now. */
export function rowsOfGem(tables: Partial<GemTables>, id: number, growth: GemGrowth) {
  const { strengthen = 0, refine = 0, devourlv = 0, shengjie = 0, star = 0 } = growth;
  const gem = tables.baoshiListConfig?.[id];
  const quality = gem?.quality ?? 0;
  const stars = tables.baoshiStarProConfig?.[id];
  return {
    gem,
    level: tables.baoshiLevelUpConfig?.[quality]?.[strengthen],
    layer: tables.baoshiProConfig?.[id]?.[refine],
    carving: tables.baoshiDiaoZhuoConfig?.[quality]?.[devourlv],
    texture: tables.baoshiShenWenConfig?.[id]?.[shengjie],
    star: stars?.[star],
    nextStar: stars?.[star + 1],
  };
}

/** Progress within the layer. */
export function layerProgress({ exp = 0, proexp = 0 }: { exp?: number; proexp?: number } = {}, advances = 0): number {
  return Math.min(advances * exp, proexp);
}

/** Everything that a gem gives, by where it comes from. */
export function strengthOfGem(tables: Partial<GemTables>, id: number, growth: GemGrowth) {
  const { gem, level, layer, carving, texture, star } = rowsOfGem(tables, id, growth);
  const advances = growth.refinexp ?? 0;
  const own = sum(gem?.atter1, layer?.attrpower3);
  const ofSteps = times(layer?.attrpower, layer?.exp ? Math.floor(layerProgress(layer, advances) / layer.exp) : 0);
  const ofLayer = sum(times(layer?.attrpower1, advances), layer?.attrpower2);
  const carved = sum(carving?.showattr, readAttributes(growth.attrs));
  const ownRise = Math.floor((texture?.attrpower ?? []).reduce((rise, { value }) => rise + value, 0) / 100);
  return {
    own,
    ofSteps,
    ofLayer,
    carved,
    base: sum(level?.atter, ofSteps, ofLayer, texture?.atter, carved),
    ofStars: star?.attr ?? [],
    /** Carving raises what the level gives, the texture what is the gem's own; both in percent. */
    levelRise: carving?.attrpower ?? 0,
    ownRise,
    levelBonus: AttributeData.AttrMulti(level?.atter, (carving?.attrpower ?? 0) / 100),
    ownBonus: AttributeData.AttrMulti(own, ownRise / 100),
  };
}

/** The lists whose scores, each rounded down, make up the gem's power. */
export const partsOfPower = (strength: ReturnType<typeof strengthOfGem>): List[] => [
  strength.own,
  strength.base,
  strength.ofStars,
  strength.levelBonus,
  strength.ownBonus,
];

/** Everything that was put into a gem. */
export function spentOnGem(tables: Partial<GemTables>, id: number, growth: GemGrowth): RewardEntry[] {
  const { level, layer, carving, texture, star } = rowsOfGem(tables, id, growth);
  return [level, layer, carving, texture, star].flatMap((row) => row?.decompose ?? []);
}
