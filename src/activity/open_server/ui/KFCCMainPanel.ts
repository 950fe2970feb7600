import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { GG } from '../../../core/registry/GG';
import type { PanelClass } from '../../../ui/framework/BaseView';
import { CreateTabViewData, type TabViewData } from '../../../ui/framework/TabViewData';
import { builtPages } from '../../../ui/framework/windowClasses';
import { NewActivityShowConfig } from '../../NewActivityShowConfig';
import { ActivityGroupWin } from '../../ui/ActivityGroupWin';
import { FuliLvGiftBagPanel } from './FuliLvGiftBagPanel';

/** Pages that are there beside those of activities, by the names under which others ask for them. */
const fixed = {
  lvGift: 'FuliLvGiftBagPanel',
  lianxuRecharge: 'LianXuRechargePanel',
  totalRecharge: 'TotalRechargePanel',
};

const isShown = (page: PanelClass): boolean => (page as PanelClass & { IsShowTar(): boolean }).IsShowTar();
const fixedPages = (): PanelClass[] => [FuliLvGiftBagPanel, ...builtPages(fixed.lianxuRecharge, fixed.totalRecharge)];
const group = NewActivityShowConfig.KFHD_5;

/** The events at a server's opening. */
export class KFCCMainPanel extends ActivityGroupWin {
  static override OPENID = DeblockingType.TYPE_1113;
  static GET_TAB_DATAS = (): TabViewData[] => fixedPages().map((page) => CreateTabViewData(page));

  /** Opens it on one of its own pages, or on the activity whose parameter is the key. */
  static OpenWin(key: string, byParam: boolean): void {
    const [, ids] = NewActivityShowConfig.GetViewList(group);
    const pages = fixedPages();
    const at = byParam
      ? ids.findIndex((id) => NewActivityShowConfig.GetParam(id).typeText === key)
      : pages.findIndex((page) => isShown(page) && page.name === new Map(Object.entries(fixed)).get(key));
    if (at < 0) GG.UserTips.InfoTip('活动未开启');
    else GG.ViewManager.open('KFCCMainPanel', byParam ? at : ids.length + at);
  }

  override OnOpen(tab = 0): void {
    super.OnOpen(tab, group);
  }

  protected override furtherTabs(): TabViewData[] {
    return fixedPages().map((page) => CreateTabViewData(page, undefined, !isShown(page)));
  }
}
