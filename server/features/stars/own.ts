import { starSouls } from '../../../sample/starSouls';
import * as tables from '../../../sample/tables/stars';
import { type Attribute, AttributeData } from '../../../src/core/attr/AttributeData';
import { attributesOfStar } from '../../../src/general_growth/star/starRules';
import type { StarSoul } from '../../../src/general_growth/star/starSouls';
import { readAttributes } from '../../../src/shared/growth/attributeSums';
import { slice } from '../../game/Player';
import type { Actor } from '../../game/World';
import type { Held } from '../../goods/bag';
import { scoreOf } from '../score';

export const slots = tables.NewStarBaseConfig.NeedStars.length;
const places = 10;

/** What belongs to a place of the formation. */
interface Place {
  stars: (Held | null)[];
  soul?: StarSoul;
}

export const ownStars = slice('stars', () => ({
  /** Of the next gaze. */
  tier: 1,
  /** First those of the battle line, then those of the assistants. */
  places: Array.from({ length: places }, (): Place => ({ stars: Array.from({ length: slots }, () => null) })),
}));

export const growthOf = ({ id, level = 0, otherdatas }: Held) => ({ id, lv: level, starLv: otherdatas?.starlv ?? 0 });

/** Everything that has power on a place, by its number from 0. */
function plainAttributes(actor: Actor, place: number): Attribute[] {
  const { stars = [], soul } = ownStars({ actor }).places[place] ?? {};
  const ofStars = stars.flatMap((star) => (star ? attributesOfStar(tables, growthOf(star), soul) : []));
  if (!soul) return ofStars;
  const gain = 1 + (tables.NewStarLvGrowConfig[soul.growlv]?.attr ?? 0) / 10_000;
  const ofTalents = AttributeData.AttrXCoefficient(soul.talentattr, gain);
  return [...ofStars, ...ofTalents, ...readAttributes(soul.addattr)];
}

/** What a general gains on a place: also by what the soul can do, as with treasures. */
export function attributesOfPlace(actor: Actor, place: number): Attribute[] {
  const soul = ownStars({ actor }).places[place]?.soul;
  const kind = starSouls.find(({ id }) => id === soul?.skill.id);
  const gifts = kind ? [kind.talent, ...(soul?.starlv ? [kind.skill] : [])] : [];
  return [...plainAttributes(actor, place), ...gifts];
}

/** Of all places together. */
export const powerOfStars = (actor: Actor): number =>
  ownStars({ actor }).places.reduce((power, _, place) => power + scoreOf(plainAttributes(actor, place)), 0);
