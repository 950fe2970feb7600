import { group } from '../../engine/ui/Group';
import type { ItemRendererClass } from '../../engine/ui/ItemRenderer';
import { list, rowList } from '../../engine/ui/List';
import { image, label } from '../../engine/ui/parts';
import { scroller } from '../../engine/ui/Scroller';
import { type PartsOf, type Skin, type SkinNode, skin } from '../../engine/ui/skin';
import { pictures } from '../../engine/ui/theme';
import { whole } from '../../ui/framework/skinParts';
import { ItemBaseNotName } from '../../ui/widgets/item/itemVariants';
import type { DottedButton } from '../../ui/widgets/small/dottedButtons';
import { dottedButton } from '../../ui/widgets/small/dottedButtons';

/** Below it there is room for the page's own. */
export const bannerHeight = 300;

const head = () =>
  [
    image('imgBg', { x: 0, y: 0, width: 720, height: bannerHeight }),
    label('lbTime', { look: 'outlined', size: 22, right: 24, y: bannerHeight - 42, wordWrap: false }),
  ] as const;

type Head = PartsOf<ReturnType<typeof head>>;

const whole720 = { width: 720, horizontalCenter: 0, top: 0, bottom: 0 } as const;

/**
 * The skin of an activity's page: its picture, the time that is left, and below them whatever the page shows. It is
 * 720 points wide and as high as the window has room, 1070 at least.
 */
export function activitySkin<C extends SkinNode[]>(name: string, ...content: C): Skin<Head & PartsOf<C>> {
  const root = { width: 720, height: 1070, touchEnabled: false, touchThrough: true };
  return skin(name, root, group(whole720, ...head(), ...content)) as unknown as Skin<Head & PartsOf<C>>;
}

/** The rows of such a page, from a height down to its end, or to some room below them. */
export const activityRows = (itemRenderer?: ItemRendererClass, top = bannerHeight + 10, bottom = 10) =>
  scroller(
    'rowsView',
    { x: 12, top, width: 696, bottom },
    list('list', { gap: 6, ...(itemRenderer && { itemRenderer }) }),
  );

const row = () =>
  [
    image({ source: pictures.row, ...whole }),
    label('lbText', { look: 'heading', size: 22, x: 18, y: 12, maxWidth: 480, wordWrap: false }),
    rowList('rewards', { itemRenderer: ItemBaseNotName, gap: 8, x: 16, y: 46 }),
    label('lbProgress', { look: 'number', x: 516, width: 164, y: 18, textAlign: 'center', wordWrap: false }),
    dottedButton('btnAct', { x: 524, y: 62, width: 148 }),
    image('imgState', { x: 540, y: 62, width: 116, height: 60 }),
  ] as const;

type Row = PartsOf<ReturnType<typeof row>> & { btnAct: DottedButton };

/** The skin of a row that pays a reward, with what only some rows show. */
export function activityRowSkin<C extends SkinNode[]>(name: string, ...more: C): Skin<Row & PartsOf<C>> {
  return skin(name, { width: 696, height: 156 }, ...row(), ...more) as unknown as Skin<Row & PartsOf<C>>;
}
