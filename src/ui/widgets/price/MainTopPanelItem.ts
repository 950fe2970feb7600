/*
 * Lays out a bar entry with a picture, an amount, a "+" and a red point, and passes values
 * straight to those parts. It works out nothing and listens to nothing, so the owner must set the
 * amount again when it changes.
 */
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../framework/ItemRenderer';
import { redPoint } from '../../framework/skinParts';

/**
 * TopShowItem is built on this skin too and uses its parts by name, so renaming one here affects
 * both classes.
 */
export const MainTopPanelItemSkin = skin(
  'MainTopPanelItemSkin',
  { width: 168, height: 56 },
  image({ source: 'ui_input_bg', left: 18, right: 10, top: 9, bottom: 9 }),
  image('iconDisplay', { width: 44, height: 44, left: 0, verticalCenter: 0 }),
  label('labelDisplay', { look: 'number', left: 46, verticalCenter: 0, wordWrap: false }),
  image('imgAdd', { source: 'ui_tyzy_jiahao', width: 32, height: 32, right: 0, verticalCenter: 0, touchEnabled: true }),
  redPoint({ right: -6, top: 2 }),
);

/** An amount with its picture and, where there is more to be had, a "+". Its owner fills it. */
export class MainTopPanelItem extends skinned(ItemRenderer, MainTopPanelItemSkin) {
  set label(text: string | number) {
    this.labelDisplay.text = text;
  }
  set iconImg(picture: string) {
    this.iconDisplay.source = picture;
  }

  setAddBtn(isShown: boolean): void {
    this.imgAdd.visible = isShown;
  }

  showRedPoint(isShown: boolean): void {
    this.redPoint.visible = isShown;
  }
}

export const mainTopPanelItem = part(MainTopPanelItem);
