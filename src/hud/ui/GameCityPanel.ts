import { skin, skinned } from '../../engine/ui/skin';
import { BaseEuiView } from '../../ui/framework/BaseEuiView';
import { LayerManager } from '../../ui/framework/LayerManager';
import { showWaitingPoster, waitingPosters } from '../levelPosters';

const GameCityPanelSkin = skin('GameCityPanelSkin', { touchEnabled: false, touchThrough: true });

/** What lies over the city. */
export class GameCityPanel extends skinned(BaseEuiView, GameCityPanelSkin) {
  static override LAYER_LEVEL = LayerManager.UI_BATTLE;
  static readonly upLvOpenTag = waitingPosters;

  override OnOpen(): void {
    showWaitingPoster();
  }

  /** Kept for the next opening. */
  override destoryView(): void {}
}
