/*
 * Gathers the icons, banners, stamps and titles for the plays of a day, mostly by handing a sign,
 * a colour and a size to the shared makers. The pictures of the offices are built from the list of
 * offices instead, once each for show, name and tag. These words keep the three sets apart, so
 * that no spread replaces another.
 */
import { offices } from '../../offices';
import { panel as ground } from '../frames';
import {
  banner,
  colors,
  headline,
  icon,
  type Kind,
  kind,
  type Pictures,
  panel,
  paper,
  type SignName,
  sign,
  stamp,
  title,
  tone,
} from '../kinds';

const { amber, bronze, gold, jade, plum, river, stone, vermilion, walnut } = colors;

/** What stands for each office, in richer colours from rank to rank. */
const emblems: readonly [SignName, string][] = [
  ['wheat', stone],
  ['seal', stone],
  ['rank-1', bronze],
  ['brush', bronze],
  ['spears', river],
  ['crossed-swords', river],
  ['shield', jade],
  ['cavalry', jade],
  ['scales', plum],
  ['citadel', plum],
  ['tiger-head', vermilion],
  ['crown', amber],
];

/**
 * The index in the list is the rank and starts at 0, so the first office gets ui_gz_show_0. The
 * same index reads emblems, which has twelve rows, 0 to 11. A thirteenth office needs a row there
 * first, or spreading undefined throws while the pictures are being built.
 */
const ofOffice = (name: string, make: (rank: number) => Kind): Pictures =>
  Object.fromEntries(offices.map((_, rank) => [`ui_gz_${name}_${rank}`, make(rank)]));

/** Everything about the plays of a day. */
export const pictures: Pictures = {
  rc_hyd: icon('checklist', amber, 64),
  rc_xshd: icon('hourglass', river, 64),
  rc_hdzl: icon('calendar', jade, 64),
  rc_zyzh: icon('backward-time', plum, 64),
  rc_xsrw: icon('notice', vermilion, 64),
  rc_pdab: icon('standard', jade, 64),
  rc_zdll: icon('comrades', river, 64),
  gz_gz: icon('crown', amber, 64),
  ui_rc_xunzhang: sign('medal', gold, 100),
  ui_rc_baoxiang: sign('locked-chest', amber, 92),
  ui_rc_gezi: kind(86, 92, (_, w, h) => ground(w, h, tone(walnut, -0.35))),
  // Behind dark texts.
  ui_rc_zhi: paper(480, 52),
  ui_rc_jinri: panel(tone(vermilion, -0.3), 86, 60, gold),
  ui_rc_jinsheng: headline('官职晋升', vermilion, 360, 76),
  ui_rc_xuanshang: banner('悬赏缉拿', 'notice', vermilion),
  ui_rc_pingding: banner('平定安邦', 'standard', jade),
  ui_rc_zudui: banner('组队历练', 'comrades', river),
  ui_rc_shuangbei: stamp('双倍', vermilion),
  ui_hd_dati: icon('brush', river, 112),
  ui_hd_sjsl: icon('dragon', vermilion, 112),
  ui_hd_lmz: icon('crossed-swords', plum, 112),
  ui_hd_tjbx: icon('locked-chest', amber, 112),
  ...ofOffice('show', (rank) => icon(...emblems[rank]!, 400)),
  ...ofOffice('name', (rank) => title(offices[rank]![0], 280, 72)),
  ...ofOffice('tag', (rank) => title(offices[rank]![0], 130, 44)),
};
