import { gridList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import type { SkinNode } from '../../../engine/ui/skin';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { dottedButton } from '../../../ui/widgets/small/dottedButtons';
import type { LimitedGoodsItem } from './LimitedGoodsItem';

const left = { x: 24, y: 992, wordWrap: false } as const;

/** The skin of a shop whose goods change with time, and when the player taps `btnShua`. */
export const changingShopSkin = <C extends SkinNode[]>(
  name: string,
  banner: string,
  itemRenderer: new () => LimitedGoodsItem,
  ...more: C
) =>
  pageSkin(
    name,
    image({ source: banner, x: 12, y: 10, width: 696, height: 180 }),
    scroller({ x: 12, y: 200, width: 696, height: 752 }, gridList('list', { itemRenderer, columns: 3, gap: 9 })),
    label('freshTime', left),
    label('free', { text: '本次免费', textColor: 0x66d266, ...left }),
    dottedButton('btnShua', { label: '刷新', minWidth: 0, width: 160, right: 20, y: 974 }),
    ...more,
  );
