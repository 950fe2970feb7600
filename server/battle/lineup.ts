import { MonstersConfig, playerBiographyConfig } from '../../sample/tables/fighters';
import { petBiographyConfig } from '../../sample/tables/generals';
import { SkillsConfig } from '../../sample/tables/skills';
import { AttributeType, ThingCamp } from '../../src/battle/constants/things';
import type { Attribute } from '../../src/core/attr/AttributeData';
import type { Sproto } from '../../src/net/schema';
import { levelOf } from '../features/character';
import { professionSkillsOf } from '../features/classChange/own';
import { army, lineOf } from '../features/generals/army';
import { slotsOf } from '../features/generals/ownPairs';
import { baguaSkillsOf } from '../features/growths/baguaCards';
import { bookSkillsOf } from '../features/growths/ownBooks';
import { soulSkillOf } from '../features/soulGrowth';
import { basicsOf, forcesOf, type Sums } from '../features/strength';
import { vigourOf } from '../features/vigour';
import { lookOf } from '../features/wardrobe';
import type { Place } from '../game/places';
import type { Actor } from '../game/World';
import type { Battle } from './Battle';
import { levelWith } from './rivals';
import { agility, aim, composure, cover, type Entity, ferocity, fury, sharpness, toughness, zeal } from './rules';
import { strokesOfGeneral, strokesOfRole } from './strokes';

/** Numbers of `type` in the records of entities. */
const [isPlayer, isGeneral, isMonster, isBoss] = [0, 1, 2, 3];
const bossKind = 3;
/** The skill that follows a combo. */
const chop = 51;
/**
 * Milliseconds until skills can first be used in a battle. They differ, so that the great ones do not all come at the
 * beginning.
 */
const cardUse = 9000;
const soulUse = 6000;
const jointUse = (slot: number): number => 4000 + 10_000 * slot;

const skillsOf = (...lists: (readonly number[] | undefined)[]) => lists.flat().flatMap((id) => (id ? [{ id }] : []));

/** Its cooldown comes as the time of its last use. */
function soulSkill(id: number, now: number) {
  const cdtime = SkillsConfig[id]?.cd ?? 0;
  return id ? [{ id, cdtime, cd: now + soulUse - cdtime }] : [];
}

/** What a player brings to a battle that begins now. Other cooldowns come as the time of their end. */
function playerSkills(actor: Actor, now: number): NonNullable<Entity['skills']> {
  const joint = slotsOf({ actor }).flatMap(({ id }) => id || []);
  const cooling = (id: number, wait: number) => ({ id, cdtime: SkillsConfig[id]?.cd ?? 0, cd: now + wait });
  return [
    ...joint.map((id, slot) => cooling(id, jointUse(slot))),
    ...baguaSkillsOf(actor).map((id) => cooling(id, cardUse)),
    ...soulSkill(soulSkillOf(actor), now),
    { id: chop, cdtime: SkillsConfig[chop]?.cd ?? 0 },
    ...bookSkillsOf(actor),
  ];
}

/** Life as it is and at its most, attack and defence. */
const attributes = (life: number, attack: number, defence: number, percent = 100): number[] => [
  Math.floor((life * percent) / 100),
  life,
  attack,
  defence,
];

/** Adds attributes to a fighter. His list holds a number for each type, up to the last one used. */
export function endow({ attrs = [] }: Entity, special: readonly Attribute[]): void {
  for (const { type, value } of special) {
    while (attrs.length <= type) attrs.push(0);
    attrs[type]! += value;
  }
}

/** Turns points into a chance in ten-thousandths: half at most, and the first points bring more than later ones. */
const chanceOf = (points: number): number => Math.round((5000 * points) / (points + 1000));

/** Whatever adds damage to hits by itself: ice, fire and thunder beside the sharpness. */
const additions = [sharpness, 18, 19, 20];

/** All that makes a fighter strong, as battles need it: points become a chance. */
function fitFor(sums: Sums, percent?: number): number[] {
  const [life, attack, defence] = basicsOf(sums) as [number, number, number];
  const attrs = [...attributes(life, attack, defence, percent), ...Array(sums.length - 4).fill(0)];
  for (const type of [zeal, cover, ferocity, toughness]) attrs[type] = Math.round(sums[type]!);
  for (const type of [fury, composure, aim, agility]) attrs[type] = chanceOf(sums[type]!);
  attrs[sharpness] = Math.round(additions.reduce((sum, type) => sum + sums[type]!, 0));
  return attrs;
}

/** The player and his generals, as they take the field. */
export function team(actor: Actor, camp: ThingCamp, at: readonly Place[], now: number): Entity[] {
  const level = levelOf(actor);
  const { id: playerid } = actor;
  const row = playerBiographyConfig[actor.sex];
  const shows = { ...lookOf(actor), level, id: playerid };
  const place = (index: number) => at[index % at.length]!;
  const { role, generals } = forcesOf(actor);
  const player: Entity = {
    playerid,
    type: isPlayer,
    camp,
    shows,
    ...place(0),
    attrs: fitFor(role),
    strokes: strokesOfRole(actor),
    skills: [...skillsOf(row?.attack, row?.skill, professionSkillsOf(actor)), ...playerSkills(actor, now)],
  };
  const { life, isAlone } = army({ actor });
  const others = generals.map(({ general, sums }, index): Entity => {
    const kind = petBiographyConfig[general.petid];
    return {
      playerid,
      type: isGeneral,
      camp,
      cfgid: general.petid,
      stat: index + 1,
      ...place(index + 1),
      attrs: fitFor(sums, life?.[general.dbid]),
      strokes: strokesOfGeneral(actor, general),
      shows: { level: general.level },
      skills: skillsOf(kind?.attack, kind?.skill.slice(0, 1 + general.steps)),
    };
  });
  const all = isAlone ? others : [player, ...others];
  for (const entity of all) strengthen(entity, vigourOf(actor));
  return all;
}

/** Life, attack and defence in percent of what they are. */
export function strengthen({ attrs }: Entity, percent = 100): void {
  if (attrs && percent !== 100)
    attrs.splice(0, 4, ...attrs.slice(0, 4).map((value) => Math.round((value * percent) / 100)));
}

/** What is left of the life of all of them, in percent. */
export function lifeLeft(entities: readonly Entity[]): number {
  const sum = (type: AttributeType) => entities.reduce((total, { attrs }) => total + (attrs?.[type] ?? 0), 0);
  return (100 * sum(AttributeType.atHP)) / (sum(AttributeType.atMaxHP) || 1);
}

/** What a new player is worth, and how the strength of fighters follows from such a number. */
const firstPower = 5000;
const lifeOf = (power: number): number => (power / firstPower) ** 1.7;
const attackOf = (power: number): number => (power / firstPower) ** 2.2;

/** So much power is worth a point of monsters' skill: they dodge and strike hard, unless their opponents are better. */
const pointOfSkill = 400;

/** The life of a leader among such monsters. */
export const leaderLife = (power: number): number => Math.round(10_000 * lifeOf(power));

export interface Troop {
  /** Rows of the monsters' table. */
  monsters: readonly number[];
  power: number;
  /** Of who leads them, where it does not follow from the power. */
  level?: number;
}

/** Monsters that a player with this power beats without much trouble. Against several players they last longer. */
export function monsters(
  { monsters: ids, power, level = levelWith(power) }: Troop,
  at: readonly Place[],
  players = 1,
): Entity[] {
  const skill = chanceOf(power / pointOfSkill);
  return ids.map((monid, index) => {
    const row = MonstersConfig[monid];
    const leads = row?.type === bossKind;
    const life = Math.round((leads ? 10_000 : 2000) * lifeOf(power) * players);
    const armor = Math.round(life / 8);
    const monster: Entity = {
      playerid: 0,
      type: leads ? isBoss : isMonster,
      camp: ThingCamp.Red,
      monid,
      ...at[index % at.length],
      attrs: attributes(life, Math.round((leads ? 45 : 35) * attackOf(power)), 30),
      ...(leads && { superarmor: armor, maxarmor: armor, shows: { level } }),
      skills: skillsOf(row?.skill),
    };
    endow(monster, [
      { type: fury, value: skill },
      { type: agility, value: skill },
    ]);
    return monster;
  });
}

/** What clients must know of these bosses. The same ones appear in many places, at different levels. */
export const bossesAmong = (entities: readonly Entity[]): Sproto['monster_data'][] =>
  entities.flatMap(({ type, monid = 0, shows }) => {
    const { hinder: _, skill = [], ...row } = MonstersConfig[monid] ?? {};
    return type === isBoss ? [{ ...row, skill: [...skill], level: shows?.level }] : [];
  });

/** How one side came out of a battle. */
export function resultOf(battle: Battle, actor: Actor): Sproto['result_info'] {
  const side = battle.lineupOf(actor.id);
  const stars = new Map(lineOf(actor).map(({ petid, star }) => [petid, star]));
  const life = ({ attrs }: Entity) => ({ hp: attrs?.[AttributeType.atHP], maxHp: attrs?.[AttributeType.atMaxHP] });
  const player = side.find(({ type }) => type === isPlayer);
  const hero = side.flatMap((entity) => {
    const { cfgid: id, shows } = entity;
    return id ? [{ id, star: stars.get(id), level: shows?.level, rank: 0, ...life(entity) }] : [];
  });
  return { hero, role: player && { sex: player.shows?.sex, level: player.shows?.level, ...life(player) } };
}
