import { GG } from '../../../core/registry/GG';
import type { DisplayObject } from '../../../engine/display/DisplayObject';
import { skin, skinned } from '../../../engine/ui/skin';
import { commonWindowBg } from '../../../ui/framework/CommonWindowBg';
import { FullView } from '../../../ui/framework/FullView';
import { CreateTabViewData, tabsOf } from '../../../ui/framework/TabViewData';
import { GeneralRebirthPanel } from '../dismiss/GeneralRebirthPanel';
import { GeneralResolvePanel } from '../dismiss/GeneralResolvePanel';
import { GeneralTransformPanel } from '../transform/GeneralTransformPanel';
import { GeneralCompMainPanel } from './GeneralCompMainPanel';

const GeneralCompWinSkin = skin('GeneralCompWinSkin', {}, commonWindowBg('commonWindowBg'));

/** Generals who rise by using up others, are dismissed, start anew, or become others. */
export class GeneralCompWin extends skinned(FullView, GeneralCompWinSkin) {
  static GET_TAB_DATAS = (window?: unknown) => [
    CreateTabViewData(GeneralCompMainPanel, { mContext: window }),
    ...tabsOf(GeneralResolvePanel, GeneralRebirthPanel),
    ...(GG.Config.petbaseConfig?.transformhide ? [] : tabsOf(GeneralTransformPanel)),
  ];

  /** The general whom the window is about, by his instance id; -1 for nobody. */
  mGendbId = -1;

  override OnOpen(dbid = -1): void {
    this.mGendbId = dbid;
    super.OnOpen();
  }

  /** What the tutorial points at. */
  GetGuideTarget(): Record<number, DisplayObject | undefined> {
    const { tabBar } = this.commonWindowBg;
    tabBar.validateNow();
    return { 1: tabBar.getElementAt(1) };
  }
}
