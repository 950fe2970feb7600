import { baguaCards, baguaPicture, baguaSkill, baguaSkillLevels } from '../bagua';
import { bookPicture, bookSkill, bookStars, skillBooks } from '../books';
import { skillsByStar } from '../divineWeapons';
import { generalSkills, jointSkills } from '../generals/skills';
import { professions, skillOf, skillRises, talentSkillOf } from '../professions';
import { soulShape, soulSkill, souls } from '../souls';
import { campSkills, treasureSkills } from '../treasures';
import type { Sample } from '../types';

/** Styles of skills, as far as these rows need them. */
const [Plain, Big, Book, Bagua, Chop] = [1, 2, 5, 8, 9];

const normal = (actionkey: string, effect: number) => ({
  isnorattack: 1,
  style: Plain,
  actionid: 10001,
  actionkey,
  cd: 0,
  actions: [[effect]],
  useRate: 1,
  skinname: '普通攻击',
  quality: 1,
  icon: '1',
});

const forms = ['', '·灵', '·神'];
const baguaSkills: Sample<'SkillsConfig'> = Object.fromEntries(
  baguaCards.flatMap((card) =>
    baguaSkillLevels.map((_, form) => [
      baguaSkill(card, form),
      {
        style: Bagua,
        actionid: 40206,
        actionkey: 'joint',
        cd: 22000,
        actions: [[107]],
        useRate: 1,
        skinname: `${card.skill}${forms[form]}`,
        quality: card.quality,
        icon: baguaPicture(card),
        showImg: card.skill,
        desc: `${card.deed}，造成攻击力|C:0xF5D061&T:${200 + 80 * form}%|的伤害。`,
      },
    ]),
  ),
);

const bookSkills: Sample<'SkillsConfig'> = Object.fromEntries(
  skillBooks.flatMap((book) =>
    Array.from({ length: bookStars + 1 }, (_, star) => [
      bookSkill(book, star),
      {
        style: Book,
        actionid: book.effect,
        actionkey: 'throw',
        cd: 20_000,
        actions: [[106]],
        useRate: 1,
        skinname: book.skill,
        quality: book.quality,
        icon: bookPicture(book),
        showImg: book.skill,
        desc: `${book.deed}，造成攻击力|C:0xF5D061&T:${150 + 10 * book.quality + 30 * star}%|的伤害。`,
      },
    ]),
  ),
);

/** Whoever uses it takes the shape of the soul for a while. */
const soulSkills: Sample<'SkillsConfig'> = Object.fromEntries(
  souls.flatMap((soul) =>
    [false, true].map((isGreat) => [
      soulSkill(soul, isGreat),
      {
        style: Plain,
        actionid: 40201,
        actionkey: 'joint',
        cd: 30_000,
        actions: [[isGreat ? 103 : 102]],
        useRate: 1,
        skinname: isGreat ? `${soul.skill}·极` : soul.skill,
        quality: soul.quality,
        icon: soul.skill,
        showImg: soul.skill,
        desc: `化身${soul.name}，${soul.deed}，造成攻击力|C:0xF5D061&T:${isGreat ? 300 : 200}%|的伤害。`,
      },
    ]),
  ),
);

/** A profession's skills hit harder with each of their levels. The figure of the player has their actions. */
const professionSkills: Sample<'SkillsConfig'> = Object.fromEntries(
  professions.flatMap((profession) => {
    const [last] = profession.talents.slice(-1);
    const skill = ([skinname, deed, actionkey]: readonly string[], icon: string, share: number, level: number) => ({
      style: Plain,
      actionid: 10001,
      actionkey,
      cd: 16_000 - 500 * level,
      actions: [[level < 3 ? 102 : 104]],
      useRate: 1,
      skinname,
      quality: 5,
      icon,
      showImg: skinname,
      desc: `${deed}，造成攻击力|C:0xF5D061&T:${share}%|的伤害。`,
    });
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

export const SkillsConfig: Sample<'SkillsConfig'> = {
  1: normal('attack1_1', 101),
  2: normal('attack1_2', 101),
  3: normal('attack1_3', 102),
  11: {
    style: Plain,
    actionid: 10001,
    actionkey: 'skill1',
    cd: 6000,
    actions: [[102]],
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
    actions: [[103]],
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
    actions: [[104]],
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
    actions: [[106]],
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
    actions: [[101]],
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
    actions: [[104]],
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
    actions: [[102]],
    useRate: 1,
    skinname: '百人斩',
    quality: 4,
    icon: '51',
    showImg: '百人斩',
    desc: '连斩之后，余势不止。',
  },
};

const steps: Sample<'SkillsExeConfig'> = {
  101: { args: { id: [1], a: 1, b: 0 } },
  102: { args: { id: [1], a: 2, b: 50 } },
  103: { args: { id: [1, 2], a: 3, b: 80 } },
  104: { args: { id: [1, 3], a: 2, b: 60 } },
  105: { args: { id: [1, 2], a: 5, b: 200 } },
  106: { args: { id: [1], a: 3, b: 100 } },
  107: { args: { id: [1, 4], a: 3, b: 120 } },
};

/** A skill's own row holds the numbers of its description. */
export const SkillsExeConfig: Sample<'SkillsExeConfig'> = {
  ...Object.fromEntries(
    Object.entries(SkillsConfig).map(([id, { actions }]) => [id, steps[actions?.[0]?.[0] ?? 0] ?? {}]),
  ),
  ...steps,
};

export const EffectsConfig: Sample<'EffectsConfig'> = {
  1: { isBuff: 0, desc: '造成伤害' },
  2: { isBuff: 1, group: 1, overlayType: 1, state: 'pu', skinName: '破甲', desc: '防御降低', quality: 3, icon: '2' },
  3: {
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
  4: { isBuff: 1, group: 3, overlayType: 1, skinName: '雷殛', desc: '受到的伤害提高', quality: 4, icon: '4' },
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
