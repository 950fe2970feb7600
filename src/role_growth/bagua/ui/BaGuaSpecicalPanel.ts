import { GG } from '../../../core/registry/GG';
import { row } from '../../../engine/ui/Group';
import { progressBar } from '../../../engine/ui/ProgressBar';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { panel } from '../../../ui/widgets/small/panel';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { type BaGuaPInfo, powerOf } from '../BaGuaPInfo';
import type { BaguaTypeRow } from '../tables';
import { baguaPageSkin, RunningBaGuaPage, side } from './BaGuaPage';

const BaGuaSpecicalSkin = baguaPageSkin(
  'BaGuaSpecicalSkin',
  '自动精炼',
  [
    label('labTitle', { look: 'title', x: side.x, width: side.width, textAlign: 'center', y: 16 }),
    label('labRate', { ...side, textAlign: 'center', y: 150 }),
  ],
  panel(
    { x: 12, y: 712, width: 696, height: 96 },
    label({ text: '奇门属性', look: 'heading', x: 24, y: 12 }),
    row('gpAttrs', { gap: 28, horizontalCenter: 0, y: 50 }),
  ),
  progressBar('bar', { slides: false, width: 560, height: 32, horizontalCenter: 0, y: 848 }),
);

/** The eight gates: what each is called, and its picture. */
const gates = [
  ['开', 'ui_qimen_kai'],
  ['休', 'ui_qimen_xiu'],
  ['生', 'ui_qimen_sheng'],
  ['伤', 'ui_qimen_shang'],
  ['杜', 'ui_qimen_du'],
  ['景', 'ui_qimen_jing0'],
  ['惊', 'ui_qimen_jing'],
  ['死', 'ui_qimen_si'],
] as const;

/** Opens the eight gates of a card, each after several refinements. */
export class BaGuaSpecicalPanel extends skinned(RunningBaGuaPage, BaGuaSpecicalSkin) {
  static override NAME = '奇门';
  static override TAG = TagType.BaGuaQiMen;

  protected readonly restLabel = '自动精炼';

  override SendAutoAdvance(): void {
    if (this.card) GG.BaGuaPModel.SendSpecical(this.card.type);
  }

  protected override costOf(card: BaGuaPInfo) {
    return card.GetSpecialCfg()?.cost;
  }

  protected override showGrown(row: BaguaTypeRow, card: BaGuaPInfo): void {
    super.showGrown(row, card);
    const { specialLv, specialExp } = card;
    const { exp = 0, proexp = 0 } = card.GetSpecialCfg() ?? {};
    this.labTitle.text = `奇门·${gates[Math.max(0, specialLv - 1)]?.[0] ?? ''}`;
    this.labRate.text = `奇门属性+${card.GetSpecialRate()}%`;
    this.ring.show(gates.map(([, picture], gate) => ({ picture: `${picture}${Number(specialLv > gate)}` })));
    UIHelper.SetGroupAttrs(this.gpAttrs, card.GetSpeicalAttrs());
    this.powerLabel.text = powerOf(card.GetSpeicalAttrs(), card.GetSpeicalAddAttrs());
    this.bar.visible = this.costOf(card) !== undefined;
    this.bar.maximum = proexp;
    this.bar.value = specialExp * exp;
  }
}
