/*
 * Lists the pills of one growth system in a popup, a row for each. OnOpen stores the system before
 * _show runs, since _show asks for that system's pills and passes the system on to each row.
 */
import { GG } from '../../../core/registry/GG';
import { column } from '../../../engine/ui/Group';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { reuseLines } from '../../../ui/widgets/attr/reuseLines';
import { UpLvDanType } from '../../constants/UpLvDanType';
import { UpLvDanItem } from './UpLvDanItem';

const PillsSkin = popupSkin('PillsSkin', { title: '直升一阶' }, column('pills', { gap: 10 }));

/** The pills that raise a growth system by a stage. */
export class UseUpLevelDan extends skinned(PopupView, PillsSkin) {
  private _system = UpLvDanType.ride;

  override OnOpen(system = UpLvDanType.ride): void {
    super.OnOpen();
    this._system = system;
    this.follow(this._show);
  }

  private _show(): void {
    const pills = GG.RideModel.GetUpLvDanList(this._system);
    reuseLines(this.pills, pills.length, UpLvDanItem).forEach((line, index) => {
      // Lets the row close this window, both after a confirmed use and when it sends the player
      // elsewhere for pills.
      line.whenUsed = () => this.CloseSelf();
      line.data = { system: this._system, id: pills[index]! };
    });
  }
}
