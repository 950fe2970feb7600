import { showHead } from '../../../shared/general/showHead';
import { ComHeroHeadIcon } from '../../../ui/widgets/heads/ComHeroHeadIcon';
import type { NewGeneralInfo } from '../../NewGeneralInfo';
import { placeGeneral } from '../../placing';

/** A general who takes the first free place with a tap. Those who have one are ticked off. */
export class GeneralFormationListItem extends ComHeroHeadIcon {
  protected override dataChanged(): void {
    const general = this.data as NewGeneralInfo;
    showHead(this, general);
    const isPlaced = this.isPlaced(general);
    this.SetImgMaskVisible(isPlaced);
    this.SetImgChooseVisible(isPlaced);
  }

  protected override addEvents(): void {
    this.AddClick(this, () => this.pick(this.data));
  }

  protected isPlaced(general: NewGeneralInfo): boolean {
    return general.HasBattleOrAssistBattle();
  }

  protected pick(general: NewGeneralInfo): void {
    placeGeneral(general);
  }
}
