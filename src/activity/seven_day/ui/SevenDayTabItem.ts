import { GG } from '../../../core/registry/GG';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { redPoint, whole } from '../../../ui/framework/skinParts';
import type { ThemeTaskRow } from '../tables';

const BtnTab19Skin = skin(
  'BtnTab19Skin',
  { width: 152, height: 60 },
  image('background', { source: pictures.tab, ...whole }),
  label('labelDisplay', { look: 'light', horizontalCenter: 0, verticalCenter: 2, wordWrap: false }),
  redPoint({ right: 0, top: -4 }),
).withStates({ selected: { background: { source: pictures.tabChosen }, labelDisplay: { look: 'heading', size: 22 } } });

/** The tab of a page, described by its first task. */
export class SevenDayTabItem extends skinned(ItemRenderer<ThemeTaskRow | undefined>, BtnTab19Skin) {
  protected override dataChanged(): void {
    const { data } = this;
    this.labelDisplay.text = data?.themename ?? '';
    this.redPoint.visible = data !== undefined && GG.SevenDayThemeModel.tabRedPoint(data.day, data.themepage);
  }
}
