/*
 * Counts down the seconds until a revival and offers a button to revive sooner. OnOpen turns the
 * given end time into whole seconds, which _tick then lowers once a second until the popup closes
 * itself. The button sends the request through GangModel and closes at once, without waiting for
 * an answer.
 */
import { GG } from '../../core/registry/GG';
import { GameServer } from '../../core/time/GameServer';
import { button } from '../../engine/ui/Button';
import { row } from '../../engine/ui/Group';
import { label } from '../../engine/ui/parts';
import { skinned } from '../../engine/ui/skin';
import { popupSkin } from '../../ui/framework/PopupView';
import { priceIcon } from '../../ui/widgets/price/PriceIcon';
import { GuildPopup } from './GuildPopup';

const RebirthTipSkin = popupSkin(
  'RebirthTipSkin',
  { title: '复活', width: 520 },
  row(
    { gap: 8, align: 'center' },
    label({ text: '复活倒计时', wordWrap: false }),
    label('time', { look: 'heading', size: 30, wordWrap: false }),
    label({ text: '秒', wordWrap: false }),
  ),
  priceIcon('NeedIcon'),
  button('Sure', { label: '立即复活', minWidth: 200 }),
);

/** Shown to a player who died at the guild's boss: he waits, or pays to revive at once. */
export class RebirthTipView extends skinned(GuildPopup, RebirthTipSkin) {
  private _left = 0;

  override OnOpen(end = 0): void {
    super.OnOpen();
    // Both times are in seconds, as the tick of 1000 ms takes off one. With end 1030 and a server
    // time of 1000.4, 29.6 becomes 29.
    this._left = Math.floor(end - GameServer.serverTime);
    this.time.text = String(this._left);
    this.AddTimer(1000, 0, this._tick);
    const cost = GG.Config.GuildBossBaseConfig?.revivecost[0];
    // Without a configured cost the icon is left unset, and the button still works.
    if (cost) this.NeedIcon.setCost(cost);
    this.AddClick(this.Sure, this._revive);
  }

  private _tick(): void {
    this._left--;
    this.time.text = String(Math.max(0, this._left));
    if (this._left <= 0) this.CloseSelf();
  }

  private _revive(): void {
    GG.GangModel.sendRebirthBoss();
    this.CloseSelf();
  }
}
