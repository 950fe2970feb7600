import { skin, skinned } from '../../../engine/ui/skin';
import { backdrop } from '../../../ui/framework/Backdrop';
import { BaseEuiView } from '../../../ui/framework/BaseEuiView';
import { LayerManager } from '../../../ui/framework/LayerManager';

const NewMainCityPanelSkin = skin('NewMainCityPanelSkin', {}, backdrop('bgFront', { source: 'ui_zc_map' }));

/** The main city as a painting, in place of a map. */
export class NewMainCity extends skinned(BaseEuiView, NewMainCityPanelSkin) {
  static override LAYER_LEVEL = LayerManager.UI_GAME_MAP;
}
