import { type Button, button } from '../../engine/ui/Button';
import { column, group, row } from '../../engine/ui/Group';
import type { Image } from '../../engine/ui/Image';
import type { Label } from '../../engine/ui/Label';
import { image, label } from '../../engine/ui/parts';
import { type PartsOf, type Skin, type SkinNode, skin } from '../../engine/ui/skin';
import { away, whole } from '../../ui/framework/skinParts';
import { type CommonEffItem, commonEffItem } from './CommonEffItem';

interface ResultParts {
  clsoeBg: Image;
  eff: CommonEffItem;
  imgTitle: Image;
  btnStatistics: Button;
  closeBtn: Button;
  lbClose: Label;
}

/**
 * The skin of a result: its title before a light, what the battle gave on a dark band, and the way out. The picture of
 * the title is `ui_js_shengli`, `ui_js_shibai` or another one of that size.
 */
export function resultSkin<C extends SkinNode[]>(
  name: string,
  title: string,
  ...content: C
): Skin<ResultParts & PartsOf<C>> {
  const far = { left: -1000, right: -1000, top: -1000, bottom: -1000 };
  return skin(
    name,
    {},
    image('clsoeBg', { source: 'ui_tyzy_hd', alpha: 0.78, touchEnabled: true, ...far }),
    column(
      { horizontalCenter: 0, verticalCenter: -40, gap: 22, align: 'center' },
      group(
        { width: 720, height: 190 },
        commonEffItem('eff', { horizontalCenter: 0, verticalCenter: 0 }),
        image('imgTitle', { source: title, horizontalCenter: 0, verticalCenter: 0 }),
      ),
      group(
        { width: 720 },
        image({ source: 'ui_js_diban', ...whole }),
        column({ left: 30, right: 30, top: 28, bottom: 28, gap: 20, align: 'center' }, ...content),
      ),
      row(
        { gap: 30 },
        button('btnStatistics', { label: '战斗统计', skinName: 'BlueButtonSkin', ...away }),
        button('closeBtn', { label: '确定' }),
      ),
      label('lbClose', { look: 'note' }),
    ),
  ) as unknown as Skin<ResultParts & PartsOf<C>>;
}
