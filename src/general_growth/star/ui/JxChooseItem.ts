import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { column, grid, group, row } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { away, whole } from '../../../ui/framework/skinParts';
import { ItemBase } from '../../../ui/widgets/item/ItemBase';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import type { JxVO } from '../JxVO';
import { jiangXingIcon } from './JiangXingIcon';

const JxChooseItemSkin = skin(
  'JxChooseItemSkin',
  { width: 588 },
  image({ source: pictures.row, ...whole }),
  column(
    { gap: 0 },
    group(
      { width: 588, height: 132 },
      jiangXingIcon('icon', { x: 14, y: 10 }),
      column(
        { gap: 8, x: 146, verticalCenter: 0 },
        label('labName', { wordWrap: false }),
        row(
          { gap: 14 },
          label('labLv', { look: 'note', wordWrap: false }),
          label('labPower', { look: 'note', wordWrap: false }),
        ),
      ),
      row(
        'buttons',
        { gap: 8, align: 'center', right: 14, verticalCenter: 0 },
        button('btnMore', { skinName: 'RightButtonSkin', width: 60, height: 60, anchorOffsetX: 30, anchorOffsetY: 30 }),
        button('btnWear', { label: '佩戴', minWidth: 0, width: 116, height: 62 }),
      ),
    ),
    grid('gpAttrs', { columns: 2, horizontalGap: 40, paddingLeft: 146, paddingBottom: 14, ...away }),
  ),
);

/** A star to choose. The arrow unfolds what it gives, and folds the others. */
export class JxChooseItem extends skinned(ItemRenderer<{ star: JxVO; type: number }>, JxChooseItemSkin) {
  /** The star that the player has unfolded, by its handle. */
  private _unfolded = 0;

  /** The star that is worn now can only be looked at. */
  set specific(isOn: boolean) {
    UIHelper.SetVisible(this.buttons, !isOn);
    UIHelper.SetVisible(this.gpAttrs, isOn);
  }

  protected override addEvents(): void {
    this.AddClick(this.btnMore, () => {
      const isOpen = this.gpAttrs.visible;
      for (const row of this.parent?.children ?? []) if (row instanceof JxChooseItem) row._unfold(false);
      this._unfold(!isOpen);
    });
    this.AddClick(this.btnWear, () => {
      const { star: info, type } = this.data;
      GG.MessageCenter.dispatch(MessageDef.JIANG_XING_CHOOSE_DATA, { type, info });
      GG.ViewManager.close('JiangXingChoosePanel');
    });
  }

  protected override dataChanged(): void {
    const { star } = this.data;
    this.icon.data = star;
    this.icon.labName.text = '';
    this.labName.text = star.itemConfig?.name;
    ItemBase.SetColor(this.labName, star.quality);
    this.labLv.text = `等 级：${star.lv}`;
    this.labPower.text = `战斗力：${star.power}`;
    UIHelper.SetGroupAttrs(this.gpAttrs, star.getAllAttrs());
    if (this.buttons.visible) this._unfold(this._unfolded === star.pos);
  }

  private _unfold(isOn: boolean): void {
    this._unfolded = isOn ? this.data.star.pos : 0;
    UIHelper.SetVisible(this.gpAttrs, isOn);
    this.btnMore.rotation = isOn ? 90 : 0;
  }
}

export const jxChooseItem = part(JxChooseItem);
