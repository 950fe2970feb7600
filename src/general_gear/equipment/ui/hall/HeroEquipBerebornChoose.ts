/*
 * Lists the equipment of the bag for rebirth and reports the tapped piece by message. The page
 * behind it listens for that message, so the two know nothing of each other but the piece that is
 * passed.
 */
import { MessageDef } from '../../../../core/events/MessageDef';
import { GG } from '../../../../core/registry/GG';
import type { ItemData } from '../../../../shared/items/ItemData';
import { choicePopup } from '../../../../ui/widgets/lists/choicePopup';
import { rebirthOrder, shownLevels } from '../../rebirth';
import { PieceRow } from '../PieceRow';

class HeroEquipBerebornItem extends PieceRow {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.btnTake.label = '选 择';
  }

  protected override dataChanged(): void {
    super.dataChanged();
    // A piece that has not grown counts as 0 stars, which hides them on a row that showed stars
    // before.
    this.showStars(this.data.attrs?.star ?? 0);
  }

  protected override noteOn({ attrs }: ItemData): string {
    const refined = attrs?.refine ? `　精炼 : ${attrs.refine}` : '';
    return `强化等级 : ${shownLevels(attrs).strengthen}${refined}`;
  }

  protected override take(piece: ItemData): void {
    GG.MessageCenter.dispatch(MessageDef.HERO_BEREBORN_CHOOSE, piece);
    GG.ViewManager.close('HeroEquipBerebornChoose');
  }
}

/** The pieces of the bag that can be reborn, those first on which most was spent. */
export class HeroEquipBerebornChoose extends choicePopup(
  'HeroEquipBerebornChooseSkin',
  '装备选择',
  HeroEquipBerebornItem,
  '背包中没有武将装备',
) {
  override OnOpen(): void {
    super.OnOpen();
    const keyOf = ({ configID: id, attrs: growth = {} }: ItemData) => rebirthOrder({ id, growth });
    // The smallest key comes first. sort works in place, so it is given a copy and the array from
    // the bag keeps its order.
    this.offer(() => [...GG.UserBag.getHeroEquip()].sort((one, other) => keyOf(one) - keyOf(other)));
  }
}
