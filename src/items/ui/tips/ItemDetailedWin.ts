/*
 * Chooses which panel describes an item and passes the same TipArgs on to it. Items with a
 * relationsys go to ItemDetailedPanel2, or to a panel of their own for one value; the rest are
 * split by whether they have a view list.
 */
import { GG } from '../../../core/registry/GG';
import { skin, skinned } from '../../../engine/ui/skin';
import { BaseEuiView } from '../../../ui/framework/BaseEuiView';
import { LayerManager } from '../../../ui/framework/LayerManager';

const ItemDetailedWinSkin = skin('ItemDetailedWinSkin', { touchEnabled: false, touchThrough: true });

/** What a tip is told of its item. */
export type TipArgs = readonly [store: number, itemId: number, count?: number, isFromBag?: number];

const book = 13;

/** Opens the description that suits an item. It shows nothing itself, and closes with the description. */
export class ItemDetailedWin extends skinned(BaseEuiView, ItemDetailedWinSkin) {
  static override LAYER_LEVEL = LayerManager.UI_Popup;

  override readonly resumes = true;

  static openCheck(_store?: number, itemId = 0): boolean {
    // Answers false for an unknown id, so there is an item to choose a panel for.
    return GG.GetItem(itemId) !== undefined;
  }

  override OnResume(store = 0, itemId = 0, count?: number, isFromBag?: number): void {
    super.OnResume();
    const args: TipArgs = [store, itemId, count, isFromBag];
    const { relationsys = 0, view } = GG.GetItem(itemId) ?? {};
    if (relationsys === book) {
      GG.ViewManager.open('NewDunShuTipsPanel', itemId);
      // This branch ends the window by a timer, while ItemDetailedPanel and ItemDetailedPanel2
      // close it from their OnClose.
      this.AddTimer(1, 1, this.CloseSelf);
    } else if (relationsys) GG.ViewManager.open('ItemDetailedPanel2', args);
    else GG.ViewManager.open(view?.length ? 'ItemDetailedPanel3' : 'ItemDetailedPanel', args);
  }
}
