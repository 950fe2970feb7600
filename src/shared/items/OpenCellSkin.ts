import { button } from '../../engine/ui/Button';
import { row } from '../../engine/ui/Group';
import { label } from '../../engine/ui/parts';
import { popupSkin } from '../../ui/framework/PopupView';
import { priceIcon } from '../../ui/widgets/price/PriceIcon';
import { yesNoButtons } from '../../ui/widgets/small/yesNoButtons';

const step = { skinName: 'BlueButtonSkin', minWidth: 0, width: 78, height: 62 } as const;
/** Dialogs that sell room: so much more, and its price. */
export const OpenCellSkin = popupSkin(
  'OpenCellSkin',
  { title: '背包' },
  label('lbHint', { text: '选择要扩展的格子数', look: 'body' }),
  row(
    { gap: 20, align: 'center' },
    button('btnLess', { label: '-', ...step }),
    label('lbCount', { look: 'title', width: 120, textAlign: 'center' }),
    button('btnMore', { label: '+', ...step }),
  ),
  row({ gap: 8, align: 'center' }, label({ text: '花费', look: 'note' }), priceIcon('price')),
  yesNoButtons,
);
