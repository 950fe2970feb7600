import { GG } from '../../../core/registry/GG';
import { type Button, button } from '../../../engine/ui/Button';
import type { List } from '../../../engine/ui/List';
import { image } from '../../../engine/ui/parts';
import { type SkinNode, skin } from '../../../engine/ui/skin';
import { LayerManager } from '../../../ui/framework/LayerManager';
import { PopupView } from '../../../ui/framework/PopupView';
import type { WelfareBase } from '../../tables';
import { actionPlace, actionSkin } from './actionSkin';

/** A button that is a picture. */
const GoButtonSkin = skin('GoButtonSkin', { width: 220, height: 66 }, image('iconDisplay')).withStates({
  down: { iconDisplay: { alpha: 0.8 } },
});

export const [goThere, takeReward] = ['ui_smrz_anniu', 'ui_smrz_anniu2'];

export const hostRewardSkin = <C extends SkinNode[]>(
  name: string,
  look: Parameters<typeof actionSkin>[1],
  icon: string,
  ...more: C
) => actionSkin(name, look, button('gotoImg', { ...actionPlace, skinName: GoButtonSkin.name, icon }), ...more);

/** Base of popups that reward something outside the game, which the page around it knows or does. */
export abstract class HostRewardWin extends PopupView {
  static override LAYER_LEVEL = LayerManager.UI_Main_2;
  declare readonly itemList: List;
  declare readonly gotoImg: Button;

  protected abstract rewards(base: WelfareBase): WelfareBase['sharereward'];
  protected abstract isTaken(): boolean;
  /** The button was tapped while the reward is not taken. */
  protected abstract go(): void;

  override OnOpen(): void {
    super.OnOpen();
    const { WelfareBaseConfig: base } = GG.Config;
    this.itemList.dataProvider = (base && this.rewards(base)) ?? [];
    this.AddClick(this.gotoImg, () => {
      if (this.isTaken()) GG.UserTips.showTips('已领取');
      else this.go();
    });
  }

  /** Closes once the reward is taken. The same message also reports other welfare. */
  protected closeOnceTaken(): void {
    if (this.isTaken()) this.CloseSelf();
  }
}
