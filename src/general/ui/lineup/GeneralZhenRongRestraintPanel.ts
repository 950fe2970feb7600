/*
 * Lists the lineup bonuses and marks the one in force. A single index from the model drives both
 * halves of the popup: it picks which of three pictures is lit and which line of text is bright.
 * The positions in lineupTexts therefore have to match the numbers in kinds.
 */
import { GG } from '../../../core/registry/GG';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { column, row } from '../../../engine/ui/Group';
import { Label } from '../../../engine/ui/Label';
import { image } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { GeneralConst } from '../../constants/GeneralConst';
import { lineupTexts } from '../../lineupTexts';

const GeneralZhenRongRestraintSkin = popupSkin(
  'GeneralZhenRongRestraintSkin',
  { title: '阵容加成', width: 660 },
  row({ gap: 70 }, ...[0, 1, 2].map((kind) => image(`img${kind}` as 'img0', { width: 96, height: 96 }))),
  column('texts', { gap: 16, width: 580 }),
);

/** Three of a camp, three gods, and one of each: their pictures while they are not reached, and their bonuses. */
const kinds = [
  { none: 'ui_wjzrxk_t_0ge', first: 0, last: 3 },
  { none: 'ui_wjzrxk_t2_0ge', first: 4, last: 7 },
  { none: 'ui_wjzrxk_t3_0ge', first: 8, last: 8 },
];
/**
 * Hex digits without a prefix, the form in which colorOf also hands them to lineupTexts; the label
 * needs them parsed to a number.
 */
const [active, waiting] = ['FFFFFF', 'a8a8a9'];

/** All bonuses that the camps of the battle line can give, and the one that they do. */
export class GeneralZhenRongRestraintPanel extends skinned(PopupView, GeneralZhenRongRestraintSkin) {
  override OnOpen(): void {
    super.OnOpen();
    this.follow(this._show);
  }

  private _show(): void {
    const current = GG.GeneralModel.GetZhenRongRestraintIndex();
    kinds.forEach(({ none, first, last }, kind) => {
      // Both ends count. Index 5 lies in 4 to 7 and lights the second picture; a negative index
      // lies in no range, so all three show their unreached picture.
      const isOn = current >= first && current <= last;
      this[`img${kind}` as 'img0'].source = isOn ? GeneralConst.GetImgRestraintStr(current) : none;
    });
    const colorOf = (bonus: number) => (bonus === current ? active : waiting);
    // The lines are built anew on each run, so the old ones have to go first or the list would
    // double.
    this.texts.removeChildren();
    lineupTexts(colorOf).forEach((text, bonus) => {
      const line = this.texts.addChild(new Label());
      line.width = 580;
      line.textColor = Number.parseInt(colorOf(bonus), 16);
      line.textFlow = TextFlowMaker.generateTextFlow(text);
    });
  }
}
