/*
 * Lists the signs and stamps of the defence, with two sizes of city and the ground they belong to.
 */
import { moved } from '../ink';
import { colors, icon, kind, type Pictures, square, stamp } from '../kinds';
import { building, ground } from '../places';

const { amber, gold, jade, river, stone, vermilion } = colors;

/**
 * The offsets bring the point 100 196 of the building to 50 100, the middle of the lower edge, at
 * whatever size. For 0.42 they are 8 and 17.68.
 */
const city = (size: number) =>
  square(90, (_, random) => moved(50 - 100 * size, 100 - 196 * size, size, building(random)));

/** The defence against invaders. */
export const pictures: Pictures = {
  ui_hd_nmrq: icon('elephant-head', stone, 112),
  ui_nmrq_paihang: icon('honours', gold),
  ui_nmrq_guwu: icon('sword-brandish', vermilion),
  ui_nmrq_anzidong: icon('crossed-swords', jade),
  ui_nmrq_anshoudong: icon('hand', stone),
  ui_nmrq_jiasu: icon('drum', amber),
  ui_nmrq_yuanjun: icon('standard', river),
  ui_nmrq_hudun: icon('shield', stone),
  ui_nmrq_zhucheng: city(0.52),
  ui_nmrq_cheng: city(0.42),
  ui_nmrq_lunxian: stamp('已沦陷', vermilion, 100, 56),
  ui_nmrq_ditu: kind(592, 370, (_, w, _h, random) => ground('', random, random, w)),
};
