import { GG } from '../../../core/registry/GG';
import { column, row } from '../../../engine/ui/Group';
import { rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { mayFight } from '../../../fight/mayFight';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { ItemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { yesNoButtons } from '../../../ui/widgets/small/yesNoButtons';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { EscortInfo } from '../EscortInfo';
import { QujingModel } from '../QujingModel';
import type { RecordInfo } from '../RecordInfo';

const line = { wordWrap: false } as const;

const QujingRevengeSkin = popupSkin(
  'QujingRevengeSkin',
  {},
  row(
    { gap: 28, align: 'center' },
    image('imgFace', { width: 110, height: 110 }),
    column({ gap: 14 }, label('lbName', line), label('lbPower', line)),
  ),
  label('lbReward', { look: 'heading' }),
  rowList('list', { itemRenderer: ItemBaseNotName, gap: 12 }),
  label('lbTip', { look: 'note', text: '每条记录只能复仇一次，无论胜负。' }),
  yesNoButtons,
);

/** Whom the player is about to fight, for a convoy or for revenge. */
export class QujingRevengeWin extends skinned(PopupView, QujingRevengeSkin) {
  override OnOpen(target?: EscortInfo | RecordInfo, mode?: number): void {
    super.OnOpen();
    if (!target) return;
    const isRevenge = mode === QujingModel.ESCORT_FIGHT_TYPE_REVENGE;
    const { robreward = [], revengeaward = [] } = GG.QujingModel.GetConfigByQuality(target.mQuality) ?? {};
    this.commonDialog.title = isRevenge ? '复仇' : '拦截';
    this.lbReward.text = isRevenge ? '复仇奖励' : '拦截奖励';
    UIHelper.SetVisible(this.lbTip, isRevenge);
    this.imgFace.source = target.mSex === 0 ? 'ui_zjm_nanzj' : 'ui_zjm_nvzj';
    this.lbName.text = `名称：${target.mPlayerName}`;
    this.lbPower.text = `战力：${target.mPower}`;
    this.list.dataProvider = isRevenge ? revengeaward : robreward;
    this.AddClick(this.btnN, this.CloseSelf);
    this.AddClick(this.btnY, () => this._fight(target));
  }

  private _fight(target: EscortInfo | RecordInfo): void {
    if (!mayFight()) return;
    if (target instanceof EscortInfo) GG.QujingModel.SendRob(target.mPlayerId, target.mRobotId);
    else GG.QujingModel.SendRevenge(target.mRecordId);
    this.CloseSelf();
  }
}
