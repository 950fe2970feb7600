import type { JxVO } from '../JxVO';

/** What the player is to choose a star for. */
export class JxChooseData {
  /** Whether a star of the bag can be chosen for a place of the formation. */
  filterFun: (star: JxVO, place: number) => boolean = () => true;

  constructor(
    readonly titleName = '选择',
    /** The star that would make way. */
    readonly curEquipInfo?: JxVO,
  ) {}

  /** 0 for a slot that holds a star, 1 for an empty one. */
  get type(): number {
    return this.curEquipInfo ? 0 : 1;
  }
}
