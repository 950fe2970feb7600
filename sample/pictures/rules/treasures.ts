import { badge, colors, icon, type Pictures, qualityColors, ribbon } from '../kinds';

/** The treasures of the generals. */
export const pictures: Pictures = {
  ui_tyzy_tuijian: badge('推荐', colors.vermilion),
  ui_baowu_xinyuan: icon('lotus-flower', colors.rose),
  ...Object.fromEntries(
    [0, 1, 2, 3, 4].map((tier) => [`ui_jcsx_bg1_${tier + 1}`, ribbon(qualityColors[tier]!, '', 120, 36)]),
  ),
};
