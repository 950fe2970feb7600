import { GG } from '../../../../core/registry/GG';
import { Touch } from '../../../../engine/input/touch';
import { Component } from '../../../../engine/ui/Component';
import { image, label } from '../../../../engine/ui/parts';
import { part, skin, skinned } from '../../../../engine/ui/skin';
import { redPoint } from '../../../../ui/framework/skinParts';
import { itemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { UIHelper } from '../../../../ui/widgets/UIHelper';

const DailyBoxItemSkin = skin(
  'DailyBoxItemSkin',
  { width: 108, height: 118 },
  image('imgBox', { source: 'ui_rc_baoxiang', width: 92, height: 84, horizontalCenter: 0, y: 0 }),
  itemBaseNotName('item', { x: 58, y: 34, scaleX: 0.5, scaleY: 0.5, touchEnabled: false, touchChildren: false }),
  image('imgState', { horizontalCenter: 0, y: 30, width: 80, height: 34 }),
  redPoint({ right: 6, top: -4 }),
  label('labTarget', { look: 'outlined', horizontalCenter: 0, bottom: 0, wordWrap: false }),
);

/** A box for the points of a day: it is taken with a tap, and until then shows what is in it. */
export class DailyBoxItem extends skinned(Component, DailyBoxItemSkin) {
  /** 0 until it has one. */
  boxId = 0;

  constructor() {
    super();
    this.addEventListener(Touch.TAP, this._tapped, this);
  }

  setBoxInfo(box: number): void {
    this.boxId = box;
    const row = GG.Config.DailyActiveConfig?.[box];
    if (!row) return;
    const isTaken = GG.DailyModel.HasGainedActiveReward(box);
    const isReached = GG.DailyModel.IsActiveTargetDone(row.target);
    this.item.data = row.reward[0];
    this.item.visible = !isTaken;
    this.labTarget.text = row.target;
    UIHelper.setGray(this.imgBox, !isTaken);
    this.touchEnabled = this.touchChildren = !isTaken;
    this.redPoint.visible = isReached && !isTaken;
    this.imgState.source = isTaken ? 'ui_qrkh_yilingqu' : isReached ? 'ui_qrkh_kelingqu' : 'ui_qrkh_weidacheng';
    // A box that can be taken has its red dot; what is still to be earned needs no words.
    this.imgState.visible = isTaken;
  }

  private _tapped(): void {
    const row = GG.Config.DailyActiveConfig?.[this.boxId];
    if (!row || GG.DailyModel.HasGainedActiveReward(row.id)) return;
    if (GG.DailyModel.IsActiveTargetDone(row.target)) GG.DailyModel.SendGainActiveAward(row.id);
    else GG.ViewManager.open('DailyAwardView', row.reward, row.target);
  }
}

export const dailyBoxItem = part(DailyBoxItem);
