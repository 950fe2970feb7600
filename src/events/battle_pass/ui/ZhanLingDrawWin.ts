/*
 * Joins the draw and the ranking as two tabs in the common frame of the pass windows. The base
 * class is given the page to open and does the rest; only the tabs, the opening condition and the
 * title are set here.
 */
import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { skin, skinned } from '../../../engine/ui/skin';
import { tabsOf } from '../../../ui/framework/TabViewData';
import { PassWindow, passFrame } from './PassWindow';
import { ZhanLingDraw } from './ZhanLingDraw';
import { ZhanLingRank } from './ZhanLingRank';

const ZhanLingDrawWinSkin = skin('ZhanLingDrawWinSkin', {}, passFrame());

/** What the coins of the pass are for, and who has come furthest. */
export class ZhanLingDrawWin extends skinned(PassWindow, ZhanLingDrawWinSkin) {
  static override OPENID = DeblockingType.TYPE_1114;
  static GET_TAB_DATAS = () => tabsOf(ZhanLingDraw, ZhanLingRank);

  override OnOpen(page = 0): void {
    super.OnOpen(page);
    // One title serves both tabs, so it is set once on opening.
    this.imgTitle.source = 'ui_zl_bgzi_cj';
  }
}
