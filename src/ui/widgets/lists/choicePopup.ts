import type { ItemRendererClass } from '../../../engine/ui/ItemRenderer';
import { list } from '../../../engine/ui/List';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../framework/PopupView';

/** The base of a popup in which one of several rows is chosen. The last text says that there is none. */
export const choicePopup = (skinName: string, title: string, itemRenderer: ItemRendererClass, nothing: string) =>
  class extends skinned(
    PopupView,
    popupSkin(
      skinName,
      { title },
      scroller({ width: 548, height: 620 }, list('list', { itemRenderer, gap: 8, padding: 4, whenEmpty: nothing })),
    ),
  ) {
    /** Offers what there is to choose, now and later. */
    offer(choices: () => readonly unknown[]): void {
      this.follow(() => {
        this.list.dataProvider = choices();
      });
    }
  };
