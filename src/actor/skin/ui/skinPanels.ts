import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { TagType } from '../../../redpoint/constants/TagType';
import { SkinType } from '../../../shared/growth/SkinType';
import { ComSkinPanel } from './ComSkinPanel';

export class RideSkinPanel extends ComSkinPanel {
  static override NAME = '坐骑';
  static override ICON = 'zq_zq';
  static override OPENID = DeblockingType.TYPE_9;
  static override TAG = TagType.RideSkinAct;
  readonly skinType = SkinType.Ride;
}

export class HaloSkinPanel extends ComSkinPanel {
  static override NAME = '光环';
  static override ICON = 'zq_gh';
  static override OPENID = DeblockingType.TYPE_1035;
  static override TAG = TagType.RoleGuanghuanSkin;
  readonly skinType = SkinType.Halo;
}

export class GuardSkinPanel extends ComSkinPanel {
  static override NAME = '守护';
  static override ICON = 'zq_sh';
  static override OPENID = DeblockingType.TYPE_1036;
  static override TAG = TagType.GuardSkin;
  readonly skinType = SkinType.Guard;
}

export class GodWeaponSkinPanel extends ComSkinPanel {
  static override NAME = '神兵';
  static override ICON = 'zq_sb';
  static override OPENID = DeblockingType.TYPE_121;
  static override TAG = TagType.RoleGSSkin;
  readonly skinType = SkinType.GodWeapon;
}
