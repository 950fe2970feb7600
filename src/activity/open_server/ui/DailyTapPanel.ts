/*
 * Shows a hint on how to climb in today's ranking, with buttons to the places that help. The
 * ranking page passes the day's first row, which holds the help text and the go-to id; two buttons
 * have fixed targets and the third follows that id.
 */
import { LocationProperty } from '../../../core/host/LocationProperty';
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { row } from '../../../engine/ui/Group';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import type { RacePlaceRow } from '../tables';

const look = { skinName: 'BlueButtonSkin', width: 170 } as const;

const DailyTapSkin = popupSkin(
  'DailyTapSkin',
  { title: '冲榜提示' },
  label('lbHelp', { width: 540, lineSpacing: 8 }),
  row(
    { gap: 14 },
    button('btnBuy', { label: '每日限购', ...look }),
    button('btnTarget', { label: '每日达标', ...look }),
    button('btnThere', look),
  ),
);

const recharging = 1008605;
/**
 * Go-to ids with a label of their own; others get the general 前往.
 */
const labels: Readonly<Record<number, string>> = { [recharging]: '每日充值', 1052: '招募' };

/** Where the player gets ahead in today's ranking. */
export class DailyTapPanel extends skinned(PopupView, DailyTapSkin) {
  override OnOpen(first?: RacePlaceRow): void {
    super.OnOpen();
    const { help = '', there_c: there = 0 } = first ?? {};
    this.lbHelp.text = help;
    this.btnThere.label = labels[there] ?? '前往';
    // Hidden when the row names no destination, since the id is then 0, and also when it leads to
    // recharging while recharging is turned off.
    UIHelper.SetVisible(this.btnThere, there > 0 && !(there === recharging && LocationProperty.UnRecharge()));
    this.AddClick(this.btnBuy, () =>
      this._leave(() => GG.ViewManager.openUI('DailyRankMainWin', 'DailyLimitBuyPanel')),
    );
    this.AddClick(this.btnTarget, () =>
      this._leave(() => GG.ViewManager.openUI('DailyRankMainWin', 'DailyCompliancePanel')),
    );
    this.AddClick(this.btnThere, () => this._leave(() => GG.ViewManager.Guide(there)));
  }

  /**
   * Closes this popup before opening the destination, so the two do not stand over each other.
   */
  private _leave(open: () => void): void {
    this.CloseSelf();
    open();
  }
}
