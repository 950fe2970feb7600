import { MessageDef } from '../../../../core/events/MessageDef';
import { GG } from '../../../../core/registry/GG';
import { choicePopup } from '../../../../ui/widgets/lists/choicePopup';
import type { GeneralGemItemData } from '../../GeneralGemItemData';
import { GemRow } from '../GemRow';

class GeneralGemStarChooseItem extends GemRow {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.btnTake.label = '选择';
  }

  protected override take(gem: GeneralGemItemData): void {
    GG.MessageCenter.dispatch(MessageDef.GENERAL_GEM_STAR_CHOOSE, gem);
    GG.ViewManager.close('GeneralGemStarChoosePanel');
  }
}

/** What a gem can use up for its next star. */
export class GeneralGemStarChoosePanel extends choicePopup(
  'GeneralGemStarChooseSkin',
  '升星消耗',
  GeneralGemStarChooseItem,
  '背包中没有同名的零星宝石',
) {
  override OnOpen(gem?: GeneralGemItemData): void {
    super.OnOpen();
    this.offer(() => (gem ? GG.genGemModel.getStarGemsByGemId(gem.gemData) : []));
  }
}
