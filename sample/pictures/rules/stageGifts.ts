import { banner, colors, icon, type Pictures } from '../kinds';

const { gold, vermilion } = colors;

/** Gifts for the stages of what grows with the player. */
export const pictures: Pictures = {
  ui_jjhl_rk: icon('present', gold),
  ui_jjhl_banner: banner('进阶豪礼', 'sword-hilt', vermilion, 720, 220),
};
