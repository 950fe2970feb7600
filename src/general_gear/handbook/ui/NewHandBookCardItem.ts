import { ResDataPath } from '../../../assets/ResDataPath';
import { GG } from '../../../core/registry/GG';
import { row } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { redPoint } from '../../../ui/framework/skinParts';
import type { NewHandbookCardInfo } from '../NewHandbookCardInfo';
import { NewHandbookConst } from '../NewHandbookConst';

const inside = { left: 6, right: 6, top: 6, bottom: 6 } as const;

const NewHandBookCardSkin = skin(
  'NewHandBookCardSkin',
  { width: 200, height: 280 },
  image('imgCard', inside),
  image('imgBottom', { left: 8, right: 8, bottom: 8, height: 44 }),
  row(
    'gpStar',
    { gap: 4, align: 'center', right: 16, top: 14 },
    image({ source: 'ui_wj_xingxinghuang', width: 30, height: 30 }),
    label('labStar', { look: 'outlined', wordWrap: false }),
  ),
  image('imgMask', { source: 'ui_tyzy_hd', alpha: 0.6, ...inside }),
  label('labName', { horizontalCenter: 0, bottom: 16, stroke: 2, maxWidth: 176, wordWrap: false }),
  image('imgFrame', { left: 0, right: 0, top: 0, bottom: 0 }),
  redPoint({ right: -2, top: -4 }),
);

/** A card of the handbook; a tap shows what can be done with it. */
export class NewHandBookCardItem extends skinned(ItemRenderer<NewHandbookCardInfo>, NewHandBookCardSkin) {
  protected override dataChanged(): void {
    const card = this.data;
    const quality = card.GetQaulity();
    this.imgFrame.source = NewHandbookConst.CARD_BG_STR[quality] ?? '';
    this.imgBottom.source = NewHandbookConst.CARD_BOTTOM_STR[quality] ?? '';
    this.imgCard.source = ResDataPath.GetTuJianImgPath(card.cardPic);
    this.labName.text = card.cardName;
    this.labName.textColor = NewHandbookConst.CARD_NAME_COLOR[quality] ?? 0;
    this.labName.strokeColor = NewHandbookConst.CARD_NAME_STROKE_COLOR[quality] ?? 0;
    this.labStar.text = card.starLv;
    this.showActive(card.IsUnlock());
    this.redPoint.visible = card.IsRed();
  }

  protected showActive(isActive: boolean): void {
    this.gpStar.visible = isActive;
    this.imgMask.visible = !isActive;
  }

  protected override addEvents(): void {
    this.AddClick(this, () => GG.ViewManager.open('NewHandbookUpStarPanel', this.data));
  }
}

/** Base of cards that are only looked at; the button beside them has the red dot. */
abstract class ShownCard extends NewHandBookCardItem {
  protected override dataChanged(): void {
    super.dataChanged();
    this.redPoint.visible = false;
  }

  protected override addEvents(): void {}
}

export class NewHandbookCardInactiveItem extends ShownCard {
  protected override showActive(): void {
    super.showActive(false);
  }
}

export class NewHandbookCardUpStarItem extends ShownCard {
  protected override showActive(): void {
    super.showActive(true);
  }
}

export const newHandbookCardInactiveItem = part(NewHandbookCardInactiveItem);
export const newHandbookCardUpStarItem = part(NewHandbookCardUpStarItem);
