/*
 * Lays a single button for leaving over the guild's map. A tap asks for confirmation first, and
 * only then does the model take the player off the map.
 */
import { GG } from '../../core/registry/GG';
import { button } from '../../engine/ui/Button';
import { skin, skinned } from '../../engine/ui/skin';
import { noticeBand } from '../../hud/main/noticeBand';
import { BaseEuiView } from '../../ui/framework/BaseEuiView';
import { LayerManager, ViewLayerLevel } from '../../ui/framework/LayerManager';
import { WarnWin } from '../../ui/tips/WarnWin';

/**
 * The view itself takes no touches and lets them through, so the map below stays usable everywhere
 * but under the button.
 */
const GangMapSceneSkin = skin(
  'GangMapSceneSkin',
  { touchEnabled: false, touchThrough: true },
  button('Back', { label: '离开', skinName: 'RedButtonSkin', right: 12, top: noticeBand.bottom }),
);

/** What lies over the guild's map. */
export class GangMapSceneWin extends skinned(BaseEuiView, GangMapSceneSkin) {
  static override LAYER_LEVEL = LayerManager.UI_GAME_MAP;
  static override VIEW_LAYER_LEVEL = ViewLayerLevel.BOTTOM;

  override OnOpen(): void {
    this.AddClick(this.Back, () => WarnWin.show('|C:0xFFFFFF&T:是否退出联盟地图？', this._leave, this));
  }

  private _leave(): void {
    GG.ActivityCityModel.leave();
  }
}
