import { Component } from '../../../engine/ui/Component';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { whole } from '../../../ui/framework/skinParts';

const AnswerItemSkin = skin(
  'AnswerItemSkin',
  { width: 620, height: 84, touchChildren: false },
  image({ source: pictures.row, ...whole }),
  image('imgSelect', { source: pictures.rowChosen, ...whole, visible: false }),
  label('lbAs', { look: 'outlined', size: 24, left: 36, right: 88, verticalCenter: 0 }),
  image('imgAn', { width: 52, height: 42, right: 24, verticalCenter: 0, visible: false }),
);

/** One of the four answers to a question. */
export class AnswerItem extends skinned(Component, AnswerItemSkin) {
  set answerStr(text: string) {
    this.lbAs.text = text;
  }

  ShowSelect(isOn: boolean): void {
    this.imgSelect.visible = isOn;
  }

  SetResult(isRight: boolean): void {
    this.imgAn.source = isRight ? 'ui_xzpm_gou' : 'ui_xzpm_cha';
  }

  ShowResultImg(isOn: boolean): void {
    this.imgAn.visible = isOn;
  }
}

export const answerItem = part(AnswerItem);
