import { GG } from '../../../../core/registry/GG';
import { column, group } from '../../../../engine/ui/Group';
import { image, label } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { BaseEuiView } from '../../../../ui/framework/BaseEuiView';
import { LayerManager } from '../../../../ui/framework/LayerManager';
import { night } from '../../../../ui/framework/skinParts';
import { GeneralAttributeUp } from '../../../../ui/widgets/attr/GeneralAttributeUp';
import { powerLabel } from '../../../../ui/widgets/attr/PowerLabel';
import { reuseLines } from '../../../../ui/widgets/attr/reuseLines';
import { loopingEffect } from '../../../../ui/widgets/small/LoopingEffect';
import { ranksNow, showRank } from './rank';

const DailyOfficialShowUpSkin = skin(
  'DailyOfficialShowUpSkin',
  {},
  night(),
  column(
    { horizontalCenter: 0, verticalCenter: 0, gap: 18, align: 'center' },
    image({ source: 'ui_rc_jinsheng', width: 360, height: 76 }),
    group(
      { width: 560, height: 380 },
      loopingEffect('effect', { x: 201, y: 111, scaleX: 2, scaleY: 2 }),
      image('imgShow', { width: 340, height: 340, horizontalCenter: 0, verticalCenter: 0 }),
    ),
    image('imgName', { width: 280, height: 72 }),
    label('labTitle'),
    column('attrList', { gap: 4 }),
    powerLabel('powerLabel'),
    label({ text: '点击任意处关闭', look: 'note' }),
  ),
);

/** Celebrates the player's new office. */
export class DailyOfficialShowUpWin extends skinned(BaseEuiView, DailyOfficialShowUpSkin) {
  static override LAYER_LEVEL = LayerManager.UI_Popup;

  override OnOpen(): void {
    this.closeOnTap();
    this.effect.show('eff_ui_wujiangtupo');
    const { rank } = ranksNow();
    const before = GG.Config.officialProConfig?.[GG.UserPosition.lv - 1]?.attrpower ?? [];
    showRank(this.imgShow, this.imgName, rank);
    this.labTitle.text = rank?.gzname ?? '';
    this.powerLabel.text = GG.UserPosition.GetPower();
    const attributes = rank?.attrpower ?? [];
    reuseLines(this.attrList, attributes.length, GeneralAttributeUp).forEach((line, index) => {
      GeneralAttributeUp.setData(line, attributes[index]!, before[index]);
      line.PlayEffect();
    });
  }
}
