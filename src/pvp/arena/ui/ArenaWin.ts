import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { skinned } from '../../../engine/ui/skin';
import { FubenSkin } from '../../../ui/framework/FubenSkin';
import { FullView } from '../../../ui/framework/FullView';
import { tabsOf } from '../../../ui/framework/TabViewData';

/** Where players fight each other: in the arena of their server, in that of all servers, and on the season's ladder. */
export class ArenaWin extends skinned(FullView, FubenSkin) {
  static override OPENID = DeblockingType.TYPE_42;
  static GET_TAB_DATAS = () => tabsOf('ArenaInfoPanel', 'ArenaWorldPanel', 'UnparalleledPanle', 'DFRankPanle');
}
