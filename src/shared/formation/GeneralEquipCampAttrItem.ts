import { TextFlowMaker } from '../../core/text/TextFlowMaker';
import { column, group, row } from '../../engine/ui/Group';
import { image, label } from '../../engine/ui/parts';
import { part, skin, skinned } from '../../engine/ui/skin';
import { pictures } from '../../engine/ui/theme';
import { GeneralConst } from '../../general/constants/GeneralConst';
import { Component } from '../../ui/framework/Component';
import { whole } from '../../ui/framework/skinParts';
import { Color } from '../../ui/widgets/Color';
import { UIHelper } from '../../ui/widgets/UIHelper';

const width = 500;
const textWidth = 390;

const GeneralEquipCampAttrItemSkin = skin(
  'GeneralEquipCampAttrItemSkin',
  { width },
  image({ source: pictures.row, ...whole }),
  column(
    { gap: 8, left: 18, right: 18, top: 12, bottom: 12 },
    label('labTitle', { look: 'heading' }),
    row(
      { gap: 14, align: 'center' },
      group({ width: 56, height: 56 }, image('imgCamp', { width: 56, height: 56 })),
      column(
        { gap: 4 },
        label('labCamp', { wordWrap: false }),
        label('labDescription', { width: textWidth, lineSpacing: 6 }),
      ),
    ),
  ),
);

/** The camp of a piece or a treasure, and what it brings. */
export class GeneralEquipCampAttrItem extends skinned(Component, GeneralEquipCampAttrItemSkin) {
  /** The description is rich text. Both texts are grey while the camp has no effect. */
  SetData(camp: number, description: string, isActive: boolean): void {
    this.imgCamp.source = GeneralConst.HEAD_CAMP_ICON[camp] ?? '';
    this.labCamp.text = `【${GeneralConst.COUNTRY_NAME[camp] ?? ''}】`;
    this.labDescription.textFlow = TextFlowMaker.generateTextFlow(description);
    for (const text of [this.labCamp, this.labDescription]) {
      text.textColor = isActive ? Color.White1Color : Color.GrayAttr;
      UIHelper.SetGrayFilter(text, !isActive);
    }
  }

  SetDesColor(color?: number): void {
    if (color) this.labDescription.textColor = color;
  }

  SetTitle(text: string, color?: number): void {
    this.labTitle.text = text;
    if (color) this.labTitle.textColor = color;
  }
}

export const generalEquipCampAttrItem = part(GeneralEquipCampAttrItem);
