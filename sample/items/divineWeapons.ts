/*
 * Makes the item rows of what generals' divine weapons take, four single materials and three forge
 * fires, with ids from `../divineWeapons`.
 */
import { elementPearl, forgeFires, insight, ironSand, starIron } from '../divineWeapons';
import { pictureOf, row } from './row';

/**
 * Taken by place: `forgeFires` must run from the weakest fire to the strongest, or names and
 * qualities go to the wrong ids.
 */
const [low, middle, high] = forgeFires;

/** What the divine weapons of generals take. */
export const weaponItems = [
  row(ironSand, '灵兵砂', 3, '武将神兵习练所需。', { icon: pictureOf('powder-bag', 3) }),
  row(elementPearl, '五行珠', 3, '强化武将神兵的五行所需。', { icon: pictureOf('orb-direction', 3) }),
  row(starIron, '陨星铁', 4, '武将神兵升星所需。', { icon: pictureOf('meteor-impact', 4) }),
  row(insight, '悟兵诀', 5, '领悟武将神兵的资质所需。', { icon: pictureOf('slips', 5) }),
  row(low, '初级锻火', 2, '神锻武将神兵所需。', { icon: pictureOf('small-fire', 2) }),
  row(middle, '中级锻火', 4, '神锻武将神兵所需，火势更旺。', { icon: pictureOf('fire-bowl', 4) }),
  row(high, '高级锻火', 5, '神锻武将神兵所需，真火淬炼。', { icon: pictureOf('burning-embers', 5) }),
];
