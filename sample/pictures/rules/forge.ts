import { colors, icon, type Pictures } from '../kinds';

const { amber, river, rose, vermilion } = colors;

/** The forge, and what is made of other things. */
export const pictures: Pictures = {
  ui_tyzy_bq_duanzao: icon('anvil', vermilion),
  ui_dz_erji_dzds: icon('anvil-impact', amber, 120),
  ui_dz_erji_jlds: icon('fire-gem', vermilion, 120),
  ui_dz_erji_bsds: icon('gems', river, 120),
  wj_bs: icon('gem', rose),
};
