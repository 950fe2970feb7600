import { MessageDef } from '../../../../core/events/MessageDef';
import { GG } from '../../../../core/registry/GG';
import type { NewGeneralInfo } from '../../../../general/NewGeneralInfo';
import { GeneralFormationListItem } from '../../../../general/ui/lineup/GeneralFormationListItem';
import { UIHelper } from '../../../../ui/widgets/UIHelper';

/** Somebody who can take part in the expedition. The fallen are grey. */
export class JianMenGuanFormationListItem extends GeneralFormationListItem {
  protected override dataChanged(): void {
    super.dataChanged();
    UIHelper.SetGrayFilter(this, !GG.JianMenGuanModel.lifeOf((this.data as NewGeneralInfo).mPetDbid));
  }

  protected override isPlaced({ mPetDbid }: NewGeneralInfo): boolean {
    return GG.JianMenGuanModel.chooseList.includes(mPetDbid);
  }

  protected override pick({ mPetDbid, mPetId }: NewGeneralInfo): void {
    const { JianMenGuanModel: model, UserTips } = GG;
    if (model.chooseList.includes(mPetDbid)) return;
    if (!model.lifeOf(mPetDbid)) UserTips.InfoTip('武将已阵亡');
    else if (!model.hasPos() && !model.isBattle(mPetDbid)) UserTips.InfoTip('上阵人数已满');
    else if (model.HasSamePetIdBattle(mPetId)) UserTips.InfoTip('不能上阵相同武将！');
    else {
      model.place(mPetDbid);
      GG.MessageCenter.dispatch(MessageDef.PET_BATTLE);
    }
  }
}
