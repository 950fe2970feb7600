import { CommonUtils } from '../../../../core/helpers/CommonUtils';
import { GG } from '../../../../core/registry/GG';
import { DateFormats } from '../../../../core/time/DateFormats';
import { GameServer } from '../../../../core/time/GameServer';
import type { DisplayObject } from '../../../../engine/display/DisplayObject';
import { button } from '../../../../engine/ui/Button';
import { row } from '../../../../engine/ui/Group';
import { list } from '../../../../engine/ui/List';
import { image, label } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { BaseView } from '../../../../ui/framework/BaseView';
import { panel } from '../../../../ui/widgets/small/panel';
import { mostTries, offerTry } from './huntTries';
import { WildItemPanel } from './WildItemPanel';

const word = { wordWrap: false } as const;

const WildChSkin = skin(
  'WildChSkin',
  { width: 632, touchEnabled: false, touchThrough: true },
  panel(
    { left: 8, right: 8, top: 8, height: 92 },
    label('lbMyPower', { look: 'heading', size: 22, x: 18, y: 14, ...word }),
    label('lbRecovery', { look: 'note', x: 18, y: 52, ...word }),
    row(
      { gap: 10, align: 'center', right: 78, verticalCenter: 0 },
      label({ text: '挑战次数', ...word }),
      label('lbTries', { look: 'heading', ...word }),
    ),
    image('btnAdd', {
      source: 'ui_tyzy_jiahao',
      width: 48,
      height: 48,
      right: 16,
      verticalCenter: 0,
      touchEnabled: true,
    }),
  ),
  list('list', { itemRenderer: WildItemPanel, gap: 10, horizontalCenter: 0, top: 110 }),
  button('btnChange', { label: '更换对手', skinName: 'BlueButtonSkin', horizontalCenter: 0, bottom: 8, minWidth: 220 }),
);

/** Opponents to choose from, and the tries that are left. */
export class WildChPanel extends skinned(BaseView, WildChSkin) {
  static override NAME = '野战';
  static override TITLE = '野战';

  override OnOpen(): void {
    GG.WildModel._GetInfo();
    this.follow(this._show);
    this.AddClick(this.btnChange, () => GG.WildModel._changeTar());
    this.AddClick(this.btnAdd, offerTry);
    this.AddLoopTimer(1008, this._showRecovery);
  }

  private _show(): void {
    const { targetlist, leftcount } = GG.WildModel;
    this.list.dataProvider = targetlist;
    this.lbTries.text = `${leftcount}/${mostTries}`;
    this.lbMyPower.text = `我的战力：${CommonUtils.overLength(GG.actorModel.power)}`;
    this._showRecovery();
  }

  GetGuideTarget(): Record<number, DisplayObject | undefined> {
    this.list.validateNow();
    return { 1: (this.list.getElementAt(0) as WildItemPanel | undefined)?.btnChallenge };
  }

  /** Between two tries the last text stays until the server has told. */
  private _showRecovery(): void {
    const seconds = GG.WildModel.cooltime - GameServer.serverTime;
    if (seconds > 0) this.lbRecovery.text = `${DateFormats.format_1(seconds * 1000)}后恢复一次`;
    else if (GG.WildModel.leftcount === mostTries) this.lbRecovery.text = '次数已满';
  }
}
