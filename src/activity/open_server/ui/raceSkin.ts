import type { ItemRendererClass } from '../../../engine/ui/ItemRenderer';
import { list, rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { type PartsOf, type Skin, type SkinNode, skin } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { whole } from '../../../ui/framework/skinParts';
import { dottedButton } from '../../../ui/widgets/small/dottedButtons';
import { DailyRankRewardItem } from '../../ui/DailyRankRewardItem';

const [width, height] = [596, 792];
/** Below it there is room for the page's own. */
export const headHeight = 158;

const line = { wordWrap: false } as const;

const head = () =>
  [
    image('imgBanner', { x: 0, y: 0, width, height: headHeight - 8 }),
    label('lbDec', { look: 'heading', size: 24, x: 20, y: 78, ...line }),
    label('lbDecTwo', { look: 'outlined', size: 20, x: 20, y: 112, maxWidth: 390, ...line }),
    label('lbTime', { look: 'outlined', size: 20, right: 14, y: 112, ...line }),
  ] as const;

/** The skin of a page of the race: the day's picture with two lines, the time that is left, and what the page shows. */
export function raceSkin<C extends SkinNode[]>(
  name: string,
  ...content: C
): Skin<PartsOf<ReturnType<typeof head>> & PartsOf<C>> {
  return skin(name, { width, height }, ...head(), ...content) as never;
}

/** Rows from a height down to the end of the page. */
export const raceRows = (itemRenderer: ItemRendererClass, y = headHeight) =>
  scroller({ x: 0, y, width, height: height - y }, list('list', { gap: 6, itemRenderer }));

const claim = () =>
  [
    image('imgBg', { source: pictures.row, ...whole }),
    label('lbText', { look: 'heading', size: 22, x: 16, y: 10, width: 400, ...line }),
    rowList('rewards', { itemRenderer: DailyRankRewardItem, gap: 8, x: 14, y: 42 }),
    label('lbProgress', { look: 'number', x: 400, width: 180, y: 14, textAlign: 'center', ...line }),
    image('imgState', { x: 434, y: 56, width: 116, height: 60, touchEnabled: true }),
    dottedButton('btnAct', { x: 418, y: 58, width: 148 }),
  ] as const;

/** The skin of a row that pays a reward. */
export const raceRowSkin = (name: string): Skin<PartsOf<ReturnType<typeof claim>>> =>
  skin(name, { width, height: 142 }, ...claim()) as never;
