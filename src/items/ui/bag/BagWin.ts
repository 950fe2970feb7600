import { skin, skinned } from '../../../engine/ui/skin';
import { commonWindowBg } from '../../../ui/framework/CommonWindowBg';
import { FullView } from '../../../ui/framework/FullView';
import { tabsOf } from '../../../ui/framework/TabViewData';
import { classNamed } from '../../../ui/framework/windowClasses';
import { BagEquipTypePanel } from './BagEquipTypePanel';
import { BagGeneralDebrisTypePanel } from './BagGeneralDebrisTypePanel';
import { BagGeneralTreasurePanel } from './BagGeneralTreasurePanel';
import { BagItemTypePanel } from './BagItemTypePanel';

const BagSkin = skin('BagSkin', {}, commonWindowBg('commonWindowBg'));

/** Everything that the player holds. */
export class BagWin extends skinned(FullView, BagSkin) {
  static GET_TAB_DATAS = () =>
    tabsOf(
      BagEquipTypePanel,
      BagItemTypePanel,
      BagGeneralDebrisTypePanel,
      BagGeneralTreasurePanel,
      'BagGeneralGemPanel',
    );

  override OnClose(): void {
    classNamed('MainBottomPanel').CloseNav(this);
  }
}
