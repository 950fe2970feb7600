/*
 * Draws one entry of the list of professions on the main page. The entry brings the number and
 * whether it is chosen; the rest is read from the model and the configuration when the data
 * changes.
 */
import { GG } from '../../../core/registry/GG';
import { image } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { redPoint, whole } from '../../../ui/framework/skinParts';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { ZhuanZhiConst } from '../ZhuanZhiConst';

const ZhuanZhiProfessTypeItemSkin = skin(
  'ZhuanZhiProfessTypeItemSkin',
  { width: 124, height: 150 },
  image('imgProfession', whole),
  image('imgChosen', { source: 'ui_zz_xuanzhong', left: -5, right: -5, top: -5, bottom: -5 }),
  image('imgState', { horizontalCenter: 0, bottom: 8 }),
  redPoint({ right: -4, top: -4 }),
);

export interface ProfessionChoice {
  profession: number;
  isChosen: boolean;
}

/** A profession to look at: in colour once its training has begun. */
export class ZhuanZhiShowSelectItem extends skinned(ItemRenderer<ProfessionChoice>, ZhuanZhiProfessTypeItemSkin) {
  protected override dataChanged(): void {
    const { profession, isChosen } = this.data;
    const info = GG.ZhuanZhiModel.GetZhuanZhiInfo(profession);
    const { isAct = false, isOpenTask = false } = info ?? {};
    const { imgState, imgProfession } = this;
    imgProfession.source = ZhuanZhiConst.GetBiographyConfig(profession)?.namepic2 ?? '';
    UIHelper.SetGrayFilter(imgProfession, !isAct && !isOpenTask);
    this.imgChosen.visible = isChosen;
    imgState.source = isAct ? 'ui_jh_czz' : 'ui_zz_bq_llz';
    // Set in both cases, or an entry that gets new data would keep the scale of the old.
    imgState.scaleX = imgState.scaleY = isAct ? 0.8 : 1;
    // An active profession shows its badge only while it is the equipped one, one not yet active
    // only while its training runs. So an active one that is not equipped has colour but no badge.
    imgState.visible = isAct ? profession === GG.ZhuanZhiModel.curProfesionType : isOpenTask;
    this.redPoint.visible = Boolean(info?.CheckTaskIsRed() || info?.CheckUpgrade());
  }
}
