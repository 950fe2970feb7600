/*
 * Opens on a general's id and hands it to the won part, which draws the figure, the name and the
 * effects. The title and tab images are filled here, as the part leaves them to its window, and
 * closing clears the part again.
 */
import { skin, skinned } from '../../engine/ui/skin';
import { Avatar_Action_Play_Over } from '../../scene/animation/AvatarView';
import { GeneralKind } from '../../shared/general/GeneralKind';
import { BaseEuiView } from '../../ui/framework/BaseEuiView';
import { LayerManager } from '../../ui/framework/LayerManager';
import { whole } from '../../ui/framework/skinParts';
import { UIHelper } from '../../ui/widgets/UIHelper';
import { GeneralConst } from '../constants/GeneralConst';
import { wonGeneral } from './WonGeneral';

const titledQuality = 3;

const GeneralShowPopSkin = skin('GeneralShowPopSkin', {}, wonGeneral('won', whole));

/** Presents one general. The player has to let him cheer. */
export class GeneralShowPopWin extends skinned(BaseEuiView, GeneralShowPopSkin) {
  static override LAYER_LEVEL = LayerManager.UI_Popup;

  override OnOpen(id = 0): void {
    const { won } = this;
    // A tap closes the window only once the figure has reported that its action is played over.
    // The listener is in place before show starts the figure.
    this.AddEvent(Avatar_Action_Play_Over, () => this.closeOnTap(), this, won.figure.GetView());
    won.show(id);
    const quality = GeneralKind.GetQuality(id);
    const tab = GeneralKind.GetGeneralListConfig(id)?.tab ?? '';
    won.imgQuality.source = GeneralConst.GENERAL_TITLE_STR[quality] ?? '';
    // Quality 2 hides the title image, 3 and above show it.
    UIHelper.SetVisible(won.imgQuality, quality >= titledQuality);
    won.imgTab.source = tab;
    UIHelper.SetVisible(won.imgTab, Boolean(tab));
  }

  override OnClose(): void {
    this.won.clear();
  }
}
