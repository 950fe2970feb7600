import { label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { comHeroHeadIcon } from '../../../ui/widgets/heads/ComHeroHeadIcon';

export enum HeroStatus {
  Free = 0,
  /** In a place of this errand. */
  Chosen = 1,
  /** On an errand already. */
  Away = 2,
}

/** A general who could go. */
export interface HeroEntry {
  /** His own id, and that of his kind. */
  heroDbid: number;
  heroId: number;
  status: HeroStatus;
}

const DispatchHeadSkin = skin(
  'DispatchHeadSkin',
  { width: 112, height: 142 },
  comHeroHeadIcon('head', { touchEnabled: false, touchChildren: false }),
  label('tasking', { text: '派遣中', look: 'outlined', horizontalCenter: 0, y: 44, wordWrap: false }),
);

export class DispatchHeadItem1 extends skinned(ItemRenderer<HeroEntry>, DispatchHeadSkin) {
  protected override dataChanged(): void {
    const { heroDbid, status } = this.data;
    this.head.SetHeroInfo(heroDbid);
    this.head.SetImgMaskVisible(status !== HeroStatus.Free);
    this.head.SetImgChooseVisible(status === HeroStatus.Chosen);
    this.tasking.visible = status === HeroStatus.Away;
  }
}
