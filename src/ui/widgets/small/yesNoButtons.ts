import { button } from '../../../engine/ui/Button';
import { row } from '../../../engine/ui/Group';

/** The last row of a popup that asks: `btnN` leaves everything as it is, `btnY` does it. */
export const yesNoButtons = row(
  { gap: 36 },
  button('btnN', { label: '取消', skinName: 'BlueButtonSkin', minWidth: 180 }),
  button('btnY', { label: '确定', minWidth: 180 }),
);
