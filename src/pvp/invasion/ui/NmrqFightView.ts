/*
 * Shows the wave counter during a battle and ties the ready countdown to its own life, opening it
 * on the way in and closing it on the way out.
 */
import { GG } from '../../../core/registry/GG';
import { label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { BaseEuiView } from '../../../ui/framework/BaseEuiView';
import { LayerManager } from '../../../ui/framework/LayerManager';

const NmrqFightViewSkin = skin(
  'NmrqFightViewSkin',
  {},
  label('lbCurNum', { look: 'title', horizontalCenter: 0, top: 150, wordWrap: false }),
);

const readySeconds = 3;

/** Beside a battle against invaders: which of its waves the player fights. */
export class NmrqFightView extends skinned(BaseEuiView, NmrqFightViewSkin) {
  static override LAYER_LEVEL = LayerManager.UI_USER_INFO;

  override OnOpen(): void {
    GG.ViewManager.open('TimeReadyPanel', readySeconds);
    this.follow(this._show);
  }

  override OnClose(): void {
    // The player may leave the battle before the countdown is over, and it must not stay behind.
    GG.ViewManager.close('TimeReadyPanel');
  }

  private _show(): void {
    const { fightWaves } = GG.NmrqModel;
    // Without wave data both numbers fall back to 0, and the label is hidden, so 0/0 is not seen.
    const { curRound = 0, maxRound = 0 } = fightWaves ?? {};
    this.lbCurNum.visible = fightWaves !== undefined;
    this.lbCurNum.text = `波数 ${curRound}/${maxRound}`;
  }
}
