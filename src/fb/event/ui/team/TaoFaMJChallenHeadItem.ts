/*
 * Draws one stage in the row of TaoFaMJChallengePanel as the head of its monster. The stage id is
 * checked against the model: a stage that is not reachable has its head greyed, and one listed in
 * fristReward has a red dot.
 */
import { ResDataPath } from '../../../../assets/ResDataPath';
import { MonsterDataManager } from '../../../../battle/records/MonsterDataManager';
import { GG } from '../../../../core/registry/GG';
import { image, label } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { redPoint, whole } from '../../../../ui/framework/skinParts';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import type { TeamStage } from '../../tables';

/**
 * The selection frame is hidden only in the states up and down, so it appears in the others.
 */
const ComHeadItemIconSkin = skin(
  'ComHeadItemIconSkin',
  { width: 96, height: 96 },
  image('imgHead', { left: 6, right: 6, top: 6, bottom: 6 }),
  image({ source: 'ui_zjm_txk', ...whole }),
  label('lbName', { look: 'number', horizontalCenter: 0, bottom: 4, wordWrap: false }),
  image('imgSelect', { source: 'ui_tyzy_xuanzhong', left: -5, right: -5, top: -5, bottom: -5 }),
  redPoint({ right: -4, top: -4 }),
).withStates({ up: { imgSelect: { visible: false } }, down: { imgSelect: { visible: false } } });

/** A stage, with the head of its boss. */
export class TaoFaMJChallenHeadItem extends skinned(ItemRenderer<TeamStage>, ComHeadItemIconSkin) {
  protected override dataChanged(): void {
    const { id, monsterid } = this.data;
    // The head is looked up through the monster's record. If there is no record, the path is built
    // from an empty head and the row is still drawn.
    this.imgHead.source = ResDataPath.GetPetHeadImgPath(MonsterDataManager.ins().GetMonInfo(monsterid)?.head ?? '');
    this.lbName.text = '';
    UIHelper.SetGrayFilter(this.imgHead, !GG.TaoFaMJModel.isReachable(id));
    this.redPoint.visible = GG.TaoFaMJModel.fristReward.includes(id);
  }
}
