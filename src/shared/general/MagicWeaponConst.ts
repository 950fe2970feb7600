import { GG } from '../../core/registry/GG';
import '../../general_gear/divine_weapon/tables';

const names = ['', '火', '冰', '电', '爆', '毒'];

/** The five elements of divine weapons, from 1, and when there is something to see of a weapon. */
export const MagicWeaponConst = {
  ITEM_ICON: ['', 'ui_sbxt_icon_huo', 'ui_sbxt_icon_bing', 'ui_sbxt_icon_lei', 'ui_sbxt_icon_bao', 'ui_sbxt_icon_d'],

  GetName: (element: number): string => names[element] ?? '',

  /** The function that opens the weapons. */
  GetOpenId: (): number => GG.Config.generalWeaponBaseConfig?.openId ?? 0,

  /** The level of practice that opens the aptitudes. */
  GrowOpenCondition: (): number => GG.Config.generalWeaponBaseConfig?.growOpen ?? 0,

  /** The aptitudes, in their order. */
  GetGrowMin: (): readonly { type: number }[] => GG.Config.generalWeaponBaseConfig?.growMin ?? [],

  /** Whether generals of a quality have a weapon. */
  IsShow: (quality: number): boolean => GG.Config.generalWeaponListConfig?.[quality] !== undefined,
};
