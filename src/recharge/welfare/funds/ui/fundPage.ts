import { group } from '../../../../engine/ui/Group';
import type { ItemRendererClass } from '../../../../engine/ui/ItemRenderer';
import { list } from '../../../../engine/ui/List';
import { image } from '../../../../engine/ui/parts';
import { scroller } from '../../../../engine/ui/Scroller';
import { type PartsOf, type Skin, type SkinNode, skin } from '../../../../engine/ui/skin';

/** The skin of a page under a picture, as high as the window has room. */
export function fundPageSkin<C extends SkinNode[]>(name: string, banner: string, ...content: C): Skin<PartsOf<C>> {
  const head = image({ source: banner, x: 0, y: 0, width: 720, height: 300 });
  return skin(
    name,
    { width: 720, height: 1070, touchEnabled: false, touchThrough: true },
    group({ width: 720, horizontalCenter: 0, top: 0, bottom: 0 }, head, ...content),
  ) as Skin<PartsOf<C>>;
}

/** The rewards, from a height down to the page's end. */
export const fundRows = (itemRenderer: ItemRendererClass, top: number) =>
  scroller({ x: 12, top, width: 696, bottom: 10 }, list('list', { itemRenderer, gap: 6 }));
