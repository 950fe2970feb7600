import { MessageDef } from '../../../../core/events/MessageDef';
import { GG } from '../../../../core/registry/GG';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection';
import { skinned } from '../../../../engine/ui/skin';
import { PopupView } from '../../../../ui/framework/PopupView';
import { choiceSkin } from '../../../../ui/widgets/lists/choiceSkin';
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

const GeneralGemStarChooseSkin = choiceSkin('GeneralGemStarChooseSkin', '升星消耗', GeneralGemStarChooseItem);

/** What a gem can use up for its next star. */
export class GeneralGemStarChoosePanel extends skinned(PopupView, GeneralGemStarChooseSkin) {
  override OnOpen(gem?: GeneralGemItemData): void {
    super.OnOpen();
    this.follow(() => {
      const gems = gem ? GG.genGemModel.getStarGemsByGemId(gem.gemData) : [];
      this.list.dataProvider = new ArrayCollection(gems);
      this.lbEmpty.text = gems.length ? '' : '背包中没有同名的零星宝石';
    });
  }
}
