import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { FubenSkin } from '../../../ui/framework/FubenSkin';
import { FullView } from '../../../ui/framework/FullView';
import { tabsOf } from '../../../ui/framework/TabViewData';
import { HeroBwMainPanel, type TreasureAim } from './workshop/HeroBwMainPanel';

const recasting = 2;

/** The workshop of the treasures. */
export class HeroTreasureWin extends skinned(FullView, FubenSkin) {
  static override OPENID = DeblockingType.TYPE_2103;
  static override TAG = TagType.HeroBw;
  static GET_TAB_DATAS = () => tabsOf(HeroBwMainPanel);

  override readonly resumes = true;

  /** The page, and the handle with which it begins; recasting has one of its own, as it takes worn treasures, too. */
  override OnOpen(tab = 0, handle = 0, recastHandle = 0): void {
    this.showPages(0, aimOf(tab, handle, recastHandle));
  }

  override OnResume(tab = 0, handle = 0, recastHandle = 0): void {
    super.OnResume();
    this.commonWindowBg.GetViewByClassType(HeroBwMainPanel)?.aimAt(aimOf(tab, handle, recastHandle));
  }
}

const aimOf = (tab: number, handle: number, recastHandle: number): TreasureAim => ({
  tab,
  handle: tab === recasting ? recastHandle : handle,
});
