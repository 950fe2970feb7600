/*
 * Frames the recharge page with a list of entries at its side. The tabs are set once the skin's
 * children exist, opening selects one of them, and a tap on the list hands control to the page,
 * which reads its offers again.
 */
import { list } from '../../../engine/ui/List';
import { skin, skinned } from '../../../engine/ui/skin';
import { BaseListView } from '../../../ui/framework/BaseListView';
import { CreateTabViewData } from '../../../ui/framework/TabViewData';
import { GangButtonItem } from './GangButtonItem';
import { RechargeWin } from './RechargeWin';

const RechargeMainInfoSkin = skin(
  'RechargeMainInfoSkin',
  {},
  list('tabList', { itemRenderer: GangButtonItem, gap: 4, x: 12, y: 10 }),
);

/** Ways to recharge, listed beside the chosen one. */
export class RechargeMainWin extends skinned(BaseListView, RechargeMainInfoSkin) {
  static override NAME = '充值';
  static override TITLE = '充值';
  static override ICON = 'zzdt_cz';
  static override SCREEN_FULL = true;
  /**
   * The copy changes the tab's name alone; the window's title stays as it is.
   */
  static GET_TAB_DATAS = () => [{ ...CreateTabViewData(RechargeWin), name: '单笔充值' }];

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.SetTabView(RechargeMainWin.GET_TAB_DATAS());
    // Distances from top and bottom take the place of the percentage height, which leaves 70 above
    // the page.
    Object.assign(this.getTabView(), { percentHeight: Number.NaN, top: 70, bottom: 0 });
  }

  override OnOpen(entry = 0): void {
    super.OnOpen();
    this.SetTabIndex(entry);
    this.AddItemClick(this.tabList, this.UpdateContent);
  }

  UpdateContent(): void {
    (this.GetCurViewStackElement() as RechargeWin | undefined)?.UpdateContent();
  }
}
