import type { Attribute } from '../src/core/attr/AttributeData';
import type { GrowthSkillRow, StageRow } from '../src/role_growth/tables';
import { describeGifts, forGenerals, type Gift, givenTo } from './gifts';

/**
 * What grows with the player in stages. Each system has a material for its steps, one for its skills, an elixir and
 * three pills, and its tables are made by `stagesOf`, `skillsOf` and `baseOf`. `window` is the go-to id of its page.
 */
export const growths = {
  ride: { name: '坐骑', step: 200003, skill: 218001, elixir: 218011, pill: 218101, pillType: 1, window: 210006 },
  guard: { name: '守护', step: 2144, skill: 218002, elixir: 2145, pill: 218111, pillType: 2, window: 210003 },
  halo: { name: '光环', step: 200006, skill: 218003, elixir: 218013, pill: 218121, pillType: 3, window: 210002 },
  weapon: { name: '神兵', step: 200004, skill: 218004, elixir: 218014, pill: 218131, pillType: 4, window: 210005 },
  formation: { name: '法宝', step: 200005, skill: 218005, elixir: 218015, pill: 218141, pillType: 5, window: 0 },
} as const;

export type Growth = (typeof growths)[keyof typeof growths];

/** The stages for which the pills of each system are made. */
export const pillStages = [2, 4, 6];
export const pillsOf = ({ pill }: Growth): number[] => pillStages.map((_, index) => pill + index);

/** What skills and elixirs stand for: each kind of strength has its number. */
const [Life, Attack, Defence] = [1, 2, 3];

export const strength = (life: number, attack: number, defence: number): Attribute[] => [
  { type: Life, value: life },
  { type: Attack, value: attack },
  { type: Defence, value: defence },
];

/** The first stage is soon over. */
const stepsOfStage = (stage: number): number => (stage === 1 ? 4 : 10);
/** Material for a step: the first stages take days, the last ones weeks. */
const costOf = (stage: number): number => Math.round(stage * Math.max(1, (stage / 4) ** 5));
/** Each step of a stage gives the same. */
const stepOf = (stage: number): Attribute[] => strength(20 * stage, 2 * stage, stage);

/** More than the stage before gave in the end. */
function beginningOf(stage: number): Attribute[] {
  const before = Array.from({ length: stage - 1 }, (_, index) => stepsOfStage(index + 1) * (index + 1));
  const steps = before.reduce((sum, count) => sum + count, 5 * stage);
  return strength(20 * steps, 2 * steps, steps);
}

/** Tables call the same things by different names. */
interface Names {
  beginning: 'attrpower2' | 'attrpowers' | 'attrpowere';
  step: 'attrpower1' | 'attrpower';
  look: 'skinid' | 'pid';
}

/** The soul begins with the second stage, and grows with each second one. */
function soulOf(gift: Gift, stage: number) {
  const level = Math.floor(stage / 2);
  return {
    additionDesc: level ? `上阵武将${describeGifts([gift], level)}` : '',
    addition: level ? givenTo(forGenerals, [gift], level) : [],
  };
}

/** One stage for each look. */
export function stagesOf(
  { step }: Growth,
  names: Names,
  looks: readonly number[],
  soul: Gift,
): Record<number, StageRow> {
  const rows = looks.map((look, index) => {
    const stage = index + 1;
    const row: StageRow = {
      level: stage,
      upnum: stepsOfStage(stage),
      exp: 10,
      [names.beginning]: beginningOf(stage),
      [names.step]: stepOf(stage),
      [names.look]: look,
      ...soulOf(soul, stage),
    };
    return [stage, stage < looks.length ? { ...row, cost: [{ type: 1, id: step, count: costOf(stage) }] } : row];
  });
  return Object.fromEntries(rows);
}

export const skillLevels = 10;

export type Skill = readonly [id: number, name: string, icon: string];

/** Four skills by their ids; each makes the player stronger in one way. */
export function skillsOf({ skill }: Growth, skills: readonly Skill[]): Record<number, GrowthSkillRow[]> {
  const levelsOf = (skillname: string, skillitem: string, slot: number) =>
    Array.from({ length: skillLevels }, (_, index) => {
      const level = index + 1;
      const type = [Attack, Life, Defence, Attack][slot]!;
      const value = (type === Life ? 200 : 20) * (slot + 1) * level;
      const row = { skillname, skillitem, attrpower: [{ type, value }] };
      return level < skillLevels ? { ...row, cost: [{ type: 1, id: skill, count: level }] } : row;
    });
  return Object.fromEntries(skills.map(([id, name, icon], slot) => [id, levelsOf(name, icon, slot)]));
}

/** The stages that open the skills, and what elixirs give. */
export const baseOf = ({ elixir }: Growth) => ({
  openskilllv: [1, 2, 4, 6],
  attreitemid: elixir,
  attredata: strength(100, 10, 5),
  useupperlimit: 50,
});

/** Rows from 0 on; the last one has no cost. */
export const levelRows = <Row, Cost>(highest: number, row: (level: number) => Row, costOf: (level: number) => Cost) =>
  Object.fromEntries(
    Array.from({ length: highest + 1 }, (_, level) => [
      level,
      level < highest ? { ...row(level), cost: [costOf(level)] } : row(level),
    ]),
  );
