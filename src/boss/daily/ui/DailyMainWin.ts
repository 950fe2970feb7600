import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import type { DisplayObject } from '../../../engine/display/DisplayObject';
import { skin, skinned } from '../../../engine/ui/skin';
import { commonWindowBg } from '../../../ui/framework/CommonWindowBg';
import { FullView } from '../../../ui/framework/FullView';
import { CreateTabViewData, tabsOf } from '../../../ui/framework/TabViewData';
import { DailyActPreview } from './calendar/DailyActPreview';
import { MainActivityPanel } from './calendar/MainActivityPanel';
import { DailyOfficialPanel } from './official/DailyOfficialPanel';
import { DailyInfoPanel } from './tasks/DailyInfoPanel';

const DailyMainSkin = skin('DailyMainSkin', {}, commonWindowBg('commonWindowBg'));

/** Where a player looks each day: his tasks, what happens today and this week, and his office. */
export class DailyMainWin extends skinned(FullView, DailyMainSkin) {
  static override OPENID = DeblockingType.TYPE_48;
  static GET_TAB_DATAS = () => [
    ...tabsOf(DailyInfoPanel, MainActivityPanel),
    CreateTabViewData(DailyActPreview, { windowTitle: '活动周历' }),
    ...tabsOf(DailyOfficialPanel),
  ];

  GetGuideTarget(): Record<number, DisplayObject | undefined> {
    const { tabBar } = this.commonWindowBg;
    tabBar.validateNow();
    return { 3: tabBar.getElementAt(3) };
  }
}
