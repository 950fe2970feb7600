/*
 * Shows in a popup the range that each attribute can have in the tiers of one quality. Opening it
 * with a quality picks that quality's rows from the tables and hands them to the list, which draws
 * one item for each tier. An item works from its row alone, so the popup keeps no state of its
 * own.
 */
import { rowsOf } from '../../../config/tables';
import { AttributeData } from '../../../core/attr/AttributeData';
import { GG } from '../../../core/registry/GG';
import { group } from '../../../engine/ui/Group';
import { list } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { whole } from '../../../ui/framework/skinParts';
import type { TierRow } from '../tables';
import { tierColor, tierNames } from './treasureTexts';

/**
 * No height is set, only margins above and below `labAttrs`, because the number of its lines
 * depends on the tier.
 */
const HeroBwAttrsPreviewItemSkin = skin(
  'HeroBwAttrsPreviewItemSkin',
  { minWidth: 540 },
  image({ source: pictures.row, ...whole }),
  image('imgTitle', { x: 14, y: 14, width: 120, height: 36 }),
  label('labTitle', { look: 'outlined', x: 14, y: 19, width: 120, textAlign: 'center' }),
  label('labAttrs', { left: 170, top: 16, bottom: 16, width: 340, lineSpacing: 8 }),
);

/** What attributes can be in a tier. */
class HeroBwAttrsPreviewItem extends skinned(ItemRenderer<TierRow>, HeroBwAttrsPreviewItemSkin) {
  protected override dataChanged(): void {
    const { id, atter1 } = this.data;
    // Tiers count from 1 but the names from 0, so tier 1 takes `tierNames[0]`. A tier without a
    // name gets an empty title.
    this.labTitle.text = tierNames[id - 1] ?? '';
    // The picture's name ends in the tier's id, so a new tier needs a picture of its own.
    this.imgTitle.source = `ui_jcsx_bg1_${id}`;
    const range = (type: number, [lowest, highest]: readonly [number, number]) =>
      `${AttributeData.getAttrStrByType(type)} ${lowest}~${highest}`;
    // One line for each attribute, its name followed by the range: lowest 10 and highest 20 read
    // as `10~20`.
    this.labAttrs.text = atter1.map(({ type, value }) => range(type, value)).join('\n');
    this.labAttrs.textColor = tierColor(id);
  }
}

const HeroBwAttrsPreviewSkin = popupSkin(
  'HeroBwAttrsPreviewSkin',
  { title: '属性预览' },
  group({ width: 548, height: 700 }, scroller(whole, list('list', { itemRenderer: HeroBwAttrsPreviewItem, gap: 8 }))),
);

/** What the attributes of treasures of a quality can be. */
export class HeroBwAttrsPreviewPanel extends skinned(PopupView, HeroBwAttrsPreviewSkin) {
  override OnOpen(quality = 0): void {
    super.OnOpen();
    // The optional steps cover a table that isn't there and a quality without rows, such as the
    // default 0.
    this.list.dataProvider = rowsOf(GG.Config.baowuAtterConfig?.[quality]);
  }
}
