/*
 * Shows one daily reward box and answers taps on it. The parent calls setBoxInfo with a new entry
 * whenever the numbers change; the entry is kept, so that a tap acts on the state last drawn. The
 * box changes nothing in that entry itself: after a request to collect, it looks different only
 * once the parent passes new info.
 */
import type { RewardEntry } from '../../../core/helpers/Util';
import { GG } from '../../../core/registry/GG';
import { Touch } from '../../../engine/input/touch';
import { Component } from '../../../engine/ui/Component';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { redPoint } from '../../../ui/framework/skinParts';
import { itemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { UIHelper } from '../../../ui/widgets/UIHelper';

/** A box of the day: the activity that it needs, and how far the player has come. */
export interface ActivityBox {
  id: number;
  exp: number;
  reward: readonly RewardEntry[];
  curExp: number;
  /** Whether it can still be taken. */
  hasGet: boolean;
  /**
   * Whether today's activity has reached exp.
   */
  arrive: boolean;
}

const GangBoxItemSkin = skin(
  'GangBoxItemSkin',
  { width: 100, height: 134, touchEnabled: true, touchChildren: false },
  itemBaseNotName('imgBox', { horizontalCenter: 0, y: 0 }),
  image('imgGained', { source: 'ui_tyzy_ylq', width: 92, horizontalCenter: 0, y: 30 }),
  label('labActiveNum', { look: 'number', horizontalCenter: 0, bottom: 0, wordWrap: false }),
  redPoint({ right: 0, top: -4 }),
);

export class GangBoxItem extends skinned(Component, GangBoxItemSkin) {
  private _entry: ActivityBox | undefined;

  constructor() {
    super();
    this.addEventListener(Touch.TAP, this._tapped, this);
    // Starts hidden, and stays so until the parent supplies an entry.
    this.setBoxInfo(undefined);
  }

  setBoxInfo(box: ActivityBox | undefined): void {
    this._entry = box;
    UIHelper.SetVisible(this, box !== undefined);
    if (!box) return;
    const { reward, exp, arrive, hasGet } = box;
    // The icon stands for the first reward only; the preview opened by a tap gets the whole list.
    this.imgBox.data = reward[0];
    this.labActiveNum.text = String(exp);
    this.imgGained.visible = !hasGet;
    // The dot needs both: the box is reached and still to be taken. A box for 60 at an activity of
    // 40 is grey and has no dot.
    this.redPoint.visible = arrive && hasGet;
    UIHelper.SetGrayFilter(this.imgBox, !arrive);
  }

  private _tapped(): void {
    const box = this._entry;
    if (!box) return;
    // A box out of reach opens a preview, one already emptied gives a tip, and only one that is
    // reached and still full sends a request with its id.
    if (!box.arrive) GG.ViewManager.open('DailyAwardView', box.reward, box.exp, '活跃度');
    else if (!box.hasGet) GG.UserTips.showTips('奖励已领取');
    else GG.GangModel.sendGetProtectorEveryDataAward(box.id);
  }
}

export const gangBoxItem = part(GangBoxItem);
