/*
 * Shows the guild's history as a scrolling list on a parchment picture. The window hands the
 * model's records to the list, and the row class turns each into a line of formatted text. The
 * wording comes from gangRecordInfo, so this code decides only the look. The window sends no
 * request of its own.
 */
import { GG } from '../../../core/registry/GG';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { group } from '../../../engine/ui/Group';
import { list } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { LayerManager } from '../../../ui/framework/LayerManager';
import { popupSkin } from '../../../ui/framework/PopupView';
import { whole } from '../../../ui/framework/skinParts';
import type { GangHistory } from '../../GangRecordInfo';
import { GuildPopup } from '../GuildPopup';

/** The texts' colours are chosen for parchment. */
const ink = 0x84400f;

const GangRecordItemSkin = skin(
  'GangRecordItemSkin',
  { width: 600, height: 56 },
  image('bg_image', { source: 'ui_dl_jiludi', ...whole }),
  label('desc_txt', { textColor: ink, x: 16, verticalCenter: 0, wordWrap: false }),
);

/** Somebody came, went, or rose. */
export class GangRecordItem extends skinned(ItemRenderer<GangHistory>, GangRecordItemSkin) {
  protected override dataChanged(): void {
    const { type, time, name1 } = this.data;
    // Rows 1, 3, 5 get the darker strip and rows 0, 2, 4 none. It is set both ways on each change,
    // so a row that is given other data does not keep the strip of its former position.
    this.bg_image.visible = this.itemIndex % 2 === 1;
    // The model composes the line from type, time and name as marked-up text; it has to pass
    // through TextFlowMaker, or the marks would not become styles.
    const line = GG.GangModel.gangRecordInfo.getTypeName(type, time, name1);
    this.desc_txt.textFlow = TextFlowMaker.generateTextFlow(line);
  }
}

/**
 * The label for an empty list comes after the scroller and so lies above it, in the middle of the
 * same group. Its visibility is decided in _show.
 */
const GangRecordListSkin = popupSkin(
  'GangRecordListSkin',
  { title: '联盟记录', width: 680 },
  group(
    { width: 608, height: 820 },
    image({ source: 'ui_dl_jilu', ...whole }),
    scroller({ left: 4, right: 4, top: 8, bottom: 8 }, list('recordlist', { itemRenderer: GangRecordItem, gap: 2 })),
    label('lbEmpty', { text: '暂无记录', textColor: ink, horizontalCenter: 0, verticalCenter: 0 }),
  ),
);

/** Who came to the guild and who left it. */
export class GangRecordListWin extends skinned(GuildPopup, GangRecordListSkin) {
  static override LAYER_LEVEL = LayerManager.UI_Main;

  override OnOpen(): void {
    super.OnOpen();
    // Nothing else calls _show, so follow is what fills the list on opening.
    this.follow(this._show);
  }

  private _show(): void {
    const { historyRecords } = GG.GangModel.gangRecordInfo;
    // The list receives the model's own array in the model's order. Sorting or reversing it here
    // would alter the model, so take a copy first.
    this.recordlist.dataProvider = historyRecords;
    // Set on each run, so the label disappears again when records arrive after an empty start.
    this.lbEmpty.visible = !historyRecords.length;
  }
}
