import { bossOf, fieldOf, soldiersOf } from '../campaign';
import type { Sample } from '../types';

/** The campaign of teams: its function, the player's level from which on it is open, and its battles, after this number. */
export const campaign = { function: 2126, level: 44, instance: 5800 };

/** Their leaders were famous once; each chapter is the hunt for one of them and his followers. */
export const chapters = ['魔将吕布', '魔将董卓', '魔将张角', '魔将孟获', '魔将司马懿'];
export const stagesOfChapter = 6;
export const stages = Array.from({ length: chapters.length * stagesOfChapter }, (_, index) => index + 1);

export const chapterOf = (stage: number): number => Math.ceil(stage / stagesOfChapter);
/** The stage's number within its chapter, from 1. */
export const sectionOf = (stage: number): number => ((stage - 1) % stagesOfChapter) + 1;

/** The power with which one player alone can just do it. */
export const demandOf = (stage: number): number => Math.round(12_000 * 1.12 ** (stage - 1));

const landOf = (stage: number): number => ((11 * stage) % 60) + 1;
export const groundOf = (stage: number): number => fieldOf(landOf(stage));
export const leaderOf = (stage: number): number => bossOf(landOf(stage));
export const foesOf = (stage: number): number[] => [leaderOf(stage), ...soldiersOf(landOf(stage))];

export const battles: Sample<'InstanceConfig'> = Object.fromEntries(
  stages.map((stage) => [campaign.instance + stage, { name: `${chapters[chapterOf(stage) - 1]}·${sectionOf(stage)}` }]),
);
