import { Component } from '../../engine/ui/Component';
import { part } from '../../engine/ui/skin';
import { createClip, type UiClip } from '../../ui/widgets/clips';

/** The light behind the title of a result. */
export class CommonEffItem extends Component {
  private _clip: UiClip | undefined;

  /** A second call changes nothing. */
  isShowEff(isWin: boolean): void {
    if (this._clip) return;
    this._clip = createClip(false);
    this._clip.loadUIEftLoop(isWin ? 'eff_ui_jiesuan1' : 'eff_ui_jiesuan2');
    this.addChild(this._clip);
  }

  clearEff(): void {
    this._clip?.destory();
    this._clip = undefined;
  }
}

export const commonEffItem = part(CommonEffItem);
