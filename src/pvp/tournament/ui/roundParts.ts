import { column, group } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { panel } from '../../../ui/widgets/small/panel';

/** What the pages of the tournament's rounds have in common. */

const line = { wordWrap: false } as const;

/** The round, and how long its phase goes on. */
export const roundHeader = panel(
  { x: 20, y: 80, width: 680, height: 52 },
  label('State', { look: 'heading', x: 20, verticalCenter: 0, ...line }),
  label('Time', { look: 'outlined', right: 20, verticalCenter: 0, ...line }),
);

/** Stands where the match would be. */
export const nothingOpen = group(
  'NotOpen',
  { x: 20, y: 140, width: 680, height: 512 },
  column(
    { horizontalCenter: 0, verticalCenter: -10, gap: 24, align: 'center' },
    image({ source: 'ui_vlws_weikai', width: 260, height: 220 }),
    label('StateDes', { text: '本次赛事暂未开启', look: 'heading', width: 560, textAlign: 'center' }),
    group('OT', label('OpenTime', { look: 'outlined', size: 24, ...line })),
  ),
);
