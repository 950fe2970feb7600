/*
 * Makes the rows of two shared materials and of one manual for each sword, all with the same
 * openwindow.
 */
import { manualOf, swordSand, swordSoul, swords } from '../swords';
import { pictureOf, row } from './row';

/** Where they are used. */
const openwindow = 4032;

/** What the holy swords take. */
export const swordItems = [
  row(swordSoul, '剑魄', 3, '神剑升级所需。', { icon: pictureOf('energy-sword', 3), openwindow }),
  row(swordSand, '淬灵砂', 4, '神剑注灵所需。', { icon: pictureOf('powder', 4), openwindow }),
  ...swords.map((sword) => {
    // The manual of a sword with tasks is described as serving its advancement only, not its
    // activation.
    const use = sword.tasks ? `神剑${sword.name}进阶所需。` : `激活神剑${sword.name}，或为其进阶。`;
    const icon = pictureOf('scroll-unfurled', sword.quality);
    return row(manualOf(sword), `${sword.name}剑谱`, sword.quality, use, { icon, openwindow });
  }),
];
