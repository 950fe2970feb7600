/*
 * Takes ids off the front of recordShowIds in GG.GeneralModel and presents each with the
 * attributes of his first star-up row. The queue is the model's own and not a copy, so ids added
 * while the panel is open get their turn, too. A timer drives _showNext until a tap removes it.
 */
import { GG } from '../../core/registry/GG';
import { TimerManager } from '../../core/timer/TimerManager';
import { skin, skinned } from '../../engine/ui/skin';
import { GeneralKind } from '../../shared/general/GeneralKind';
import { BaseEuiView } from '../../ui/framework/BaseEuiView';
import { LayerManager } from '../../ui/framework/LayerManager';
import { whole } from '../../ui/framework/skinParts';
import { GeneralAttributeUp } from '../../ui/widgets/attr/GeneralAttributeUp';
import { UIHelper } from '../../ui/widgets/UIHelper';
import { wonGeneral } from './WonGeneral';

const shownFor = 2000;

const RecruitGetGeneralSkin = skin('RecruitGetGeneralSkin', {}, wonGeneral('won', whole));

/** Presents the new generals, one after the other: by themselves until the first tap, then by taps. The last one stays. */
export class RecruitGetGeneralPanel extends skinned(BaseEuiView, RecruitGetGeneralSkin) {
  static override LAYER_LEVEL = LayerManager.UI_Popup;

  override readonly showsGains = true;

  override OnOpen(): void {
    this.won.labAttrTitle.text = '激活属性';
    UIHelper.SetVisible(this.won.gpAttrs, true);
    this.AddClick(this, this._tapped);
    this._showNext();
    this.AddTimer(shownFor, 0, this._showNext);
  }

  override OnClose(): void {
    this.won.clear();
  }

  private _tapped(): void {
    TimerManager.ins().remove(this._showNext, this);
    // With three ids, the first shows on opening and the second after 2000 ms; a tap then shows
    // the third, and the next tap finds the queue empty and closes.
    if (GG.GeneralModel.recordShowIds.length) this._showNext();
    else this.CloseSelf();
  }

  private _showNext(): void {
    const id = GG.GeneralModel.recordShowIds.shift();
    // Once the queue is empty, further timer runs end here and leave the last general in place.
    if (id === undefined) return;
    this.stage?.rest();
    this.won.show(id);
    const { gpAttr } = this.won;
    // The lines of the general before would otherwise stay above the new ones.
    gpAttr.removeChildren();
    for (const attribute of GeneralKind.GetGeneralFirstUpStarConfig(id)?.attristage ?? []) {
      const line = gpAttr.addChild(new GeneralAttributeUp());
      GeneralAttributeUp.setData(line, attribute);
      line.PlayEffect();
    }
  }
}
