/*
 * A row for one chapter: the boss's head, both names and a button that opens the detail window for
 * just this chapter. The row's data travels as the argument of that window's OnOpen, which then
 * starts from it instead of the present chapter.
 */
import { GG } from '../../../../core/registry/GG';
import { button } from '../../../../engine/ui/Button';
import { image, label } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { pictures } from '../../../../engine/ui/theme';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { whole } from '../../../../ui/framework/skinParts';
import { headOfBoss } from '../../chapters';
import type { Chapter } from '../../tables';

const EnemyItemSkin = skin(
  'EnemyItemSkin',
  { width: 556, height: 116 },
  image({ source: pictures.row, ...whole }),
  image('imgHead', { left: 14, verticalCenter: 0, width: 88, height: 88 }),
  label('lbChapter', { look: 'note', left: 122, top: 24, wordWrap: false }),
  label('lbName', { look: 'heading', left: 122, top: 56, wordWrap: false }),
  button('btnGo', { label: '查看', skinName: 'BlueButtonSkin', right: 16, verticalCenter: 0 }),
);

/** Who awaits the player at the end of a chapter. */
export class CustomItemPanle extends skinned(ItemRenderer<Chapter>, EnemyItemSkin) {
  override addEvents(): void {
    // The data is read at the tap, so a row that has been given another chapter opens the one it
    // shows now.
    this.AddClick(this.btnGo, () => GG.ViewManager.open('CustomDetailtPanle', this.data));
  }

  protected override dataChanged(): void {
    // Two names that are easy to mix up: name is the chapter's and goes in the small line, named
    // is the boss's and goes in the heading.
    const { name, named } = this.data;
    this.lbChapter.text = name;
    this.lbName.text = named;
    this.imgHead.source = headOfBoss(this.data);
  }
}
