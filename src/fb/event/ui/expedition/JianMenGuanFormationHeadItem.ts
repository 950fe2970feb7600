import { MessageDef } from '../../../../core/events/MessageDef';
import { GG } from '../../../../core/registry/GG';
import { type FormationPlace, GeneralFormationHeadItem } from '../../../../general/ui/lineup/GeneralFormationHeadItem';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import { LifeBar } from './LifeBar';

/** A place in the expedition, with the life that is left to whoever holds it. */
export class JianMenGuanFormationHeadItem extends GeneralFormationHeadItem {
  private readonly _life = this.addChild(new LifeBar());

  protected override dataChanged(): void {
    super.dataChanged();
    const { info, deblockId } = this.data as FormationPlace;
    this._life.visible = info !== undefined && !deblockId;
    this._life.show(info?.mPetDbid ?? 0);
    UIHelper.SetGrayFilter(this, !this._life.value);
  }

  protected override clear(): void {
    const { info, deblockId } = this.data as FormationPlace;
    if (deblockId) GG.UserTips.InfoTip('未开启');
    else if (!info) GG.UserTips.InfoTip('点击下方武将上阵');
    else {
      GG.JianMenGuanModel.clear(this.position);
      GG.MessageCenter.dispatch(MessageDef.PET_ASSISTBATTLE_CHANGE);
    }
  }
}
