/*
 * Gathers the tables that battles need: instances, chapters, inspiration, skills and the scripted
 * first fight. Stages of the campaign are generated from demandsOf and landOf, while special rows
 * are written by hand. Order matters in InstanceConfig: the written row 1 replaces the generated
 * one, and dungeonBattles, spread last, wins over any row with the same number.
 */
import { FightType } from '../../src/battle/constants/FightType';
import { demandsOf, landOf, lastStage } from '../campaign';
import { dungeonBattles } from '../dungeons';
import { specialTypes } from '../dungeons/ladders';
import { coins, item } from '../entries';
import { soulShape } from '../moves';
import type { Sample } from '../types';

/**
 * Stages count from 1, so that a stage number serves directly as its instance id.
 */
const stages = Array.from({ length: lastStage }, (_, index) => index + 1);
/** The number after the last stage, which has no battle. */
const beyond = lastStage + 1;
/** Whoever is so much stronger than a battle asks for need not watch it. */
const superior = 1.8;
/**
 * Rounded to a whole number: a stage that demands a power of 1000 gets 1800.
 */
const skipPower = (stage: number) => Math.round(superior * demandsOf(stage).power);

/** Battles by instance: those of the campaign have the number of their stage. */
export const InstanceConfig: Sample<'InstanceConfig'> = {
  ...Object.fromEntries(stages.map((stage) => [stage, { name: `第${stage}关`, jbutton: skipPower(stage) }])),
  1: { name: '黄巾之乱', desc: '苍天已死，黄天当立。', jbutton: skipPower(1) },
  1101: { name: '虎牢关', desc: '三英战吕布。', jbutton: 0 },
  ...dungeonBattles,
};

/**
 * The last four rows of specAttr hold the same specialTypes array, not copies, so a change to it
 * in place would show in all four.
 */
export const InstanceBaseConfig: Sample<'InstanceBaseConfig'> = {
  initialHp: 20000,
  magnification: 1.5,
  datashow1: [FightType.FBoss, FightType.CrossTeamFb],
  datashow2: [FightType.Arena, FightType.ArenaKing],
  guanqiaNum: 1,
  exitDrama: { 3: 11 },
  specAttr: [
    { fbtype: FightType.CrossTeamFb, specattr: [2, 3] },
    ...[FightType.TreasureMap, FightType.HeavenFb, FightType.BookTower, FightType.ZhuanZhiTower].map((fbtype) => ({
      fbtype,
      specattr: specialTypes,
    })),
  ],
};

/**
 * Has one row more than there are battles, for the number beyond. demandsOf and landOf must
 * therefore have an answer for lastStage + 1 as well.
 */
export const ChaptersConfig: Sample<'ChaptersConfig'> = Object.fromEntries(
  [...stages, beyond].map((stage) => {
    // The demands are renamed to the column names of this table; the same power, times 1.8,
    // becomes jbutton in InstanceConfig.
    const { level: challengelevel, power: zhanli } = demandsOf(stage);
    return [stage, { challengelevel, desc: landOf(stage), goldEff: 6000 + 400 * stage, zhanli }];
  }),
);

/**
 * Five levels, with a price that grows by its base amount: a price of 10 asks for 10, 20, 30, 40
 * and 50, while hurt goes from 500 to 3000.
 */
const inspiring = (currency: number, price: number) =>
  [500, 1000, 1500, 2000, 3000].map((hurt, level) => ({ spend: [{ id: currency, count: price * (level + 1) }], hurt }));

export const InspireConfig: Sample<'InspireConfig'> = { OpenId: 0 };
/**
 * Two lists for one type of fight, told apart by position: the first is paid with currency 3, from
 * 10 to 50, the second with currency 2, from 20 to 100.
 */
export const InspireConsume: Sample<'InspireConsume'> = {
  [FightType.CrossTeamFb]: [inspiring(3, 10), inspiring(2, 20)],
};

/** Hits in a row that a skill follows. */
export const DamageAdjustConfig: Sample<'DamageAdjustConfig'> = { evenchopskill: { 20: 51 } };
/** Buffs that are announced when the player causes them. */
export const SpecialBuffConfig: Sample<'SpecialBuffConfig'> = {
  4: { type: 2, showImg: '雷殛' },
  [soulShape]: { type: 1 },
};

/**
 * Keys count from 1, and each id is a list, even with a single skill in it.
 */
export const SkillsOpenConfig: Sample<'SkillsOpenConfig'> = {
  1: { id: [11], level: 1 },
  2: { id: [12], level: 5 },
  3: { id: [13], level: 10 },
};

export const ShieldConfig: Sample<'ShieldConfig'> = { frequency: 3 };
export const PreviewConfig: Sample<'PreviewConfig'> = {
  1: {
    view: [coins(8000), item(200002, 10)],
  },
};

/** The first battle of a new player. */
export const GuideFightConfig: Sample<'GuideFightConfig'> = {
  sid: 2001,
  time: 120,
  birthpos: [7, 12],
  generals: [
    { id: 1101, hp: 9000, lv: 60, gp: 3, gl: 50, hurt: 380 },
    { id: 1102, hp: 9000, lv: 60, gp: 2, gl: 50, hurt: 380 },
    { id: 1103, hp: 7000, lv: 60, gp: 1, gl: 50, hurt: 420 },
  ],
  player: { hp: 12000, ride: 1001, hurt: 460 },
  monsters: {
    num1: [1001, 1001, 1002].map((id) => ({ id, hurt: 40 })),
    num2: [1002, 1002, 1003].map((id) => ({ id, hurt: 60 })),
    num3: [{ id: 1004, hurt: 120 }],
  },
  reward: [coins(5000), item(200012, 1)],
};
