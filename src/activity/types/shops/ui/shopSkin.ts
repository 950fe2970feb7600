import type { ItemRendererClass } from '../../../../engine/ui/ItemRenderer';
import { gridList } from '../../../../engine/ui/List';
import { scroller } from '../../../../engine/ui/Scroller';
import type { SkinNode } from '../../../../engine/ui/skin';
import { activitySkin, bannerHeight } from '../../../../shared/activities/activitySkins';

/** The page of a shop: its goods as `list`, down to some room at the page's end, and what else it shows. */
export const shopSkin = <C extends SkinNode[]>(
  name: string,
  itemRenderer: ItemRendererClass,
  bottom: number,
  ...more: C
) =>
  activitySkin(
    name,
    scroller(
      { x: 12, top: bannerHeight + 10, width: 696, bottom },
      gridList('list', { itemRenderer, columns: 3, gap: 9 }),
    ),
    ...more,
  );
