import { ArrayCollection } from '../../../engine/ui/ArrayCollection';
import { group } from '../../../engine/ui/Group';
import type { ItemRendererClass } from '../../../engine/ui/ItemRenderer';
import { list } from '../../../engine/ui/List';
import { label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../framework/PopupView';
import { whole } from '../../framework/skinParts';

/** The base of a popup in which one of several rows is chosen. The last text says that there is none. */
export const choicePopup = (skinName: string, title: string, itemRenderer: ItemRendererClass, nothing: string) =>
  class extends skinned(
    PopupView,
    popupSkin(
      skinName,
      { title },
      group(
        { width: 548, height: 620 },
        scroller(whole, list('list', { itemRenderer, gap: 8, padding: 4 })),
        label('lbEmpty', { look: 'note', text: nothing, horizontalCenter: 0, verticalCenter: 0 }),
      ),
    ),
  ) {
    /** Offers what there is, also what is there later. */
    offer(choices: () => readonly unknown[]): void {
      this.follow(() => {
        const entries = choices();
        this.list.dataProvider = new ArrayCollection([...entries]);
        this.lbEmpty.visible = !entries.length;
      });
    }
  };
