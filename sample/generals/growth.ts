import type { StarMaterial } from '../../src/general/tables';
import { coins, ingots, item, lessons } from '../entries';
import { firstStar, type Kind, lastStar } from './list';

const [Life, Attack, Defence] = [1, 2, 3];
/** What stars and stages take, and what becomes of who is dismissed or starts anew. */
const [starStone, breakthrough, dismissal] = [1_001_003, 1_001_002, 1_001_086];
const [potentialPill, rebirthPill] = [1_001_005, 1_001_127];

const attributes = (life: number, attack: number, defence: number) => [
  { type: Life, value: Math.round(life) },
  { type: Attack, value: Math.round(attack) },
  { type: Defence, value: Math.round(defence) },
];

/** The rarer, the stronger: a good general is worth more than many levels. */
const worth = (quality: number): number => [0, 0.75, 0.85, 1, 1.25, 1.5, 1.8, 2.2][quality]!;

// Stars

export const highestLevel = 240;
const levelCap = (star: number): number => (star <= 5 ? 20 * (star - 1) : 80 + 10 * (star - 5));

const [any, sameCamp] = [0, 1];
type Materials = readonly [own: StarMaterial, ...others: StarMaterial[]];
const material = (type: number, id: number, count: number): StarMaterial => ({ type, id, count });

/** The generals that the next star uses up: one of the same kind first, then others. */
function materialsOf(star: number): Materials {
  if (star <= 3) return [material(any, 3, 1), material(sameCamp, 3, 1)];
  if (star === 4) return [material(any, 4, 1), material(sameCamp, 3, 2)];
  if (star === 5) return [material(any, 5, 1), material(sameCamp, 4, 1), material(any, 3, 3)];
  if (star < 10) return [material(any, 5, 1), material(sameCamp, 4, star - 5), material(any, 3, 2)];
  return [material(any, 5, 1), material(sameCamp, 5, 1), material(any, 4, 3)];
}

export function starRows(quality: number) {
  const last = lastStar(quality);
  const stars = Array.from({ length: last - firstStar(quality) + 1 }, (_, index) => firstStar(quality) + index);
  return Object.fromEntries(
    stars.map((star) => {
      const strength = worth(quality) * (1 + 0.35 * (star - 3));
      const [own, ...range] = materialsOf(star);
      const rises = star < last && { consumption: [own], range };
      const costs = star >= 5 && star < last && { starcost: [item(starStone, 10 * (star - 4))] };
      const beyond = star - 5;
      const anew = star > 5 && {
        reborncost: [item(rebirthPill, beyond)],
        reborn: [item(starStone, 5 * beyond * (beyond + 1)), item(dismissal, 100 * beyond)],
      };
      const row = {
        levelmax: levelCap(star),
        attristage: attributes(3800 * strength, 66 * strength, 130 * strength),
        // Gods cannot be dismissed.
        ...(quality < 7 && { decompose: [item(dismissal, 10 * 3 ** (Math.min(star, 7) - 3) * quality)] }),
        weapon: star < 6 ? 0 : 1 + (star % 5),
      };
      return [star, Object.assign(row, rises, costs, anew)];
    }),
  );
}

// Levels

/** Factor for the lessons that a level takes: 1 up to level 60, then more and more. */
const later = (level: number): number => Math.max(1, (level / 60) ** 1.5);

export const levelRows = (quality: number) =>
  Array.from({ length: highestLevel }, (_, index) => {
    const level = index + 1;
    return {
      attr: attributes(110 * index * worth(quality), 4 * index * worth(quality), 2 * index * worth(quality)),
      cost: [lessons(Math.round(60 * level ** 1.25 * later(level))), coins(Math.round(40 * level ** 1.2))],
    };
  });

// Stages

const stages = Array.from({ length: highestLevel / 10 }, (_, stage) => stage);
const skills = [0, 1, 2, 3, 4];

const talents = ['骁勇', '坚韧', '铁骨', '神力', '不屈', '战意', '无畏', '破军'];

function talentOf(place: number) {
  const [life, attack] = [800 + 400 * place, 30 + 15 * place];
  return {
    talentname: talents[place],
    talentdes: `生命提高${life}，攻击提高${attack}`,
    unlocktalent: attributes(life, attack, 0),
  };
}

export const stageRows = (quality: number) =>
  Object.fromEntries(
    stages.map((stage) => [
      stage,
      {
        class: stage,
        levelmax: 10 * (stage + 1),
        stageitem: [item(breakthrough, 2 + 2 * stage), coins(2000 * (stage + 1))],
        upgradepower: attributes(
          600 * stage * worth(quality),
          20 * stage * worth(quality),
          12 * stage * worth(quality),
        ),
        ...(stage % 3 === 2 && talentOf((stage - 2) / 3)),
        // Each stage raises the next skill.
        skillLv: skills.map((skill) => 1 + Math.max(0, Math.floor((stage - skill) / skills.length))),
      },
    ]),
  );

/** A skill can be used from this stage on. */
export const skillStages = skills;
export const skillLevels = 1 + Math.floor(stages.length / skills.length);

// Potential, and the crystal that all generals of a kind share

const highestPotential = 30;
const potentialLevels = Array.from({ length: highestPotential + 1 }, (_, level) => level);

export const potentialRows = (quality: number) =>
  Object.fromEntries(
    potentialLevels.map((level) => [
      level,
      {
        level,
        attr: level ? attributes(500 * worth(quality), 16 * worth(quality), 10 * worth(quality)) : [],
        ...(level < highestPotential && {
          itemid: [item(potentialPill, 1 + level), coins(20_000 * (level + 1))],
        }),
      },
    ]),
  );

export const crystalRow = (quality: number) => ({
  cost: [item(starStone, 20 * quality), ingots(100 * quality)],
  atter: attributes(400 * quality, 15 * quality, 10 * quality),
  atter1: 5 + quality,
});

/**
 * How skills break their limits: the fourth by stars, the third and fifth by the quality of the treasures on the
 * general's place. Each step adds so many percent to their damage.
 */
export const breaches = [
  { from: [6, 8, 10, 12], percent: 10 },
  { from: [4, 5], percent: 15 },
];
export const canBreach = ({ quality }: Kind): boolean => quality > 3;
