import { PassEvent } from '../../src/fb/pass/constants/PassEvent';
import { fieldOf } from '../campaign';
import { kinds } from '../generals/list';
import type { Sample } from '../types';

/** Its function, the player's level from which on it is open, and its battles, which follow this number. */
export const sishui = { function: 2132, level: 28, instance: 5900 };

const lastChapter = 30;
export const chapters = Array.from({ length: lastChapter }, (_, index) => index + 1);

/** What waits on the way, again and again. Every other time there is a medicine where the merchant stands. */
const { Boss, Buff, Medicine, Shop, Chest } = PassEvent;
const course = [Boss, Buff, Boss, Shop, Boss, Chest, Boss, Buff, Boss, Medicine, Boss, Chest];
export const eventOf = (chapter: number): PassEvent => course[(chapter - 1) % course.length]!;

/** What a player needs for a boss. */
export const demandOf = (chapter: number): number => 10 * Math.round(630 * 1.1 ** (chapter - 1));

/** The free lords hold the pass, and better ones the further one comes. */
const Free = 4;
const lords = kinds.filter(({ camp }) => camp === Free).reverse();
export const lordOf = (chapter: number) => lords[Math.floor(((chapter - 1) * lords.length) / lastChapter)]!;

export const groundOf = (chapter: number): number => fieldOf(chapter);
export const instanceOf = (chapter: number): number => sishui.instance + chapter;

export const battles: Sample<'InstanceConfig'> = Object.fromEntries(
  chapters.map((chapter) => [instanceOf(chapter), { name: `汜水关第${chapter}关` }]),
);
