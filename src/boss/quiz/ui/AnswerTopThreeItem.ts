import { Component } from '../../../engine/ui/Component';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { panel } from '../../../ui/widgets/small/panel';

const line = { horizontalCenter: 0, maxWidth: 204, wordWrap: false } as const;

const AnswerTopThreeSkin = skin(
  'AnswerTopThreeSkin',
  { width: 216, height: 116 },
  panel({ left: 0, right: 0, top: 28, bottom: 0 }),
  image('rankIcon', { width: 52, height: 52, horizontalCenter: 0, top: 0 }),
  label('lbName', { ...line, top: 54 }),
  label('lbScore', { ...line, look: 'heading', size: 22, top: 82 }),
);

const icons = ['ui_xzpm_zy', 'ui_xzpm_by', 'ui_xzpm_th'];

/** One of the best three in the quiz. */
export class AnswerTopThreeItem extends skinned(Component, AnswerTopThreeSkin) {
  static GetRankIcon(place: number): string {
    return icons[place - 1] ?? '';
  }

  SetRankInfo(place: number, name: string, score: number): void {
    this.rankIcon.source = AnswerTopThreeItem.GetRankIcon(place);
    this.lbName.text = name;
    this.lbScore.text = String(score);
  }
}

export const answerTopThreeItem = part(AnswerTopThreeItem);
