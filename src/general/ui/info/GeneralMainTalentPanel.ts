/*
 * Talent page of the window: a scrolling list of what a general learns at his stages. The
 * inherited `refresh` calls `showMore`, which hands the result of `talentsOf` to the list, and
 * `GeneralMainTalentItem` draws one entry. Browsing and the side buttons come from
 * `GeneralDetailPage`.
 */
import { column } from '../../../engine/ui/Group';
import { list } from '../../../engine/ui/List';
import { label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { panel } from '../../../ui/widgets/small/panel';
import type { NewGeneralInfo } from '../../NewGeneralInfo';
import { type Talent, talentsOf } from '../../talents';
import { detailSkin, GeneralDetailPage } from './GeneralDetailPage';

const GeneralMainTalentItemSkin = skin(
  'GeneralMainTalentItemSkin',
  {},
  column(
    { gap: 4, left: 8, right: 8, top: 8, bottom: 8 },
    label('labName', { look: 'heading' }),
    label('labText', { percentWidth: 100, lineSpacing: 6 }),
  ),
);

const [reached, waiting] = [0x58bc58, 0xdbd1c5];

/** A talent; green once the general has it. */
export class GeneralMainTalentItem extends skinned(ItemRenderer<Talent>, GeneralMainTalentItemSkin) {
  /**
   * The colour is set in both cases, so a renderer that is given another talent does not keep the
   * former one's green.
   */
  protected override dataChanged(): void {
    const { dec1, dec2, isAct } = this.data;
    this.labName.text = `[${dec1}]`;
    this.labText.text = dec2;
    this.labText.textColor = isAct ? reached : waiting;
  }
}

/**
 * Placed at `y: 614`, just below the upper half, and ends at 614 + 444 = 1058. The scroller starts
 * at 52 to leave room for the heading.
 */
const GeneralMainTalentSkin = detailSkin(
  'GeneralMainTalentSkin',
  panel(
    { x: 12, y: 614, width: 696, height: 444 },
    label({ text: '进阶天赋', look: 'heading', x: 24, y: 14 }),
    scroller(
      { left: 16, right: 16, top: 52, bottom: 14 },
      list('talents', { itemRenderer: GeneralMainTalentItem, gap: 2 }),
    ),
  ),
);

/** What a general learns at his stages. */
export class GeneralMainTalentPanel extends skinned(GeneralDetailPage, GeneralMainTalentSkin) {
  static override ICON = 'ui_tianfu_tianfu';
  static override NAME = '天赋';
  static override TITLE = '武将天赋';

  /**
   * A new list replaces the old one on each refresh, so nothing of the previous general remains.
   */
  protected override showMore(general: NewGeneralInfo): void {
    this.talents.dataProvider = talentsOf(general);
  }
}
