import { GG } from '../../../../core/registry/GG';
import { progressBar } from '../../../../engine/ui/ProgressBar';
import { image, label } from '../../../../engine/ui/parts';
import { part, skin, skinned } from '../../../../engine/ui/skin';
import { pictures } from '../../../../engine/ui/theme';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { whole } from '../../../../ui/framework/skinParts';
import type { FindRow } from '../../tables';
import { buffLook } from './buffLooks';

const SiShuiGuanBarItemSkin = skin(
  'SiShuiGuanBarItemSkin',
  { width: 226, height: 72 },
  image({ source: pictures.panel, ...whole }),
  image('imgIcon', { x: 8, verticalCenter: 0, width: 56, height: 56 }),
  label('lbName', { look: 'number', x: 72, y: 10, wordWrap: false }),
  progressBar('bar', { x: 72, y: 38, width: 142, height: 22 }),
);

/** Something that makes the generals stronger, and how much of it the player has found. */
export class SiShuiGuanBarItem extends skinned(ItemRenderer<FindRow | undefined>, SiShuiGuanBarItemSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.bar.slides = false;
    this.touchChildren = false;
  }

  protected override dataChanged(): void {
    const { id = 0, name = '', numberLimit = 0 } = this.data ?? {};
    const { icon, fill } = buffLook(id);
    this.bar.maximum = numberLimit;
    this.bar.value = GG.SiShuiGuanModel.GetBuffData(id)?.count ?? 0;
    this.bar.thumb!.source = fill;
    this.lbName.text = name;
    this.imgIcon.source = icon;
  }
}

export const siShuiGuanBarItem = part(SiShuiGuanBarItem);
