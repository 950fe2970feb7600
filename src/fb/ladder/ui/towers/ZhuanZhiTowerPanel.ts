/*
 * Configures TowerPanel for one of the towers: the statics describe the page, and the instance
 * field binds it to jobTower, through which its model, bands and window names are found.
 */
import { DeblockingType } from '../../../../core/deblocking/DeblockingType';
import { TagType } from '../../../../redpoint/constants/TagType';
import { HelpType } from '../../../../ui/framework/HelpType';
import { TowerPanel } from './TowerPanel';
import { jobTower } from './towers';

/** The tower of professions. */
export class ZhuanZhiTowerPanel extends TowerPanel {
  static override NAME = '职业塔';
  static override TITLE = '职业塔';
  static override ICON = 'ui_tyzy_bt_zyt';
  static override OPENID = DeblockingType.TYPE_2140;
  static override TAG = TagType.ZzTower;
  static override HELP = HelpType.ZHUANZHITOWER;

  protected readonly tower = jobTower;
}
