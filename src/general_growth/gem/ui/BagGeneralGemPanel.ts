import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import type { ListItemEvent } from '../../../engine/ui/events';
import { skinned } from '../../../engine/ui/skin';
import { BagType } from '../../../items/constants/BagType';
import { BagPage, bagGrid, bagSkin } from '../../../items/ui/bag/BagPage';
import { GeneralGemItemData } from '../GeneralGemItemData';
import { GeneralGemShowItem } from './GeneralGemShowItem';

const BagGemSkin = bagSkin(
  'BagGemSkin',
  bagGrid(16, 120, GeneralGemShowItem),
  button('btnResolve', { label: '分解', width: 240, height: 72, horizontalCenter: 0, bottom: 28 }),
);

/** Gems of the generals. */
export class BagGeneralGemPanel extends skinned(BagPage, BagGemSkin) {
  static override TITLE = '武将宝石';
  static override NAME = '武将宝石';
  static override ICON = 'ui_tyzy_bt_wjbs';

  override OnOpen(): void {
    super.OnOpen();
    this.AddItemClick(this.list, this._choose);
    this.AddClick(this.btnResolve, () => GG.ViewManager.open('GeneralGemResolvePanel'));
  }

  protected override listItems(): GeneralGemItemData[] {
    return GG.UserBag.getItemListByType(BagType.GENERAL_GEM).map((gem) => new GeneralGemItemData(0, 0, gem));
  }

  protected override marksOf(cell: GeneralGemItemData | undefined): readonly unknown[] {
    const { handle, gemId, gemLv, gemStar } = cell?.gemData ?? {};
    return [handle, gemId, gemLv, gemStar];
  }

  /** Nothing stays chosen. */
  private _choose({ item }: ListItemEvent<GeneralGemItemData | undefined>): void {
    this.list.selectedIndex = -1;
    if (item) GG.ViewManager.open('GeneralGemTips', item, false, true);
  }
}
