/*
 * Makes the tables of the bagua cards: their list, parts, strengthening, stages, skills, runes and
 * gates. `byCard` runs a row builder over the cards and keys the result by card type, while
 * `levelRows` lays out the levels with their attributes and materials. Quality is the common
 * multiplier, so a better card gains more from the same level.
 */
import { partId, parts } from '../../src/role_growth/bagua/baguaRules';
import {
  type BaguaSample,
  baguaCards,
  baguaPicture,
  baguaSand,
  baguaSkill,
  baguaSkillLevels,
  baguaStone,
  baguaToken,
  plateOf,
  trigrams,
} from '../bagua';
import { item } from '../entries';
import { levelRows, strength } from '../growths';
import { pictureOf } from '../items/row';
import type { Sample } from '../types';

const [Life, Attack, Defence] = [1, 2, 3];
/**
 * The highest stage asks for 10 * 10 = 100, which is also the number of strength levels; change
 * the two together.
 */
const [strengthLevels, stages, runeLevels, gates] = [100, 10, 80, 8];

/**
 * The first number is ten times the others, the same proportion as Life to Attack in `gifts`: 5
 * gives 50, 5 and 5.
 */
const attributes = (value: number) => strength(10 * value, value, value);
/**
 * Two cards of the same type would share a key, and the later one would win.
 */
const byCard = <Row>(row: (card: BaguaSample) => Row) =>
  Object.fromEntries(baguaCards.map((one) => [one.type, row(one)]));

export const baguapaiBaseConfig: Sample<'baguapaiBaseConfig'> = { initiallevel: 10, addlevel: 10 };

/**
 * Shows the first form of the skill; forms count from 0 for `baguaSkill`.
 */
export const baguapaiTypeConfig: Sample<'baguapaiTypeConfig'> = byCard((card) => ({
  type: card.type,
  name: card.name,
  icon: pictureOf(card.thing, card.quality),
  quality: card.quality,
  sort: card.type,
  skill: baguaSkill(card, 0),
}));

/** What the parts give in turn. */
const gifts = [
  [Attack, 4],
  [Life, 40],
  [Attack, 4],
  [Defence, 4],
] as const;

/**
 * The price is quality less 2, so a card of quality 3 costs one plate and a lower one would cost
 * nothing.
 */
export const baguapaiPartConfig: Sample<'baguapaiPartConfig'> = byCard(({ type, name, quality }) =>
  Object.fromEntries(
    Array.from({ length: parts }, (_, place) => {
      const id = partId(type, place);
      // The four gifts repeat over the places: place 5 takes the second, so at quality 4 it gives
      // 160 Life.
      const [attribute, value] = gifts[place % gifts.length]!;
      return [
        id,
        {
          id,
          partname: `${name}·${trigrams[place]}`,
          pic: `ui_bagua_gua${place + 1}`,
          cost: [item(plateOf(place), quality - 2)],
          attrs: [{ type: attribute, value: value * quality }],
        },
      ];
    }),
  ),
);

/**
 * At quality 4, level 25 is worth `attributes(100)` and takes 1 + 2 = 3 stones.
 */
export const baguapaiLevelupConfig: Sample<'baguapaiLevelupConfig'> = byCard(({ quality }) =>
  levelRows(
    strengthLevels,
    (level) => ({ attrs: attributes(quality * level) }),
    (level) => item(baguaStone, 1 + Math.floor(level / 10)),
  ),
);

export const baguapaiAddtionConfig: Sample<'baguapaiAddtionConfig'> = byCard(({ quality }) =>
  Object.fromEntries(
    Array.from({ length: stages }, (_, index) => {
      // Keys count from 0 but stages from 1: key 0 holds stage 1 with condition 10.
      const stage = index + 1;
      // Attack, Life and Defence take turns, and Life is worth ten times as much: stage 2 at
      // quality 5 gives 1000 Life.
      const attrs = [{ type: [Attack, Life, Defence][index % 3]!, value: (index % 3 === 1 ? 200 : 20) * quality }];
      return [index, { addlevel: stage, condition: 10 * stage, attrs }];
    }),
  ),
);

/**
 * Keys count from 1, while `form` goes to `baguaSkill` from 0.
 */
export const baguapaiSkillConfig: Sample<'baguapaiSkillConfig'> = byCard((card) =>
  Object.fromEntries(
    baguaSkillLevels.map((level, form) => [
      form + 1,
      { level, skill: [baguaSkill(card, form)], icon: baguaPicture(card), pic: baguaPicture(card) },
    ]),
  ),
);

/**
 * Each eighth level adds `attrs2`, the first two attributes only. Zero also divides by 8, hence
 * the test for `level > 0`. Level 16 at quality 5 has `attributes(80)` and the extra, and takes 3
 * sand.
 */
export const baguapaiFuyinConfig: Sample<'baguapaiFuyinConfig'> = byCard(({ quality }) =>
  levelRows(
    runeLevels,
    (level) => ({
      attrs1: attributes(quality * level),
      ...(level > 0 && level % 8 === 0 && { attrs2: attributes(5 * quality).slice(0, 2) }),
    }),
    (level) => item(baguaSand, 1 + Math.floor(level / 8)),
  ),
);

/**
 * `proexp` grows from 50 to 100 at level 5 and stays there, while the tokens keep rising by one a
 * level.
 */
export const baguapaiQimenConfig: Sample<'baguapaiQimenConfig'> = byCard(({ quality }) =>
  levelRows(
    gates,
    (level) => ({
      attrpower1: attributes(2 * quality),
      attrpower2: attributes(20 * quality * level),
      attrpower3: 5 * level,
      exp: 10,
      proexp: 50 + 10 * Math.min(level, 5),
    }),
    (level) => item(baguaToken, 1 + level),
  ),
);
