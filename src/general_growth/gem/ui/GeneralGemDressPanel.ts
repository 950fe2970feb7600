import { GG } from '../../../core/registry/GG';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection';
import { skinned } from '../../../engine/ui/skin';
import { PopupView } from '../../../ui/framework/PopupView';
import { choiceSkin } from '../../../ui/widgets/lists/choiceSkin';
import type { GeneralGemItemData } from '../GeneralGemItemData';
import { GemRow } from './GemRow';

class GeneralGemDressItem extends GemRow {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.btnTake.label = '佩戴';
  }

  protected override take(gem: GeneralGemItemData): void {
    GG.genGemModel.sendDressOrUnfix(gem);
    GG.ViewManager.close('GeneralGemDressPanel');
  }
}

const GeneralGemDressSkin = choiceSkin('GeneralGemDressSkin', '武将宝石', GeneralGemDressItem);

/** What the bag has for a slot. */
export class GeneralGemDressPanel extends skinned(PopupView, GeneralGemDressSkin) {
  override OnOpen(slot?: GeneralGemItemData): void {
    super.OnOpen();
    this.follow(() => {
      const gems = slot ? GG.genGemModel.getGeneraGemsByGenId(slot.gendbid, slot.gemPos) : [];
      this.list.dataProvider = new ArrayCollection(gems);
      this.lbEmpty.text = gems.length ? '' : '暂无可佩戴的宝石';
    });
  }
}
