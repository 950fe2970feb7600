import { rowsOf } from '../../../../config/tables';
import { GG } from '../../../../core/registry/GG';
import { StringUtils } from '../../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../../core/text/TextFlowMaker';
import { column } from '../../../../engine/ui/Group';
import { Label } from '../../../../engine/ui/Label';
import { label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../../ui/framework/PopupView';
import { Color } from '../../../../ui/widgets/Color';
import { idOf, type WornPiece } from '../../placeStrength';

const width = 520;

const HeroEquipGildSkillSkin = popupSkin(
  'HeroEquipGildSkillSkin',
  { title: '化金技能' },
  label('labLevel', { look: 'heading' }),
  column('skills', { gap: 16, width }),
);

/** The skills of a gilded piece, and which of them it has reached. */
export class HeroEquipGildSkillPanel extends skinned(PopupView, HeroEquipGildSkillSkin) {
  override OnOpen(piece: WornPiece = {}): void {
    super.OnOpen();
    const { level: stage = 0, process: level = 0 } = piece.item?.attrs?.goldenInfo ?? {};
    this.labLevel.text = `${stage}阶${level}级`;
    this.skills.removeChildren();
    for (const { rank, skinname, describe } of rowsOf(GG.Config.TreasureEquipGildSkillConfig?.[idOf(piece)])) {
      const line = this.skills.addChild(new Label());
      const color = stage >= rank ? Color.Green : Color.White;
      line.width = width;
      line.lineSpacing = 6;
      line.textFlow = TextFlowMaker.generateTextFlow(`${skinname} ${StringUtils.addColor(describe, color)}`);
    }
  }
}
