import { button } from '../../../engine/ui/Button';
import type { DataGroup } from '../../../engine/ui/DataGroup';
import { type Group, group } from '../../../engine/ui/Group';
import { rowList } from '../../../engine/ui/List';
import { scroller } from '../../../engine/ui/Scroller';
import type { SkinNode } from '../../../engine/ui/skin';
import { pageSkin } from '../../framework/pageSkin';
import { redPoint, whole } from '../../framework/skinParts';
import { panel } from '../small/panel';
import { UIHelper } from '../UIHelper';

/** The size of a head in the strip. */
export const headCell = { width: 100, gap: 4 } as const;
const arrow = { width: 44, height: 96, y: 20 } as const;

/** The skin of a page whose tabs are about one of many things: their heads in a strip between two arrows, then the tabs. */
export const headPageSkin = <C extends SkinNode[]>(
  name: string,
  itemRenderer: NonNullable<DataGroup['itemRenderer']>,
  ...content: C
) =>
  pageSkin(
    name,
    panel(
      { x: 12, y: 8, width: 696, height: 146 },
      scroller({ x: 38, y: 10, width: 620, height: 132 }, rowList('iconList', { itemRenderer, gap: headCell.gap })),
      group(
        'gpLeft',
        { left: -2, ...arrow },
        button({ skinName: 'LeftButtonSkin', ...whole }),
        redPoint({ right: 0, y: 20 }),
      ),
      group(
        'gpRight',
        { right: -2, ...arrow },
        button({ skinName: 'RightButtonSkin', ...whole }),
        redPoint({ right: 0, y: 20 }),
      ),
    ),
    rowList('tabList', { gap: 4, horizontalCenter: 0, y: 162 }),
    ...content,
  );

/** So many heads stand before the arrow that leads back. */
const firstHeads = 5;

/** The arrows tell of heads on their side for which the player can do something. */
export function markArrows(page: { gpLeft: Group; gpRight: Group }, waiting: readonly boolean[]): void {
  UIHelper.ShowRedPoint(page.gpLeft, waiting.slice(0, firstHeads).includes(true));
  UIHelper.ShowRedPoint(page.gpRight, waiting.slice(firstHeads).includes(true));
}
