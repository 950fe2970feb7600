import { image } from '../../engine/ui/parts';
import { skin, skinned } from '../../engine/ui/skin';
import { BaseEuiView } from '../../ui/framework/BaseEuiView';
import { LayerManager } from '../../ui/framework/LayerManager';

const NewMainCityPanelSkin = skin(
  'NewMainCityPanelSkin',
  {},
  image('bgFront', { source: 'ui_zc_map', left: -140, right: -140, top: 0, bottom: 0 }),
);

/** The main city as a painting, in place of a map. */
export class NewMainCity extends skinned(BaseEuiView, NewMainCityPanelSkin) {
  static override LAYER_LEVEL = LayerManager.UI_GAME_MAP;
}
