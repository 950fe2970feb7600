/*
 * Lets the player share the game and calls ShareOrFocus when the platform reports success. Two
 * displays flank the button: the rewards left, written by _show, and the cooldown, which a timer
 * recomputes each second from the server time. Both only inform, since isTaken() is constantly
 * false and HostRewardWin therefore passes each tap to go().
 */
import { LocationProperty } from '../../../core/host/LocationProperty';
import { GG } from '../../../core/registry/GG';
import { DateUtils } from '../../../core/time/DateUtils';
import { GameServer } from '../../../core/time/GameServer';
import { column } from '../../../engine/ui/Group';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import type { WelfareBase } from '../../tables';
import { once } from '../once';
import { HostRewardWin, hostRewardSkin } from './HostRewardWin';

/** Two lines on one side of the button. */
const beside = (horizontalCenter: number) =>
  ({ horizontalCenter, verticalCenter: 0, gap: 4, align: 'center' }) as const;

const FuliShareSkin = hostRewardSkin(
  'FuliShareSkin',
  { title: '分享有礼', picture: 'ui_ptyl_fenxiang', text: '将游戏分享给好友，每次分享均可领取奖励' },
  'ui_ptyl_an_fx',
  column(beside(190), label({ text: '剩余奖励', look: 'note' }), label('Times', { look: 'number', wordWrap: false })),
  column(
    'ColdGroup',
    beside(-190),
    label({ text: '冷却时间', look: 'note' }),
    label('ColdTime', { look: 'number', wordWrap: false }),
  ),
);

/** Rewards sharing the game, some times and after a while each. */
export class FuliSharePanel extends skinned(HostRewardWin, FuliShareSkin) {
  override OnOpen(): void {
    super.OnOpen();
    this.follow(this._show);
    this.AddLoopTimer(1000, this._countDown);
  }

  protected rewards(base: WelfareBase) {
    return base.sharereward;
  }

  /** The game can be shared without a reward, too. */
  protected isTaken(): boolean {
    return false;
  }

  protected go(): void {
    // Only a hint, with no return: the share goes ahead even when no reward is left.
    if (!GG.FuliModel.sharecnt) GG.UserTips.showTips('已领完分享奖励');
    LocationProperty.Invitation(
      once((isShared) => {
        if (isShared) GG.FuliModel.ShareOrFocus(1);
        else GG.UserTips.showTips('未分享成功');
      }),
    );
  }

  private _show(): void {
    // The model's sharecnt is what remains and the config's is the total, so two left of five
    // reads 2/5.
    this.Times.text = `${GG.FuliModel.sharecnt}/${GG.Config.WelfareBaseConfig?.sharecnt ?? 0}`;
  }

  private _countDown(): void {
    // Both times are in seconds, and the formatter gets milliseconds. With sharetime 5000 and
    // server time 4910, left is 90 and format_16 receives 90000. Past the end left turns negative,
    // so the group is hidden and the time stays at 0.
    const left = GG.FuliModel.sharetime - GameServer.serverTime;
    this.ColdGroup.visible = left > 0;
    this.ColdTime.text = DateUtils.format_16(1000 * Math.max(0, left));
  }
}
