/*
 * Sets up the shared skin page for formations. The static fields carry its title, icon, unlocking
 * and red dot, and skinType tells the base class which skins to show.
 */
import { ComSkinPanel } from '../../../actor/skin/ui/ComSkinPanel';
import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { TagType } from '../../../redpoint/constants/TagType';
import { SkinType } from '../../../shared/growth/SkinType';

/** The formations, which players know as treasures. */
export class NewZhenFaSkinPanel extends ComSkinPanel {
  static override NAME = '法宝';
  static override ICON = 'ui_fabao_fabao';
  static override OPENID = DeblockingType.TYPE_1009;
  static override TAG = TagType.ZhenFaSkinAct;
  readonly skinType = SkinType.ZhenFa;
}
