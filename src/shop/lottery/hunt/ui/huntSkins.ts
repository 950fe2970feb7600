/*
 * Builds the common skin of the hunt pages from a name, the height of the land and the page's own
 * parts. Those parts go in after the background and before the reward panel, so they lie over the
 * one and under the other. The names given here are the ones that TreasurePage declares, so
 * renaming a part means changing both. The effect group comes last, over the land, and takes no
 * touches, so it does not block the parts below it.
 */
import { group, row } from '../../../../engine/ui/Group';
import { progressBar } from '../../../../engine/ui/ProgressBar';
import { image, label } from '../../../../engine/ui/parts';
import type { SkinNode } from '../../../../engine/ui/skin';
import { inMiddle } from '../../../../ui/framework/growing';
import { pageSkin } from '../../../../ui/framework/pageSkin';
import { itemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { priceIcon } from '../../../../ui/widgets/price/PriceIcon';
import { dottedButton } from '../../../../ui/widgets/small/dottedButtons';
import { panel } from '../../../../ui/widgets/small/panel';

/**
 * The upper edge of the reward panel, from which all below it is placed: the panel ends at 870,
 * the prices start at 890 and the buttons fill 942 to 1018. The land starts at y 10, so a height
 * of 710 just reaches the panel and a greater one runs under it.
 */
const top = 720;
/**
 * Shared by the first button, its price and the free label, so the label stands in the price's
 * column when it replaces it.
 */
const left = { x: 40, width: 300 } as const;
/**
 * The columns span 40 to 340 and 380 to 680, which leaves 28 to each edge of the panel between 12
 * and 708.
 */
const right = { x: 380, width: 300 } as const;

/** The skin of a treasure hunt: its land, what a page shows there, the reward for many draws, and the two buttons. */
export const huntSkin = <C extends SkinNode[]>(name: string, height: number, ...content: C) =>
  pageSkin(
    name,
    ...inMiddle(
      height + 5,
      top - 5,
      image('imgBg', { x: 12, y: 10, width: 696, height }),
      row({ x: 30, y: 24, gap: 6, align: 'center' }, label({ text: '拥有', look: 'outlined' }), priceIcon('priceIcon')),
      label('labProbability', { right: 30, y: 22, height: 48, verticalAlign: 'middle', touchEnabled: true }),
      ...content,
      panel(
        { x: 12, y: top, width: 696, height: 150 },
        label('labCurCount', { x: 30, y: 34, wordWrap: false }),
        progressBar('bar', { x: 30, y: 84, width: 500, slides: false }),
        group('gpItem', { right: 30, verticalCenter: 0, width: 90, height: 90 }, itemBaseNotName('item')),
      ),
      priceIcon('price1', { ...left, y: top + 170 }),
      label('labFree', { text: '本次免费', textColor: 0x66d266, ...left, y: top + 180, textAlign: 'center' }),
      priceIcon('price2', { ...right, y: top + 170 }),
      dottedButton('btn1', { label: '寻宝一次', ...left, height: 76, y: top + 222 }),
      dottedButton('btn2', { label: '寻宝十次', ...right, height: 76, y: top + 222 }),
      group('effectGp', { x: 12, y: 10, width: 696, height, touchEnabled: false, touchChildren: false }),
    ),
  );
