import type { SignName } from './pictures/kinds';

interface Book {
  name: string;
  quality: number;
  thing: SignName;
  /** Its skill, which grows with each star. */
  skill: string;
  deed: string;
  /** How it looks in a battle: the effect's figure. */
  effect: number;
}

const [fire, thunder, ice] = [40202, 40204, 40205];

const works: readonly Book[] = [
  { name: '奇门遁甲', quality: 4, thing: 'book', skill: '雷遁', deed: '天雷轰向敌阵', effect: thunder },
  { name: '遁甲天书', quality: 5, thing: 'scroll', skill: '冰遁', deed: '冰锥冻结敌人', effect: ice },
  { name: '青囊书', quality: 3, thing: 'herbs-bundle', skill: '木遁', deed: '荆棘破土而出，刺伤敌人', effect: thunder },
  { name: '太平要术', quality: 5, thing: 'talisman', skill: '风遁', deed: '狂风卷起沙石，席卷敌阵', effect: ice },
  { name: '孙子兵法', quality: 6, thing: 'slips', skill: '火遁', deed: '侵掠如火，烈焰从天而降', effect: fire },
  { name: '孟德新书', quality: 4, thing: 'book', skill: '土遁', deed: '大地崩裂，震伤敌人', effect: thunder },
  { name: '六韬', quality: 4, thing: 'scroll-unfurled', skill: '水遁', deed: '洪水漫过敌阵', effect: ice },
  { name: '墨经', quality: 3, thing: 'tied-scroll', skill: '金遁', deed: '万千飞刃射向敌人', effect: fire },
];

/** Books of battle skills. */
export const skillBooks = works.map((work, index) => ({ ...work, id: index + 1 }));
export type SkillBook = (typeof skillBooks)[number];

/** The item that becomes the book. */
export const copyOf = ({ id }: SkillBook): number => 218_500 + id;
/** What strengthens, refines, rerolls and infuses them. */
export const [bookPage, bookNotes, bookInk, bookSpirit] = [218_521, 218_522, 218_523, 218_524];

/** Refining ends with the last star. */
export const bookStars = 5;
export const bookSkill = ({ id }: SkillBook, star: number): number => 5000 + 10 * id + star;
export const bookPicture = ({ id }: SkillBook): string => `dunshu_${id}`;
