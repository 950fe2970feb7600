import { WSZBHeadItem } from '../../arena/ui/WSZBHeadItem';

/** One of the generals with whom somebody plays the tournament. They are never taken for the player's own. */
export class VLWSHeadItem extends WSZBHeadItem {
  protected override dataChanged(): void {
    const { data: general } = this.data;
    this.itemBg.visible = !general;
    this.itemIcon.visible = Boolean(general);
    if (general) this.itemIcon.ShowKind(general.dbid ?? 0, general.star, general.level);
  }
}
