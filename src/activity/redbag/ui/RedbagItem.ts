/*
 * Draws the red packet of one day and opens it on a tap. `dataChanged` derives the marks from the
 * day's record and the running day, while `_open` checks the same activity again before it asks
 * the server. Indexes run from 0, but the activity and the server call take days from 1.
 */
import { GG } from '../../../core/registry/GG';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import type { ActivityType5Data } from '../../types/redPackets/ActivityType5Data';

export const packetSize = { width: 142, height: 160 } as const;
export const packets = 7;

const RedbagItemSkin = skin(
  'RedbagItemSkin',
  { ...packetSize, touchChildren: false },
  image({ source: pictures.panel, ...whole }),
  image({ source: 'ui_dlhb_hb', width: 84, height: 84, horizontalCenter: 0, y: 14 }),
  label('lbDesc', { look: 'body', size: 20, horizontalCenter: 0, y: 114, wordWrap: false }),
  image('imgMask', { source: 'ui_tyzy_hd', alpha: 0.5, ...whole }),
  image('imgReward', { source: 'ui_dlhb_ktx', width: 68, height: 34, right: 0, y: 0 }),
  image('imgGained', { source: 'tyzy_syicon_ylq', width: 110, height: 52, horizontalCenter: 0, y: 40 }),
);

interface Packet {
  /** The day, from 0. */
  index: number;
  activity: ActivityType5Data;
}

/** The red packet of a day. */
export class RedbagItem extends skinned(ItemRenderer<Packet>, RedbagItemSkin) {
  protected override addEvents(): void {
    this.AddClick(this, this._open);
  }

  protected override dataChanged(): void {
    const { index, activity } = this.data;
    const { count = 0, rewardcnt = 0 } = activity.recordList[index] ?? {};
    // Without `count > 0` a day with no record would compare 0 with 0 and pass for paid.
    const isPaid = count > 0 && count === rewardcnt;
    this.lbDesc.text = index === packets - 1 ? `累登${packets}天` : `第${index + 1}天`;
    this.imgGained.visible = isPaid;
    // Only today's packet, while unpaid, is free of the mask.
    this.imgMask.visible = isPaid || activity.GetRunday() !== index + 1;
    this.imgReward.visible = activity.ShowCash(index + 1);
  }

  private _open(): void {
    const { index, activity } = this.data ?? {};
    // A tap may come before any data, hence the fallback; then, as on another day or for a packet
    // already opened, nothing is sent.
    if (!activity?.isOpenActivity() || activity.GetRunday() !== index + 1 || activity.recordList[index]?.count) return;
    GG.NewActivityModel.SendReward(activity.id, index + 1);
  }
}
