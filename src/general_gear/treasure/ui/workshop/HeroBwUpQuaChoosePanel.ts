/*
 * Offers the treasures of the bag that may serve as materials, and lets the player tick them one
 * by one. Each tap toggles a handle in the shared qualityUp state, from which both the ticks here
 * and the slots of HeroBwUpQualityPanel are drawn. Closing the popup only announces the choice by
 * a message, since the state already holds it.
 */
import { MessageDef } from '../../../../core/events/MessageDef';
import { GG } from '../../../../core/registry/GG';
import { button } from '../../../../engine/ui/Button';
import { gridList } from '../../../../engine/ui/List';
import { image } from '../../../../engine/ui/parts';
import { scroller } from '../../../../engine/ui/Scroller';
import { skin, skinned } from '../../../../engine/ui/skin';
import { pictures } from '../../../../engine/ui/theme';
import type { ItemData } from '../../../../shared/items/ItemData';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { PopupView, popupSkin } from '../../../../ui/framework/PopupView';
import { itemBaseNotName } from '../../../../ui/widgets/item/itemVariants';

/**
 * With touches off for the children, a tap on the icon reaches the row, whose click handler does
 * the toggling.
 */
const HeroBwUpQuaChooseListItemSkin = skin(
  'HeroBwUpQuaChooseListItemSkin',
  { width: 100, height: 100, touchChildren: false },
  itemBaseNotName('item', { x: 5, y: 5 }),
  image('imgChoose', { source: pictures.tick, right: 4, bottom: 4, width: 40, height: 40 }),
);

/** A treasure that a tap chooses or gives back. */
class HeroBwUpQuaChooseListItem extends skinned(ItemRenderer<ItemData>, HeroBwUpQuaChooseListItemSkin) {
  protected override addEvents(): void {
    this.AddClick(this, this._toggle);
  }

  protected override dataChanged(): void {
    this.item.data = this.data;
    // Materials are told apart by handle, not by item id, so two treasures of the same kind can be
    // ticked separately.
    this.imgChoose.visible = GG.HeroTreasureModel.qualityUp.chooseList.includes(this.data.handle);
  }

  private _toggle(): void {
    // toggle reports by its result whether the tap was accepted; when it was not, the player is
    // told that there are enough already.
    if (!GG.HeroTreasureModel.qualityUp.toggle(this.data.handle)) GG.UserTips.InfoTip('已足够');
  }
}

const HeroBwUpChooseSkin = popupSkin(
  'HeroBwUpChooseSkin',
  { title: '宝物选择' },
  scroller(
    { width: 540, height: 400 },
    gridList('list', { itemRenderer: HeroBwUpQuaChooseListItem, columns: 5, gap: 8, whenEmpty: '没有同品质的宝物' }),
  ),
  button('btnSure', { label: '确定', width: 220, height: 70 }),
);

/** The treasures of the bag that can be used up to raise another one. */
export class HeroBwUpQuaChoosePanel extends skinned(PopupView, HeroBwUpChooseSkin) {
  override OnOpen(handle = 0, quality = 0): void {
    super.OnOpen();
    this.follow(() => {
      // Takes the same handle and quality as the quick fill of HeroBwUpQualityPanel, so both draw
      // on the same candidates.
      this.list.dataProvider = GG.HeroTreasureModel.materialsFor(handle, quality);
    });
    this.AddClick(this.btnSure, () => this.CloseSelf());
  }

  /** However it is closed, the choice is made. */
  override OnClose(): void {
    GG.MessageCenter.dispatch(MessageDef.BAOWU_UP_QUA_CHOOSE);
  }
}
