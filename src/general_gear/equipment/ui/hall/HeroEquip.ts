import { part } from '../../../../engine/ui/skin';
import { GeneralEquipItem } from '../../../../shared/formation/GeneralEquipItem';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import type { WornPiece } from '../../placeStrength';

/** A slot on the pages where worn pieces grow. It tells how far its piece has come there. */
export class HeroEquip extends GeneralEquipItem {
  /** A piece that cannot grow there is grey. */
  updateView(piece: WornPiece | undefined, slot: number, level: string, canGrow: boolean): void {
    this.SetItemInfo(piece, slot, true);
    this.gpLevel.visible = level !== '';
    this.labLevel.text = level;
    UIHelper.SetGrayFilter(this.icon, !canGrow);
  }

  showEff(): void {
    UIHelper.PlayEff(this, 'eff_ui_duanzao2');
  }
}

export const heroEquip = part(HeroEquip);
