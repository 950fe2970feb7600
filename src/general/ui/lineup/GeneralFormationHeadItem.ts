import { PlaceHead } from '../../../shared/formation/PlaceHead';
import type { NewGeneralInfo } from '../../NewGeneralInfo';
import { clearPlace } from '../../placing';

/** A place that a tap empties. */
export interface FormationPlace {
  /** 1 for the battle line, 2 for the assistants. */
  type: number;
  idx: number;
  info: NewGeneralInfo | undefined;
  /** The function that opens it; 0 once it is open. */
  deblockId: number;
}

const half = 5;

/** Whoever stands here leaves the formation with a tap. */
export class GeneralFormationHeadItem extends PlaceHead {
  protected override dataChanged(): void {
    const { info, deblockId } = this.data as FormationPlace;
    this.showPlace(info, deblockId);
  }

  protected override addEvents(): void {
    super.addEvents();
    this.AddClick(this, this.clear);
  }

  protected clear(): void {
    clearPlace(this.position);
  }

  /** From 0 to 9. */
  protected get position(): number {
    const { type, idx } = this.data as FormationPlace;
    return (type - 1) * half + idx;
  }
}
