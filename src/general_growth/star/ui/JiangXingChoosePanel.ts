import { list } from '../../../engine/ui/List';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import type { ItemData } from '../../../shared/items/ItemData';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { JxVO } from '../JxVO';
import { starsInBag } from '../materials';
import { JxChooseData } from './JxChooseData';
import { JxChooseItem, jxChooseItem } from './JxChooseItem';

const JxChoosePanelSkin = popupSkin(
  'JxChoosePanelSkin',
  { width: 660, gap: 14 },
  jxChooseItem('current', { specific: true }),
  scroller(
    { width: 596, height: 640 },
    list('list', {
      itemRenderer: JxChooseItem,
      gap: 8,
      padding: 4,
      virtual: false,
      whenEmpty: '暂无可佩戴的将星，可前往观星获得',
    }),
  ),
);

/** Stars of the bag that can go into a slot, the strongest first. */
export class JiangXingChoosePanel extends skinned(PopupView, JxChoosePanelSkin) {
  override OnOpen(data = new JxChooseData(), place = 0): void {
    super.OnOpen();
    this.commonDialog.title = data.titleName;
    UIHelper.SetVisible(this.current, data.curEquipInfo !== undefined);
    this.follow(() => this._show(data, place));
  }

  private _show({ curEquipInfo, type, filterFun }: JxChooseData, place: number): void {
    if (curEquipInfo) this.current.data = { star: curEquipInfo, type };
    const choices = starsInBag()
      .map((item) => ({ item, star: JxVO.parseBagItemData(item), type }))
      .filter(({ star }) => filterFun(star, place))
      .sort((one, other) => weightOf(other) - weightOf(one));
    this.list.dataProvider = choices;
  }
}

function weightOf({ item, star }: { item: ItemData; star: JxVO }): number {
  return item.configID + 1000 * (star.power || item.itemConfig.quality);
}
