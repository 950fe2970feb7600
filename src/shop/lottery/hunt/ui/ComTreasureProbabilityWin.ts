import { GG } from '../../../../core/registry/GG';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection';
import { list } from '../../../../engine/ui/List';
import { image, label } from '../../../../engine/ui/parts';
import { scroller } from '../../../../engine/ui/Scroller';
import { skin, skinned } from '../../../../engine/ui/skin';
import { pictures } from '../../../../engine/ui/theme';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { PopupView, popupSkin } from '../../../../ui/framework/PopupView';
import { whole } from '../../../../ui/framework/skinParts';
import { ItemBase } from '../../../../ui/widgets/item/ItemBase';
import type { Chance } from '../../../tables';

const width = 460;

const ComTreasureProbabilityItemSkin = skin(
  'ComTreasureProbabilityItemSkin',
  { width, height: 56 },
  image({ source: pictures.row, ...whole }),
  label('labName', { x: 24, verticalCenter: 0, maxWidth: 300, wordWrap: false }),
  label('labRate', { right: 24, verticalCenter: 0, wordWrap: false }),
);

class ComTreasureProbabilityItem extends skinned(ItemRenderer<Chance>, ComTreasureProbabilityItemSkin) {
  protected override dataChanged(): void {
    const [id, rate = ''] = this.data;
    const item = GG.GetItem(id);
    this.labName.text = item?.name;
    ItemBase.SetColor(this.labName, item?.quality ?? 0);
    this.labRate.text = rate;
  }
}

const ComTreasureProbabilitySkin = popupSkin(
  'ComTreasureProbabilitySkin',
  { title: '概率预览', width: width + 64 },
  scroller({ width, maxHeight: 640 }, list('list', { itemRenderer: ComTreasureProbabilityItem, gap: 6 })),
);

/** How likely each prize of a treasure hunt is. */
export class ComTreasureProbabilityWin extends skinned(PopupView, ComTreasureProbabilitySkin) {
  override OnOpen(kind = 0): void {
    super.OnOpen();
    const { chanceitem = [] } = GG.Config.LuckStageConfig?.[GG.TreasureHuntModel.GetStageType(kind)] ?? {};
    this.list.dataProvider = new ArrayCollection([...chanceitem]);
  }
}
