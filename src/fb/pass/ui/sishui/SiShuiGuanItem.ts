import type { Sproto } from '../../../../net/schema';
import { choice } from './choice';
import { showCard } from './generalCard';
import { SiShuiSelectItem } from './SiShuiSelectItem';

/** A general on his way, with what is left of his life. */
export class SiShuiGuanItem extends SiShuiSelectItem {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.blood.slides = false;
    this.blood.maximum = 100;
  }

  protected override dataChanged(): void {
    const { id = 0, count = 0 }: Sproto['sishui_count'] = this.data;
    if (!id) return;
    showCard(this, id);
    const isAlive = count > 0;
    this.blood.visible = true;
    this.blood.value = count;
    this.imgChosen.visible = isAlive && id === choice.mSelectdbid;
    this.imgMask.visible = this.lbDead.visible = !isAlive;
  }
}
