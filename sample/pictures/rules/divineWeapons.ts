/*
 * Makes a skill picture for each divine weapon, coloured by its quality, and the hall, rings and
 * icons around them. The bands share one size and radius, so one laid on another covers it
 * exactly.
 */
import { weaponSkills } from '../../divineWeapons';
import { colorOfQuality, colors, icon, kind, type Pictures, ring, skill, tone } from '../kinds';

const { amber, gold, jade, plum, river, stone } = colors;

/** The divine weapons of the generals. */
const circle = 260;
/**
 * The radius is 114 at a width of 260, and the darker stroke reaches 13 further, to 127 of 130.
 * The brighter one is 8 narrower and leaves a dark rim of 4 on either side.
 */
const band = (color: string) =>
  kind(
    circle,
    circle,
    (_, w) =>
      `<circle cx="${w / 2}" cy="${w / 2}" r="${w / 2 - 16}" fill="none" stroke="${tone(color, -0.5)}" stroke-width="26"/>` +
      `<circle cx="${w / 2}" cy="${w / 2}" r="${w / 2 - 16}" fill="none" stroke="${color}" stroke-width="18"/>`,
  );
/** Dark, with a light where the general stands. */
const hall = kind(720, 1280, (_, w, h) => {
  // The discs share one centre, so their faint light adds up inwards: one layer at the outer
  // border, four within 150.
  const lights = [330, 280, 220, 150].map(
    (r) => `<circle cx="${w / 2}" cy="420" r="${r}" fill="${amber}" opacity=".1"/>`,
  );
  return `<rect width="${w}" height="${h}" fill="${tone(plum, -0.72)}"/>${lights.join('')}`;
});

export const pictures: Pictures = {
  ...Object.fromEntries(
    weaponSkills.map(({ thing, quality }) => [`image/skill/${thing}*`, skill(thing, colorOfQuality(quality))]),
  ),
  ui_sbxt_mbg1: hall,
  ui_sbxt_shenbing: icon('shining-sword', jade),
  ui_sbxt_zizhi: icon('lotus-flower', plum),
  ui_sbxt_xuanzhong: ring(gold, 100),
  ui_sbxt_xingdian: icon('north-star-shuriken', river, 64),
  ui_sbxt_caoliao: ring(amber, 72),
  // A third of the circle for each grade of forging.
  ui_sbxt_bgquan: band(tone(stone, -0.6)),
  ui_sbxt_bgjdt: band(jade),
  ui_sbxt_bgjdt1: band(plum),
  ui_sbxt_bgjdt2: band(amber),
};
