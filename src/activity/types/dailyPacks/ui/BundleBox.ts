import { Component } from '../../../../engine/ui/Component';
import { rowList } from '../../../../engine/ui/List';
import { image, label } from '../../../../engine/ui/parts';
import { part, skin, skinned } from '../../../../engine/ui/skin';
import { pictures } from '../../../../engine/ui/theme';
import { whole } from '../../../../ui/framework/skinParts';
import { ItemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { dottedButton } from '../../../../ui/widgets/small/dottedButtons';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import type { ActivityType62Data, DailyPack } from '../ActivityType62Data';

export const bundleHeight = 156;

const BundleBoxSkin = skin(
  'BundleBoxSkin',
  { width: 696, height: bundleHeight },
  image({ source: pictures.rowChosen, ...whole }),
  label('lbName', { look: 'heading', size: 22, x: 18, y: 12, wordWrap: false }),
  rowList('rewards', { itemRenderer: ItemBaseNotName, gap: 8, x: 16, y: 46 }),
  image('imgLabel', { right: 24, y: 8, width: 148, height: 44 }),
  dottedButton('btnBuy', { x: 524, y: 66, width: 148 }),
  image('imgSoldOut', { source: 'tyzy_syicon_ysq', x: 540, y: 66, width: 116, height: 60 }),
);

/** All packs of a page at once. */
export class BundleBox extends skinned(Component, BundleBoxSkin) {
  private _row: DailyPack | undefined;

  /** What it shows, if the day has a bundle; the page counts from 0. */
  show(activity: ActivityType62Data, row: DailyPack | undefined, page = 0): void {
    this._row = row;
    this.visible = row !== undefined;
    if (!row) return;
    const { type, recharge, reward, lable, packname } = row;
    const canGet = activity.canGet(type);
    this.lbName.text = packname;
    this.imgLabel.source = lable;
    this.rewards.dataProvider = reward;
    this.imgSoldOut.visible = !canGet && activity.isSoldOut(row);
    this.btnBuy.visible = !this.imgSoldOut.visible;
    this.btnBuy.label = canGet ? '领取' : `${recharge}元`;
    UIHelper.ShowRedPoint(this.btnBuy, canGet);
    UIHelper.setGray(this.btnBuy, !activity.isLocked(row, page));
  }

  take(activity: ActivityType62Data): void {
    if (this._row) activity.take(this._row);
  }
}

export const bundleBox = part(BundleBox);
