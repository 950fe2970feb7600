import { ItemType } from '../../src/items/constants/itemKinds';
import { pictureOf, row } from './row';

const [Life, Attack, Defence] = [1, 2, 3];

/** One kind for each socket. */
const kinds = [
  { name: '红玉', thing: 'gem', attribute: Attack, value: 30, use: '攻击' },
  { name: '碧玺', thing: 'emerald', attribute: Defence, value: 20, use: '防御' },
  { name: '月石', thing: 'crystal-shine', attribute: Life, value: 200, use: '生命' },
] as const;

const levels = [1, 2, 3, 4, 5, 6, 7, 8];

/** The higher the number within its kind, the better the gem. */
export const gems = kinds.flatMap(({ name, thing, attribute, value, use }, kind) =>
  levels.map((level) => ({
    id: 4001 + 100 * (kind + 1) + level - 1,
    name: `${level}级${name}`,
    quality: Math.min(6, 1 + Math.floor(level / 1.5)),
    thing,
    use,
    socket: kind + 1,
    level,
    attrs: [{ type: attribute, value: value * level ** 2 }],
  })),
);

export const gemItems = gems.map(({ id, name, quality, thing, use, socket, level }) =>
  row(id, name, quality, `镶嵌后提升${use}。`, {
    type: ItemType.GEM,
    subType: socket,
    icon: pictureOf(thing, quality),
    RedDot: 15,
    synthesis: level < levels.length ? 1 : 0,
  }),
);

/** So many gems make one of the next level. */
const neededGems = 3;

export const gemRecipes = gems
  .filter(({ level }) => level < levels.length)
  .map(({ id }, index) => ({
    type2: index + 1,
    kind: 1,
    consumption: { id, count: neededGems },
    synthesis: { type: 1, id: id + 1, count: 1 },
  }));
