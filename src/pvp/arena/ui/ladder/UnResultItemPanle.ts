import { Component } from '../../../../engine/ui/Component';
import { row } from '../../../../engine/ui/Group';
import { image, label } from '../../../../engine/ui/parts';
import { part, skin, skinned } from '../../../../engine/ui/skin';
import type { Sproto } from '../../../../net/schema';
import { playerHeadItem } from '../../../../social/ui/PlayerHeadItem';
import { whole } from '../../../../ui/framework/skinParts';
import { Color } from '../../../../ui/widgets/Color';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import { UnparallelUiutl } from '../../UnparallelUiutl';

const line = { wordWrap: false } as const;

const UnparalleledResultItem = skin(
  'UnparalleledResultItem',
  { width: 640, height: 116 },
  image('headBg', { source: 'ui_wszb_jieguo', ...whole }),
  playerHeadItem('head', { x: 16, verticalCenter: 0, scaleX: 0.9, scaleY: 0.9 }),
  label('lbName', { look: 'heading', x: 120, y: 24, maxWidth: 250, ...line }),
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
    const { name = '', stage = 0, score = 0, sex = 0 } = side ?? {};
    this.lbName.text = name;
    const style = { color: Color.YellowColor };
    this.lbStage.textFlow = [{ text: '段位：' }, { text: UnparallelUiutl.GetRankIconTwo(stage), style }];
    this.lbScore.text = score;
    this.lbScore.textColor = score > 0 ? Color.GreenColor : Color.RedColor;
    this.imgArrow.source = score > 0 ? 'tyzy_jiantoulv' : 'tyzy_jiantouhong';
    this.head.SetHeadIcon(sex);
    this.head.SetHeadGray(!isWinner);
    UIHelper.SetGrayFilter(this.headBg, !isWinner);
  }
}

export const unResultItem = part(UnResultItemPanle);
