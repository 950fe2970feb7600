import { rowsOf } from '../../../config/tables';
import { GG } from '../../../core/registry/GG';
import { list } from '../../../engine/ui/List';
import { image } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skin, skinned } from '../../../engine/ui/skin';
import { BaseView } from '../../../ui/framework/BaseView';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import type { PetRelationRow } from '../../tables';

const GeneralYokeMainItemSkin = skin('GeneralYokeMainItemSkin', { height: 212 }, image('imgPic', whole));

/** Generals who strengthen each other; a tap tells how. */
export class GeneralYokeMainItem extends skinned(ItemRenderer<PetRelationRow>, GeneralYokeMainItemSkin) {
  protected override dataChanged(): void {
    this.imgPic.source = this.data.pic ?? '';
  }

  protected override addEvents(): void {
    this.AddClick(this, () => GG.ViewManager.open('GeneralYokeInfoWin', 0, this.data.id));
  }
}

const GeneralYokeMainSkin = skin(
  'GeneralYokeMainSkin',
  { width: 720, touchEnabled: false, touchThrough: true },
  scroller(
    { x: 22, width: 676, top: 10, bottom: 6 },
    list('list', { itemRenderer: GeneralYokeMainItem, gap: 12, paddingBottom: 6 }),
  ),
);

/** All groups of generals who strengthen each other by their stars. */
export class GeneralYokeMainPanel extends skinned(BaseView, GeneralYokeMainSkin) {
  static override ICON = 'ui_fy1_jb';
  static override NAME = '羁绊';
  static override TITLE = '羁绊';

  override OnOpen(): void {
    this.list.dataProvider = rowsOf(GG.Config.petRelationConfig);
  }
}
