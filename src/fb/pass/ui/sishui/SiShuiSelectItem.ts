import { skinned } from '../../../../engine/ui/skin';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { choice } from './choice';
import { hideMarks, SiShuiGeneralSkin, showCard } from './generalCard';

/** A general of the formation, by his instance id. */
// biome-ignore lint/suspicious/noExplicitAny: on his way he comes with his wounds
export class SiShuiSelectItem extends skinned(ItemRenderer<any>, SiShuiGeneralSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    hideMarks(this);
    this.imgAdd.visible = false;
  }

  protected override dataChanged(): void {
    showCard(this, this.data);
    this.imgChosen.visible = choice.mAddGenerList.has(this.data);
  }
}
