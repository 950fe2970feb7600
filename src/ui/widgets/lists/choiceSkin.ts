import { group } from '../../../engine/ui/Group';
import type { ItemRendererClass } from '../../../engine/ui/ItemRenderer';
import { list } from '../../../engine/ui/List';
import { label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { popupSkin } from '../../framework/PopupView';
import { whole } from '../../framework/skinParts';

/** The skin of a popup in which one of several rows is chosen. `lbEmpty` says so when there is none. */
export const choiceSkin = (name: string, title: string, itemRenderer: ItemRendererClass) =>
  popupSkin(
    name,
    { title },
    group(
      { width: 548, height: 620 },
      scroller(whole, list('list', { itemRenderer, gap: 8, padding: 4 })),
      label('lbEmpty', { look: 'note', horizontalCenter: 0, verticalCenter: 0 }),
    ),
  );
