import { badge, colors, icon, type Pictures } from '../kinds';

const { amber, jade, river, vermilion } = colors;

/** The equipment that generals wear, and how it grows. */
export const pictures: Pictures = {
  dz_qh: icon('anvil-impact', amber),
  dz_jl: icon('fire-gem', vermilion),
  wj_zbcs: icon('lotus', jade),
  ui_wjxt_zzhan1: badge('战', vermilion),
  ui_wjxt_zzhan2: badge('援', river),
};
