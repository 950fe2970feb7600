import { type Pictures, title } from '../kinds';

export const pictures: Pictures = {
  ui_lmmb_bt_lmjx: title('龙脉觉醒'),
  ui_lmmb_bt_lcjl: title('累充奖励'),
};
