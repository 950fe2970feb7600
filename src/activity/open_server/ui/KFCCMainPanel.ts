import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { GG } from '../../../core/registry/GG';
import { NewActivityShowConfig } from '../../../shared/activities/NewActivityShowConfig';
import { CreateTabViewData, type TabViewData } from '../../../ui/framework/TabViewData';
import { classNamed } from '../../../ui/framework/windowClasses';
import { ActivityGroupWin } from '../../ui/ActivityGroupWin';

/** Pages that are there beside those of activities, by the names under which others ask for them. */
const fixed = {
  lvGift: 'FuliLvGiftBagPanel',
  lianxuRecharge: 'LianXuRechargePanel',
  totalRecharge: 'TotalRechargePanel',
} as const;

const fixedPages = () => Object.values(fixed).map(classNamed);
const group = NewActivityShowConfig.KFHD_5;

/** The events at a server's opening. */
export class KFCCMainPanel extends ActivityGroupWin {
  static override OPENID = DeblockingType.TYPE_1113;
  static GET_TAB_DATAS = (): TabViewData[] => fixedPages().map((page) => CreateTabViewData(page));

  /** Opens it on one of its own pages, or on the activity whose parameter is the key. */
  static OpenWin(key: string, byParam: boolean): void {
    const [, ids] = NewActivityShowConfig.GetViewList(group);
    const at = byParam
      ? ids.findIndex((id) => NewActivityShowConfig.GetParam(id).typeText === key)
      : fixedPages().findIndex((page, place) => page.IsShowTar() && Object.keys(fixed)[place] === key);
    if (at < 0) GG.UserTips.InfoTip('活动未开启');
    else GG.ViewManager.open('KFCCMainPanel', byParam ? at : ids.length + at);
  }

  override OnOpen(tab = 0): void {
    super.OnOpen(tab, group);
  }

  protected override furtherTabs(): TabViewData[] {
    return fixedPages().map((page) => CreateTabViewData(page, undefined, !page.IsShowTar()));
  }
}
