/*
 * Draws one day of the sign-in calendar: its reward, its state, and marks for nobles and VIPs. The
 * row supplies the day and its reward, but whether the day is signed or open is read from
 * FuliModel each time the data is set. _stateOf turns that into one of three pictures or none, and
 * the overlay and the handling of touches follow from the same result. The glow depends on
 * _hasWork alone.
 */
import { GG } from '../../../core/registry/GG';
import { group } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import { itemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { loopingEffect } from '../../../ui/widgets/small/LoopingEffect';
import type { SignDayRow } from '../tables';

const MonthSignItemSkin = skin(
  'MonthSignItemSkin',
  { width: 132, height: 152 },
  image({ source: pictures.panel, ...whole }),
  label('labDate', { look: 'note', horizontalCenter: 0, y: 8, wordWrap: false }),
  itemBaseNotName('awardIcon', { horizontalCenter: 0, y: 36, scaleX: 0.9, scaleY: 0.9 }),
  group('getGp', { ...whole, touchEnabled: false }, image({ source: 'ui_tyzy_hd', alpha: 0.45, ...whole })),
  loopingEffect('grp_eff', { horizontalCenter: 0, verticalCenter: 0 }),
  image('nobleImg', { x: -2, y: 32, width: 92, height: 28 }),
  group(
    'vipGp',
    { right: 4, y: 30 },
    image({ source: 'ui_qd_vip', width: 48, height: 22 }),
    label('vipLv', { look: 'number', right: 4, y: 1 }),
  ),
  image('signStatusImg', { horizontalCenter: 0, bottom: 8, width: 108, height: 34 }),
);

/**
 * These picture names double as the states of a day: _stateOf returns one, and dataChanged both
 * compares it and uses it as image source.
 */
const [signed, again, now] = ['ui_qd_yiqiandao', 'ui_qd_zailingyici', 'ui_qd_keqiandao'];

/** A day of the calendar. */
export class MonthSignItem extends skinned(ItemRenderer<SignDayRow>, MonthSignItemSkin) {
  /** Whether a tap on the reward describes it; where there is something to take, the cell takes the tap. */
  private showTips = true;

  protected override dataChanged(): void {
    if (!this.data) return;
    const { day, reward, guizu, vip } = this.data;
    const state = this._stateOf(day);
    this.labDate.text = `第${day}天`;
    this.awardIcon.data = reward[0];
    this.signStatusImg.source = state;
    this.getGp.visible = state === signed;
    // The noble mark disappears once the day is signed, since the double reward goes with the
    // first signature. The VIP mark stays.
    this.nobleImg.visible = Boolean(guizu) && !GG.FuliModel.CheckIsSign(day);
    // The grade becomes part of the picture name: grade 3 gives "ui_qd_bq_g3".
    this.nobleImg.source = guizu ? `ui_qd_bq_g${guizu}` : '';
    this.vipGp.visible = Boolean(vip);
    this.vipLv.text = String(vip ?? '');
    // A finished day and a day that is not open both leave the icon free to describe its reward.
    // For the states now and again the tap has to reach the cell, because that is how the reward
    // is claimed.
    this.showTips = state === signed || !state;
    // Both switches are needed: one covers the icon itself, the other the parts inside it.
    this.awardIcon.touchEnabled = this.awardIcon.touchChildren = this.showTips;
    this.grp_eff.show(this._hasWork(day) ? 'eff_ui_fuliqiandao' : undefined);
  }

  /** Today, until everything of it was taken. */
  private _hasWork(day: number): boolean {
    const { canSignDay, rechargeSign } = GG.FuliModel.FuliData;
    return day === canSignDay && !rechargeSign;
  }

  private _stateOf(day: number): string {
    // Say canSignDay is 12 and its recharge reward is still open. A signed day 12 gives again and
    // an unsigned one now, a signed day 11 gives signed, and day 13 gives an empty string.
    if (GG.FuliModel.CheckIsSign(day)) return this._hasWork(day) ? again : signed;
    return day === GG.FuliModel.FuliData.canSignDay ? now : '';
  }
}
