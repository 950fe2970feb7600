import { GG } from '../../../core/registry/GG';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { BookRow } from './BookRow';

export interface SelectedBook {
  id: number;
  isChosen: boolean;
}

/** A book that can go into battle; grey until the player owns it. */
export class NewDunShuSelecItem extends BookRow {
  protected override addEvents(): void {
    this.AddClick(this.btnSkill, () => {
      const skill = GG.NewDunShuModel.GetSkillId((this.data as SelectedBook).id);
      if (skill) GG.ViewManager.open('GeneralSoulSkillTipsPanel', '遁书技能', skill);
    });
  }

  protected override dataChanged(): void {
    const { id, isChosen }: SelectedBook = this.data;
    const book = GG.NewDunShuModel.GetNewDSInfo(id);
    this.showBook(id, book?.refineLv ?? 0, GG.NewDunShuModel.GetSkillId(id));
    this.imgWorn.source = 'ui_jianghun_zaizhan';
    this.imgWorn.visible = isChosen;
    for (const part of [this.imgBg, this.frame, this.imgBook]) UIHelper.SetGrayFilter(part, !book);
  }
}
