/*
 * Turns one map of moves into two tables with the same keys. Moves come from literals in moves and
 * from builders that run over cards, books, souls and professions, with some ready-made sets
 * spread in. Each move carries display fields and a blow; SkillsConfig takes the former and
 * SkillsExeConfig the latter, and a row's actions leads from one to the other by id. EffectsConfig
 * then describes effects by the ids that blows name. Everything is built once, while the module
 * loads, so the maps must stand before the tables that read them.
 */
import { baguaCards, baguaPicture, baguaSkill, baguaSkillLevels } from '../bagua';
import { bookPicture, bookSkill, bookStars, skillBooks } from '../books';
import { skillsByStar } from '../divineWeapons';
import { generalSkills, jointSkills } from '../generals/skills';
import {
  brokenArmor,
  burning,
  damage,
  describeBlow,
  describeWeakness,
  frozen,
  type Move,
  soulShape,
  struckByThunder,
} from '../moves';
import { professions, skillOf, skillRises, talentSkillOf } from '../professions';
import { soulSkill, souls } from '../souls';
import { campSkills, treasureSkills } from '../treasures';
import type { Sample } from '../types';

/** Styles of skills, as far as these rows need them. */
const [Plain, Big, Book, Bagua, Chop] = [1, 2, 5, 8, 9];

/**
 * The share is a percentage of damage and plus a flat amount on top. With a cooldown of 0 these
 * attacks are never held back by their own timer.
 */
const normal = (actionkey: string, share: number, plus = 0): Move => ({
  isnorattack: 1,
  style: Plain,
  actionid: 10001,
  actionkey,
  cd: 0,
  blow: { share, plus },
  useRate: 1,
  skinname: '普通攻击',
  quality: 1,
  icon: '1',
});

/**
 * Suffixes of the skill name by form. The list must be as long as baguaSkillLevels, or a further
 * form would show "undefined" in its name.
 */
const forms = ['', '·灵', '·神'];
/**
 * Gives one move for each pair of card and form. Only the position in baguaSkillLevels counts
 * here, not the value found there.
 */
const baguaSkills: Record<string, Move> = Object.fromEntries(
  baguaCards.flatMap((card) =>
    baguaSkillLevels.map((_, form) => {
      // The forms 0, 1 and 2 deal 200, 280 and 360 percent. The same number goes into the blow and
      // the description, so the text can't drift from the damage.
      const share = 200 + 80 * form;
      return [
        baguaSkill(card, form),
        {
          style: Bagua,
          actionid: 40206,
          actionkey: 'joint',
          cd: 22000,
          blow: { share, effects: [struckByThunder] },
          useRate: 1,
          skinname: `${card.skill}${forms[form]}`,
          quality: card.quality,
          icon: baguaPicture(card),
          showImg: card.skill,
          desc: describeBlow(card.deed, share),
        },
      ];
    }),
  ),
);

/**
 * A book has a move for each star from 0 to bookStars inclusive, hence the extra one in the
 * length. The name stays the same at all stars; only the id, the share and the description change.
 */
const bookSkills: Record<string, Move> = Object.fromEntries(
  skillBooks.flatMap((book) =>
    Array.from({ length: bookStars + 1 }, (_, star) => {
      // A book of quality 5 with 2 stars deals 150 + 50 + 60 = 260 percent.
      const share = 150 + 10 * book.quality + 30 * star;
      return [
        bookSkill(book, star),
        {
          style: Book,
          actionid: book.effect,
          actionkey: 'throw',
          cd: 20_000,
          blow: { share },
          useRate: 1,
          skinname: book.skill,
          quality: book.quality,
          icon: bookPicture(book),
          showImg: book.skill,
          desc: describeBlow(book.deed, share),
        },
      ];
    }),
  ),
);

/** Whoever uses it takes the shape of the soul for a while. */
const soulSkills: Record<string, Move> = Object.fromEntries(
  souls.flatMap((soul) =>
    [false, true].map((isGreat) => {
      // The great form differs from the plain one only in its id, this share, the name's suffix
      // and the description that quotes the share. Cooldown and pictures are common to both.
      const share = isGreat ? 300 : 200;
      return [
        soulSkill(soul, isGreat),
        {
          style: Plain,
          actionid: 40201,
          actionkey: 'joint',
          cd: 30_000,
          blow: { share },
          useRate: 1,
          skinname: isGreat ? `${soul.skill}·极` : soul.skill,
          quality: soul.quality,
          icon: soul.skill,
          showImg: soul.skill,
          desc: describeBlow(`化身${soul.name}，${soul.deed}`, share),
        },
      ];
    }),
  ),
);

/** A profession's skills hit harder with each of their levels. The figure of the player has their actions. */
const professionSkills: Record<string, Move> = Object.fromEntries(
  professions.flatMap((profession) => {
    // The last talent lends its name and icon to the ultimate skill below. A profession therefore
    // needs at least one talent.
    const [last] = profession.talents.slice(-1);
    // Takes name, deed and action from the first three places of the tuple; the icon comes
    // separately because the ultimate finds its own elsewhere. Level counts from 1: the cooldown
    // is 15500 at level 1 and falls by 500 a level, and freezing joins from level 3 on.
    const skill = ([skinname, deed, actionkey]: readonly string[], icon: string, share: number, level: number) => ({
      style: Plain,
      actionid: 10001,
      actionkey,
      cd: 16_000 - 500 * level,
      blow: { share, effects: level < 3 ? [] : [frozen] },
      useRate: 1,
      skinname,
      quality: 5,
      icon,
      showImg: skinname,
      desc: describeBlow(deed, share),
    });
    // Only the length of the first row of skillRises matters: it says how many levels there are.
    // The index starts at 0 while ids and levels start at 1. At index 2, which is level 3, a
    // common skill deals 210 percent and the ultimate 400, both with a cooldown of 14500 and
    // freezing.
    return skillRises[0]!.flatMap((_, at) => [
      ...profession.skills.map((one, index) => [
        skillOf(profession, index, at + 1),
        skill(one, `${one[3]}_5`, 150 + 30 * at, at + 1),
      ]),
      [
        talentSkillOf(profession, at + 1),
        skill([last![0], '施展绝学', 'skill2'], `${last![1]}_5`, 300 + 50 * at, at + 1),
      ],
    ]);
  }),
);

/**
 * Keys must be numeric strings, since they are turned into numbers for actions. When an id occurs
 * twice the later entry wins, so the spread sets would replace 1 to 13, while 31, 32, 33 and 51
 * would replace an equal id from the sets.
 */
const moves: Record<string, Move> = {
  1: normal('attack1_1', 100),
  2: normal('attack1_2', 100),
  3: normal('attack1_3', 200, 50),
  11: {
    style: Plain,
    actionid: 10001,
    actionkey: 'skill1',
    cd: 6000,
    blow: { share: 200, plus: 50 },
    useRate: 1,
    skinname: '横扫千军',
    quality: 3,
    icon: '11',
    showImg: '11',
    desc: '横扫前方的敌人，造成200%伤害。',
  },
  12: {
    style: Big,
    actionid: 10001,
    actionkey: 'skill2',
    cd: 12000,
    blow: { share: 300, plus: 80, effects: [brokenArmor] },
    useRate: 1,
    skinname: '天崩地裂',
    quality: 4,
    icon: '12',
    showImg: '12',
    desc: '跃起重击，将敌人震上半空。',
  },
  13: {
    style: Plain,
    actionid: 10001,
    actionkey: 'skill3',
    cd: 9000,
    blow: { share: 200, plus: 60, effects: [frozen] },
    useRate: 1,
    skinname: '剑气纵横',
    quality: 4,
    icon: '13',
    showImg: '13',
    desc: '聚拢敌人，再以剑气击退。',
  },
  ...jointSkills,
  ...generalSkills,
  ...soulSkills,
  ...baguaSkills,
  ...bookSkills,
  ...professionSkills,
  31: {
    style: Book,
    actionid: 40202,
    actionkey: 'throw',
    cd: 20000,
    blow: { share: 300, plus: 100 },
    useRate: 1,
    skinname: '火遁',
    quality: 4,
    icon: '31',
    showImg: '火遁',
    desc: '烈火从天而降。',
  },
  32: {
    style: Book,
    actionid: 40204,
    actionkey: 'throw',
    cd: 20000,
    blow: { share: 100 },
    useRate: 1,
    skinname: '雷遁',
    quality: 4,
    icon: '32',
    showImg: '雷遁',
    desc: '天雷轰向敌阵。',
  },
  33: {
    style: Book,
    actionid: 40205,
    actionkey: 'throw',
    cd: 24000,
    blow: { share: 200, plus: 60, effects: [frozen] },
    useRate: 1,
    skinname: '冰遁',
    quality: 4,
    icon: '33',
    showImg: '冰遁',
    desc: '冰锥冻结敌人。',
  },
  51: {
    style: Chop,
    actionid: 40201,
    actionkey: 'joint',
    cd: 0,
    blow: { share: 200, plus: 50 },
    useRate: 1,
    skinname: '百人斩',
    quality: 4,
    icon: '51',
    showImg: '百人斩',
    desc: '连斩之后，余势不止。',
  },
};

/**
 * The blow is taken out and the rest of the row kept. Move 12 gets actions of [[12]], its own key
 * in SkillsExeConfig, so both tables have to be built from the same map.
 */
export const SkillsConfig: Sample<'SkillsConfig'> = Object.fromEntries(
  Object.entries(moves).map(([id, { blow: _, ...row }]) => [id, { ...row, actions: [[Number(id)]] }]),
);

/**
 * Damage always comes first among the effects and the others follow in their order. The percentage
 * becomes a factor: share 200 with plus 50 gives a = 2 and b = 50, and a missing plus gives 0.
 */
const argsOf = ({ share, plus = 0, effects = [] }: Move['blow']) => ({
  args: { id: [damage, ...effects], a: share / 100, b: plus },
});
export const SkillsExeConfig: Sample<'SkillsExeConfig'> = Object.fromEntries(
  Object.entries(moves).map(([id, { blow }]) => [id, argsOf(blow)]),
);

/**
 * Returns an object with a single entry, ready to be spread into the table. What is passed as more
 * comes last and so overrides the defaults: broken armor has quality 3 instead of 4 that way.
 */
const weakness = (id: number, group: number, skinName: string, icon: string, more = {}) => ({
  [id]: { isBuff: 1, group, overlayType: 1, skinName, desc: describeWeakness(id), quality: 4, icon, ...more },
});

/**
 * Rows that carry fields of their own, such as the freezing one with its effectId and special, are
 * written out; the plain weaknesses go through the helper. Star, treasure and camp skills are
 * listed with isBuff 0 and come last, so their ids must not meet those of the effects above.
 */
export const EffectsConfig: Sample<'EffectsConfig'> = {
  [damage]: { isBuff: 0, desc: '造成伤害' },
  ...weakness(brokenArmor, 1, '破甲', '2', { state: 'pu', quality: 3 }),
  [frozen]: {
    isBuff: 1,
    group: 2,
    overlayType: 1,
    special: 4,
    effectId: 40103,
    effectKey: 'steady',
    buffActType: 1,
    skinName: '冰封',
    desc: '无法行动',
    quality: 4,
    icon: '3',
  },
  ...weakness(struckByThunder, 3, '雷殛', '4'),
  ...weakness(burning, 5, '灼烧', '3'),
  [soulShape]: { isBuff: 1, group: 4, overlayType: 1, skinName: '化身', desc: '化身将魂', quality: 5, icon: '4' },
  ...Object.fromEntries(
    skillsByStar.map(({ id, name, icon, quality, desc }) => [id, { isBuff: 0, skinName: name, desc, quality, icon }]),
  ),
  ...Object.fromEntries(
    [...treasureSkills, ...campSkills].map(({ id, name, quality, desc }) => [
      id,
      { isBuff: 0, skinName: name, desc, quality, icon: name },
    ]),
  ),
};
