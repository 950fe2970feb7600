import { Color } from '../../../ui/widgets/Color';

interface Offering {
  name: string;
  color: number;
  icon: string;
}

/** The offerings to the peach feast, by their ids. */
export const offerings: Readonly<Record<number, Offering>> = {
  1: { name: '青圭礼东', color: Color.BlueColor, icon: 'ui_lmdt_htc3_1' },
  2: { name: '黄琮礼地', color: Color.PurpleColor, icon: 'ui_lmdt_htc1_1' },
  3: { name: '仓壁礼天', color: Color.OrangeColor, icon: 'ui_lmdt_htc4_1' },
};
