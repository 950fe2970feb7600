/*
 * Lists the soul levels of one slot in a popup and marks how far the slot has come. The panel
 * joins each table row with the reached level, and the renderer derives everything it draws from
 * that pair, so a cell needs no access to the model.
 */
import { rowsOf } from '../../../config/tables';
import { GG } from '../../../core/registry/GG';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { list } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import type { DeitySoulRow } from '../tables';

/**
 * Level 1 takes index 0. The length also serves as the highest level when the next one is marked.
 */
const stars = ['pojun', 'qisha', 'lianzhen', 'ziwei', 'tianfu', 'tanlang', 'wuqu', 'tianxiang'];

const DeitySoulCellSkin = skin(
  'DeitySoulCellSkin',
  { width: 540, height: 84 },
  image('imgNext', { source: pictures.rowChosen, left: 0, right: 0, top: 0, bottom: 14 }),
  image('icon', { x: 14, y: 4, width: 60, height: 60 }),
  image('segment', { x: 38, y: 68, width: 12, height: 18 }),
  label('lbDesc', { x: 96, y: 22, width: 430 }),
);

interface SoulLevel {
  row: DeitySoulRow;
  /** What the slot has reached. */
  soul: number;
  /**
   * The last cell has no successor, so its connecting segment is hidden.
   */
  isLast: boolean;
}

/** What a level of the soldier's soul unlocks. */
export class NewDeityEquipAttrItem extends skinned(ItemRenderer<SoulLevel>, DeitySoulCellSkin) {
  protected override dataChanged(): void {
    const { row, soul, isLast } = this.data;
    this.icon.source = `ui_sz_zl_${stars[row.level - 1]}`;
    this.lbDesc.textFlow = TextFlowMaker.generateTextFlow(row.desc ?? '');
    // With level 3 reached, rows 1 to 3 are opaque and the others half transparent.
    this.icon.alpha = this.lbDesc.alpha = row.level > soul ? 0.5 : 1;
    // Marks the level to be reached next: row 1 at soul 0, row 4 at soul 3. The minimum keeps row
    // 8 marked once level 8 is reached.
    this.imgNext.visible = row.level === Math.min(soul + 1, stars.length);
    this.segment.visible = !isLast;
    // A segment leads to the following level, so at soul 3 those of rows 1 and 2 are filled and
    // that of row 3 is not.
    this.segment.source = row.level < soul ? pictures.barYellow : pictures.barTrack;
  }
}

const NewDeityEquipSoulAttrSkin = popupSkin(
  'NewDeityEquipSoulAttrSkin',
  { title: '兵魂属性' },
  list('levels', { itemRenderer: NewDeityEquipAttrItem }),
);

/** The levels of the soldier's soul, and how far that of a slot has come. */
export class NewDeityEquipSoulAttrPanel extends skinned(PopupView, NewDeityEquipSoulAttrSkin) {
  override OnOpen(pos = 0): void {
    super.OnOpen();
    // Level 0 unlocks nothing to list and would look up index -1 in `stars`.
    const rows = rowsOf(GG.Config.DeityBHunConfig?.[pos]).filter(({ level }) => level);
    this.follow(() => {
      // Read inside the callback, unlike the rows, because the level can change while the table
      // stays the same.
      const soul = GG.DeityEquipModel.GetDeityEquipData(pos)?.soulLv ?? 0;
      this.levels.dataProvider = rows.map((row, index) => ({ row, soul, isLast: index === rows.length - 1 }));
    });
  }
}
