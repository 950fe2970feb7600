import type { SignName } from './pictures/kinds';

/** The eight parts of a bagua card, by their place on the ring. */
export const trigrams = [...'乾坤震巽坎离艮兑'];

interface Beast {
  name: string;
  quality: number;
  thing: SignName;
  /** Its skill, which grows twice. */
  skill: string;
  deed: string;
}

const beasts: readonly Beast[] = [
  { name: '腾蛇', quality: 3, thing: 'snake', skill: '腾蛇吐雾', deed: '毒雾弥漫战场' },
  { name: '青龙', quality: 4, thing: 'dragon', skill: '青龙引雷', deed: '天雷轰击全场' },
  { name: '白虎', quality: 4, thing: 'tiger-head', skill: '白虎裂地', deed: '大地崩裂，震伤敌阵' },
  { name: '朱雀', quality: 4, thing: 'bird-claw', skill: '朱雀焚天', deed: '烈焰从天而降' },
  { name: '玄武', quality: 4, thing: 'sea-turtle', skill: '玄武镇海', deed: '巨浪席卷敌阵' },
  { name: '天狼', quality: 5, thing: 'wolf-head', skill: '天狼啸月', deed: '狼影穿梭，撕裂敌人' },
  { name: '麒麟', quality: 5, thing: 'deer', skill: '麒麟踏云', deed: '祥云化雨，荡涤群敌' },
  { name: '应龙', quality: 6, thing: 'dragon-spiral', skill: '应龙降世', deed: '雷火交加，天地变色' },
];

/** Cards of the eight beasts. `type` is the card's number. */
export const baguaCards = beasts.map((beast, index) => ({ ...beast, type: index + 1 }));
export type BaguaSample = (typeof baguaCards)[number];

/** What awakens the parts, by their place. */
export const plateOf = (place: number): number => 218_401 + place;
/** What strengthens the cards, writes their runes and opens their gates. */
export const [baguaStone, baguaSand, baguaToken] = [218_411, 218_412, 218_413];

/** The level of all parts that each form of a skill needs. */
export const baguaSkillLevels = [1, 4, 8];
export const baguaSkill = ({ type }: BaguaSample, form: number): number => 4000 + 10 * type + form;
export const baguaPicture = ({ type }: BaguaSample): string => `bagua_${type}`;
