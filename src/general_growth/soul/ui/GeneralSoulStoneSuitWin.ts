/*
 * Lists in a popup what the stones of a soul give together at each level and marks the level that
 * is in force. The window finds the soul by the id given on opening, rounds its common stone level
 * down to a step and compares every table row with the result. The rows are then painted by items
 * that know only their config and one flag.
 */
import { rowsOf } from '../../../config/tables';
import type { Attribute } from '../../../core/attr/AttributeData';
import { GG } from '../../../core/registry/GG';
import { row } from '../../../engine/ui/Group';
import { list } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { whole } from '../../../ui/framework/skinParts';
import { Color } from '../../../ui/widgets/Color';
import { UIHelper } from '../../../ui/widgets/UIHelper';

/**
 * The table row goes along unchanged; only the flag depends on the soul.
 */
interface Suit {
  config: { level: number; attrpower: readonly Attribute[] };
  isCur: boolean;
}

const GeneralSoulStoneSuitItemSkin = skin(
  'GeneralSoulStoneSuitItemSkin',
  { width: 560, height: 96 },
  image('imgBG', { source: pictures.row, ...whole }),
  label('labTitle', { look: 'heading', x: 18, y: 12, wordWrap: false }),
  row('grpAttr', { gap: 22, x: 18, y: 48 }),
);

/** What all stones give at a level; green where they are. */
class GeneralSoulStoneSuitItem extends skinned(ItemRenderer<Suit>, GeneralSoulStoneSuitItemSkin) {
  protected override dataChanged(): void {
    const { config, isCur } = this.data;
    this.labTitle.text = `全部符石+${config.level}`;
    // White is set explicitly, since an item that was green can be given another row.
    this.labTitle.textColor = isCur ? Color.l_green_2 : Color.White1Color;
    UIHelper.SetGroupAttrs(this.grpAttr, config.attrpower);
  }
}

const GeneralSoulStoneSuitSkin = popupSkin(
  'GeneralSoulStoneSuitSkin',
  { title: '符石大师', width: 640 },
  scroller({ width: 568, height: 520 }, list('list', { itemRenderer: GeneralSoulStoneSuitItem, gap: 8, padding: 4 })),
);

/**
 * Distance between two levels in the table of bonuses. It has to agree with that table, or the
 * comparison in _show finds no row.
 */
const step = 10;

/** What the stones of a soul give together. */
export class GeneralSoulStoneSuitWin extends skinned(PopupView, GeneralSoulStoneSuitSkin) {
  override OnOpen(soulId = 0): void {
    super.OnOpen();
    // The id stays in the closure, so each run of _show reads fresh data for the same soul.
    this.follow(() => this._show(soulId));
  }

  private _show(soulId: number): void {
    const soul = GG.GeneralSoulModel.GetInfoById(soulId);
    // Rounds down to a full step: 27 gives 10 * floor(2.7) = 20, and 7 gives 0. A soul without
    // info counts as 0.
    const reached = step * Math.floor((soul?.GetCurStoneSuitLevel() ?? 0) / step);
    const rows = soul ? rowsOf(GG.Config.fushiAttrConfig) : [];
    // Tests for equality, so at most the row of the current step is green: at 20 the row for level
    // 10 is white again, although it has been passed.
    this.list.dataProvider = rows.map((config): Suit => ({ config, isCur: config.level === reached }));
  }
}
