/*
 * Gives each place of stars a soul that can be activated, grown, resonated, raised, reborn, or
 * have its talent or kinds drawn anew. An action finds the soul by its place, checks what the
 * player brings, takes the price, and only then changes the soul where it is kept. That order
 * matters, since a refusal must leave the soul as it was. The kinds for the next star are drawn
 * ahead into startypes, so raiseSoul checks against what the player was last told.
 */
import { generalStars, starSouls } from '../../../sample/items/stars';
import * as tables from '../../../sample/tables/stars';
import type { Attribute } from '../../../src/core/attr/AttributeData';
import type { RewardEntry } from '../../../src/core/helpers/Util';
import type { StarSoul } from '../../../src/general_growth/star/starSouls';
import { ITEM_QUALITY } from '../../../src/items/constants/itemKinds';
import { sum } from '../../../src/shared/growth/attributeSums';
import type { Player } from '../../game/Player';
import { anyOf, someOf } from '../../goods/luck';
import { give, item, pay } from '../../goods/trade';
import { refuseLocked } from '../functions';
import { tellStrength } from '../strength';
import { rowOf, starsInBag, useUp } from './growth';
import { ownStars } from './own';

/** Of the stars that a soul asks for. */
const asked = ITEM_QUALITY.VIOLET_QUALITY;

const talents: readonly Attribute[] = [
  { type: 1, value: 3000 },
  { type: 2, value: 200 },
  { type: 3, value: 160 },
  { type: 8, value: 300 },
  { type: 9, value: 300 },
];

/**
 * The row at the present star holds the need of the next one. No row means 0, which the callers
 * read as the top.
 */
const neededAt = (starlv: number) => tables.NewStarNumGrowConfig[starlv]?.numneed ?? 0;
/**
 * Two kinds at stars 0 and 1, three at 2 and 3, and so on. At the top it is 0, so drawKinds leaves
 * startypes empty there.
 */
const kindsAt = (starlv: number) => (neededAt(starlv) ? 2 + Math.floor(starlv / 2) : 0);
const violet = generalStars.filter(({ quality }) => quality === asked).map(({ id }) => id);
/** The kinds that a soul's next star uses up. */
const drawKinds = (starlv: number): number[] => someOf(violet, kindsAt(starlv)).sort();

const drawTalent = (level: number) => ({
  skill: { id: anyOf(Object.keys(tables.NewStarSoulConfig).map(Number)), level },
  talentattr: sum(someOf(talents, 2)),
});

export const newSoul = (index: number): StarSoul => ({
  index,
  ...drawTalent(0),
  addattr: [],
  growlv: 0,
  resonlv: 0,
  starlv: 0,
  startypes: drawKinds(0),
});

function tell(player: Player, soul: StarSoul): void {
  player.push('sc_goldchiestar_info', { starlist: [soul] });
  tellStrength(player);
}

/**
 * A missing cost means that the table has no further step. The code after a refusal counts on
 * refuse not returning.
 */
function payStep(player: Player, cost: RewardEntry | undefined): void {
  if (!cost) player.refuse('已达到最高等级');
  pay(player, [cost]);
}

/**
 * Places count from 1 in requests. A missing index becomes 0, looks up place -1, finds nothing and
 * is refused like an empty place.
 */
const soulOf = (player: Player, index = 0): StarSoul =>
  ownStars(player).places[index - 1]?.soul ?? player.refuse('星魂未解锁');

export function activateSoul(player: Player, index = 0): void {
  refuseLocked(player, starSouls);
  const place = ownStars(player).places[index - 1];
  if (!place || place.soul) player.refuse('无法解锁星魂');
  pay(player, [tables.NewStarBaseConfig.reset]);
  place.soul = newSoul(index);
  tell(player, place.soul);
}

/** The level of the skill stays. */
export function resetTalent(player: Player, index?: number) {
  // Only the skill's id and the talents are drawn anew. The level is handed back to drawTalent, as
  // it belongs to the stars already raised.
  const soul = soulOf(player, index);
  pay(player, [tables.NewStarBaseConfig.reset]);
  Object.assign(soul, drawTalent(soul.skill.level));
  tellStrength(player);
  return { ret: true, skill: soul.skill, talentattr: soul.talentattr };
}

export function growSoul(player: Player, index?: number) {
  const soul = soulOf(player, index);
  payStep(player, tables.NewStarLvGrowConfig[soul.growlv]?.cost);
  soul.growlv++;
  tellStrength(player);
  return { ret: true, growlv: soul.growlv };
}

/** Uses up red stars of any kind. */
export function resonate(player: Player, index?: number, handles?: readonly number[]) {
  const soul = soulOf(player, index);
  // This cost is a number of stars, not a price as in growSoul.
  const needed = tables.NewStarResonanceGrowConfig[soul.resonlv]?.cost;
  if (!needed) player.refuse('已达到最高等级');
  const stars = starsInBag(player, handles);
  const areRed = stars.every((star) => rowOf(star)?.type === ITEM_QUALITY.RED_QUALITY);
  // The exact count is needed too: every() is true for an empty list, so without it no stars at
  // all would pass as red.
  if (stars.length !== needed || !areRed) player.refuse('将星数量不足');
  useUp(player, stars);
  soul.resonlv++;
  tellStrength(player);
  return { ret: true, resonlv: soul.resonlv };
}

/** Uses up as many stars of each kind as it asks for. They add what they are worth to the soul. */
export function raiseSoul(player: Player, index?: number, handles?: readonly number[]) {
  const soul = soulOf(player, index);
  const needed = neededAt(soul.starlv);
  if (!needed) player.refuse('已达到最高星级');
  const stars = starsInBag(player, handles);
  const isEnough = soul.startypes.every((kind) => stars.filter(({ id }) => id === kind).length === needed);
  // The total keeps out stars of other kinds. With 3 needed of each of 2 kinds, exactly 6 must
  // come, or a seventh would be used up as well.
  if (!isEnough || stars.length !== needed * soul.startypes.length) player.refuse('升星所需将星不足！');
  useUp(player, stars);
  soul.addattr = sum(soul.addattr, ...stars.map((star) => rowOf(star)?.attars));
  soul.starlv++;
  // Rises together with starlv from 0, and both return to 0 at a rebirth.
  soul.skill.level++;
  // Has to follow starlv++, because the number of kinds depends on the new star.
  soul.startypes = drawKinds(soul.starlv);
  // The answer says nothing of the skill.
  tell(player, soul);
  return { ret: true, starlv: soul.starlv, addattr: soul.addattr, startype: soul.startypes };
}

/** Some of the stars come back, though not the same ones. */
export function rebirthSoul(player: Player, index?: number) {
  const soul = soulOf(player, index);
  if (!soul.starlv) player.refuse('星魂尚未升星');
  pay(player, [tables.NewStarBaseConfig.starsoulreborn]);
  let used = 0;
  // Counts what all stars so far took, so it must run before starlv is reset. With 1 needed of
  // each kind, a soul of 3 stars used 2 + 2 + 3 = 7, and 1 to 7 violet stars come back.
  for (let star = 0; star < soul.starlv; star++) used += neededAt(star) * kindsAt(star);
  const returned = Array.from({ length: 1 + Math.floor(Math.random() * used) }, () => item(anyOf(violet)));
  give(player, returned);
  const skill = { id: soul.skill.id, level: 0 };
  // growlv, resonlv and the talents are not named here and so outlive the rebirth.
  Object.assign(soul, { starlv: 0, skill, addattr: [], startypes: drawKinds(0) });
  tellStrength(player);
  return { ret: true, startype: soul.startypes };
}

export function changeKinds(player: Player, index?: number) {
  const soul = soulOf(player, index);
  // An empty list means that there is no next star, so nothing is charged for a draw without use.
  if (!soul.startypes.length) player.refuse('已达到最高星级');
  pay(player, [tables.NewStarBaseConfig.starsoulreset]);
  soul.startypes = drawKinds(soul.starlv);
  return { startype: soul.startypes };
}
