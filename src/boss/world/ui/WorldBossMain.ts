import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { skinned } from '../../../engine/ui/skin';
import { FubenSkin } from '../../../ui/framework/FubenSkin';
import { FullView } from '../../../ui/framework/FullView';
import { tabsOf } from '../../../ui/framework/TabViewData';
import { WorldBossPanel } from './WorldBossPanel';

/** The window of the world boss. */
export class WorldBossMain extends skinned(FullView, FubenSkin) {
  static override OPENID = DeblockingType.TYPE_1019;
  static GET_TAB_DATAS = () => tabsOf(WorldBossPanel);
}
