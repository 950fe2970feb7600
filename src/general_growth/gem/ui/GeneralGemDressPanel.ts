import { GG } from '../../../core/registry/GG';
import { choicePopup } from '../../../ui/widgets/lists/choicePopup';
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

/** What the bag has for a slot. */
export class GeneralGemDressPanel extends choicePopup(
  'GeneralGemDressSkin',
  '武将宝石',
  GeneralGemDressItem,
  '暂无可佩戴的宝石',
) {
  override OnOpen(slot?: GeneralGemItemData): void {
    super.OnOpen();
    this.offer(() => (slot ? GG.genGemModel.getGeneraGemsByGenId(slot.gendbid, slot.gemPos) : []));
  }
}
