/*
 * Shows one side of a finished ladder match: who it was, the stage, and the points with an arrow.
 * The part shared with other result views is filled by showSide, and the ladder's own labels are
 * filled here.
 */
import { Component } from '../../../../engine/ui/Component';
import { row } from '../../../../engine/ui/Group';
import { image, label } from '../../../../engine/ui/parts';
import { part, skinned } from '../../../../engine/ui/skin';
import type { Sproto } from '../../../../net/schema';
import { UnparallelUiutl } from '../../../../shared/ranks/UnparallelUiutl';
import { Color } from '../../../../ui/widgets/Color';
import { resultSideSkin, showSide } from '../resultSide';

const line = { wordWrap: false } as const;

const UnparalleledResultItem = resultSideSkin(
  'UnparalleledResultItem',
  label('lbStage', { x: 120, y: 64, ...line }),
  row(
    { right: 24, verticalCenter: 0, gap: 6, align: 'center' },
    label({ text: '获得积分：', ...line }),
    label('lbScore', { look: 'heading', ...line }),
    image('imgArrow', { width: 28, height: 28 }),
  ),
);

/** How a match has changed one side's standing on the ladder. */
export class UnResultItemPanle extends skinned(Component, UnparalleledResultItem) {
  onUpdate(isWinner: boolean, side: Sproto['pk_result_info'] | undefined): void {
    // A side that is missing is still drawn, with an empty name and zeros.
    const { name = '', stage = 0, score = 0, sex = 0 } = side ?? {};
    showSide(this, isWinner, name, sex);
    const style = { color: Color.YellowColor };
    this.lbStage.textFlow = [{ text: '段位：' }, { text: UnparallelUiutl.GetRankIconTwo(stage), style }];
    this.lbScore.text = score;
    // The sign of the points decides colour and arrow, not isWinner: 12 is green with the green
    // arrow, while -8 and also 0 are red with the red one.
    this.lbScore.textColor = score > 0 ? Color.GreenColor : Color.RedColor;
    this.imgArrow.source = score > 0 ? 'tyzy_jiantoulv' : 'tyzy_jiantouhong';
  }
}

export const unResultItem = part(UnResultItemPanle);
