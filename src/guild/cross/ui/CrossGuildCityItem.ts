/*
 * Shows a guild's state, power and score on a city of the cross-server war. Setting `data` runs
 * `dataChanged`, which writes everything anew, so an item can be given another guild without
 * keeping marks of the last.
 */
import { row } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import { Color } from '../../../ui/widgets/Color';
import type { CrossGuildInfo } from '../CrossGuildInfo';

const line = { wordWrap: false } as const;
/**
 * Shared by the three stars, which differ only in their names.
 */
const marker = { source: 'ui_lmz_xing', width: 28, height: 28 } as const;

const CrossGuildCityItemSkin = skin(
  'CrossGuildCityItemSkin',
  { width: 320, height: 120 },
  image({ source: 'ui_lmz_chengchi', ...whole }),
  image('stateImg', { x: 12, verticalCenter: 0, width: 84, height: 84 }),
  label('tname', { text: '0x0fc06', textColor: Color.Black, bold: true, x: 108, y: 12, ...line }),
  label('tpower', { textColor: Color.Black, x: 108, y: 44, ...line }),
  label('tscore', { textColor: Color.Black, x: 108, y: 74, ...line }),
  row({ right: 12, y: 10, gap: 2 }, image('s1', marker), image('s2', marker), image('s3', marker)),
  image('tstate', { source: 'ui_lmz_duizhen', width: 40, height: 40, right: 12, bottom: 10 }),
);

/** A city in the war between guilds of several servers. No list shows it yet. */
export class CrossGuildCityItem extends skinned(ItemRenderer<CrossGuildInfo>, CrossGuildCityItemSkin) {
  protected override dataChanged(): void {
    const { state, isWaring, power, score } = this.data;
    this.tstate.visible = isWaring;
    this.stateImg.source = `xxx${state}`;
    // A star shows when the state is above its index: state 2 passes 0 and 1 but not 2, so two
    // stars show, and state 0 shows none. Inside the loop `marker` is a star's image, not the
    // constant above.
    for (const [at, marker] of [this.s1, this.s2, this.s3].entries()) marker.visible = state > at;
    const style = { color: Color.Black };
    // Split in two so that the number can have a style of its own beside its caption.
    this.tpower.textFlow = [{ text: '战力：' }, { text: String(power), style }];
    this.tscore.textFlow = [{ text: '积分：' }, { text: String(score), style }];
  }
}
