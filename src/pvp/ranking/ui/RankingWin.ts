/*
 * Frames the rankings as a full view whose single tab is `RankingWinPanel`; the tab data is built
 * when `GET_TAB_DATAS` is called, not when the class loads.
 */
import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { skinned } from '../../../engine/ui/skin';
import { FubenSkin } from '../../../ui/framework/FubenSkin';
import { FullView } from '../../../ui/framework/FullView';
import { tabsOf } from '../../../ui/framework/TabViewData';
import { RankingWinPanel } from './RankingWinPanel';

/** The rankings of the server's players. */
export class RankingWin extends skinned(FullView, FubenSkin) {
  static override OPENID = DeblockingType.TYPE_86;
  static GET_TAB_DATAS = () => tabsOf(RankingWinPanel);
}
