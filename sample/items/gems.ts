import { ItemType } from '../../src/items/constants/itemKinds';
import { row } from './row';

const [Life, Attack, Defence] = [1, 2, 3];

/** One kind for each socket, each in its own colour: the quality is told by the frame. */
const kinds = [
  { name: '红玉', icon: 'gem_0', attribute: Attack, value: 30, use: '攻击' },
  { name: '碧玺', icon: 'emerald_1', attribute: Defence, value: 20, use: '防御' },
  { name: '月石', icon: 'crystal-shine_2', attribute: Life, value: 200, use: '生命' },
] as const;

const levels = [1, 2, 3, 4, 5, 6, 7, 8];

/** The higher the number within its kind, the better the gem. */
export const gems = kinds.flatMap(({ name, icon, attribute, value, use }, kind) =>
  levels.map((level) => ({
    id: 4001 + 100 * (kind + 1) + level - 1,
    name: `${level}级${name}`,
    quality: Math.min(6, 1 + Math.floor(level / 1.5)),
    icon,
    use,
    socket: kind + 1,
    level,
    attrs: [{ type: attribute, value: value * level ** 2 }],
  })),
);

export const gemItems = gems.map(({ id, name, quality, icon, use, socket, level }) =>
  row(id, name, quality, `镶嵌后提升${use}。`, {
    type: ItemType.GEM,
    subType: socket,
    icon,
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
