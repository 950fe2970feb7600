/*
 * Names the few pictures of the red packets: a sign, a badge, a strip of paper and a title.
 */
import { badge, colors, type Pictures, paper, sign, title } from '../kinds';

const { vermilion } = colors;

export const pictures: Pictures = {
  ui_dlhb_hb: sign('redPacket', vermilion),
  ui_dlhb_ktx: badge('可提现', vermilion),
  ui_dlhb_di: paper(596, 56),
  ui_dlhb_zi_fl1y: title('一元福利'),
};
