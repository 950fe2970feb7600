/*
 * Shows the present gear of the ten draws in a popup, with its description, its three sets and the
 * level it asks for. Everything is read from CrazyLuckDrawModel in _refresh, which OnOpen hands to
 * follow. Cards that were just drawn take another path: the model's event brings them, and they
 * are passed on to the result panel.
 */
import { DeblockingType } from '../../../../core/deblocking/DeblockingType';
import { MessageDef } from '../../../../core/events/MessageDef';
import { GG } from '../../../../core/registry/GG';
import { StringUtils } from '../../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../../core/text/TextFlowMaker';
import { rowList } from '../../../../engine/ui/List';
import { image, label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../../ui/framework/PopupView';
import { drawSets } from '../drawSets';
import { CrazyLuckDrawResItem } from './CrazyLuckDrawResItem';

const CrazyLuckDrawSkin = popupSkin(
  'CrazyLuckDrawSkin',
  { title: '疯狂十连抽', width: 640 },
  image({ source: 'ui_fksl_banner', width: 576, height: 180 }),
  label('des', { width: 560, textAlign: 'center' }),
  rowList('grpItem', { itemRenderer: CrazyLuckDrawResItem, gap: 16 }),
  label('labUnlockCondition', { wordWrap: false }),
);

const [green, red] = [0x66d266, 0xd22626];

/** The present gear of the ten draws: what it asks for, and its three sets. */
export class CrazyLuckDrawPanel extends skinned(PopupView, CrazyLuckDrawSkin) {
  static override OPENID = DeblockingType.TYPE_2127;

  override OnOpen(): void {
    super.OnOpen();
    this.observe(MessageDef.CRAZY_TENLUCKDRAW_REWARDS_UPDATE, (cards) => {
      // The model sends this event only for a set that was asked for through SendDraw, so other
      // messages with drawn cards do not open the result.
      GG.ViewManager.open('CrazyLuckDrawResultPanel', cards);
    });
    this.follow(this._refresh);
  }

  private _refresh(): void {
    const { CrazyLuckDrawModel: model } = GG;
    // A gear without a row means that the last one is done: with rows 1 and 2, gear 3 closes the
    // popup. The return keeps it from being filled with empty texts.
    if (!model.GetCurGearCfg()) {
      this.CloseSelf();
      return;
    }
    this.des.text = model.GetCurGearDesc();
    // A gear that names no level also counts as not reached here.
    const state = model.CheckIsFinishGrade()
      ? StringUtils.addColor('(已达成)', green)
      : StringUtils.addColor('(未达成)', red);
    this.labUnlockCondition.textFlow = TextFlowMaker.generateTextFlow(`${model.GetCurGearDesc1()}${state}`);
    // The rows get only the numbers of the sets, and look up cards and state in the model
    // themselves.
    this.grpItem.dataProvider = drawSets;
  }
}
