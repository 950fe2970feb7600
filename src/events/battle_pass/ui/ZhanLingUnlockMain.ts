import { LocationProperty } from '../../../core/host/LocationProperty';
import { GG } from '../../../core/registry/GG';
import { group } from '../../../engine/ui/Group';
import { skin, skinned } from '../../../engine/ui/skin';
import { commonDialog } from '../../../ui/framework/CommonDialog';
import { PagedPopup } from '../../../ui/framework/PagedPopup';
import { whole } from '../../../ui/framework/skinParts';
import { CreateTabViewData } from '../../../ui/framework/TabViewData';
import { PropTabBarSeItem } from '../../../ui/framework/tabItems';
import { ZhanLingBaseUnlock, ZhanLingHighUnlock } from './unlockPages';

const ZLUnlockMainSkin = skin(
  'ZLUnlockMainSkin',
  {},
  group(
    { width: 644, height: 540, horizontalCenter: 0, verticalCenter: -30 },
    commonDialog('commonDialog', { title: '进阶解锁', ...whole }),
  ),
);

/** Both offers of the season's pass; the smaller one goes with the first purchase. */
export class ZhanLingUnlockMain extends skinned(PagedPopup, ZLUnlockMainSkin) {
  static override CHECK_IS_CLOSE = LocationProperty.UnRecharge;
  static override TITLE = '进阶解锁';
  static GET_TAB_DATAS = (window?: unknown) => {
    const hasBought = window !== undefined && GG.ZhanLingModel.unlockType > 0;
    return [CreateTabViewData(ZhanLingHighUnlock), CreateTabViewData(ZhanLingBaseUnlock, undefined, hasBought)];
  };

  protected override initUI(): void {
    super.initUI();
    this.commonDialog.setTabItemSkin(PropTabBarSeItem);
  }
}
