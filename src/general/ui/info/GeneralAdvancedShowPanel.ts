import { GG } from '../../../core/registry/GG';
import { skin, skinned } from '../../../engine/ui/skin';
import { BaseEuiView } from '../../../ui/framework/BaseEuiView';
import { LayerManager } from '../../../ui/framework/LayerManager';
import { whole } from '../../../ui/framework/skinParts';
import { wonGeneral } from '../WonGeneral';
import { stageComparison } from './StageComparison';

const shownFor = 3000;

const GeneralAdvancedShowSkin = skin(
  'GeneralAdvancedShowSkin',
  {},
  // He makes room for what he has gained.
  wonGeneral('won', { ...whole, top: -110, bottom: 110 }),
  stageComparison('gains', { horizontalCenter: 0, verticalCenter: 270, touchEnabled: false }),
);

/** Presents a general who has just advanced. */
export class GeneralAdvancedShowPanel extends skinned(BaseEuiView, GeneralAdvancedShowSkin) {
  static override LAYER_LEVEL = LayerManager.UI_Popup;

  /** The flag for a new skill is not needed: the stage tells which skills have changed. */
  override OnOpen(_isNewSkill = false, dbid = 0): void {
    this.AddClick(this, this._leave);
    const general = GG.GeneralModel.GetActPetInfo(dbid);
    if (!general) return;
    this.won.show(general.mPetId, GG.GeneralModel.GetGSInfoData(dbid).type);
    this.won.imgTitle.source = 'ui_wj_jinjiechenggong';
    // Beneath the line that tells how the player's power rises.
    this.won.labHint.verticalCenter = 720;
    this.gains.show(general, general.mSteps);
    if (general.GetListConfig()?.skill.length) this.AddTimer(shownFor, 1, this._leave);
  }

  override OnClose(): void {
    this.won.clear();
  }

  private _leave(): void {
    this.CloseSelf();
    GG.ViewManager.close('ItemDetailedPanel2');
  }
}
