/*
 * Asks which camp a raised treasure shall have when its materials belong to different ones. The
 * choices come from inheritableCamps, worked out from the treasure and the materials chosen so
 * far. A tap writes the camp straight into the shared qualityUp state, where HeroBwUpQualityPanel
 * reads it when the player raises the treasure. This popup sends no request itself.
 */
import { MessageDef } from '../../../../core/events/MessageDef';
import { GG } from '../../../../core/registry/GG';
import { button } from '../../../../engine/ui/Button';
import type { ListItemEvent } from '../../../../engine/ui/events';
import { list } from '../../../../engine/ui/List';
import { image, label } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { pictures } from '../../../../engine/ui/theme';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { PopupView, popupSkin } from '../../../../ui/framework/PopupView';
import { type Camp, campOf, inheritableCamps } from '../../treasureRules';
import { heroBwIdentifySkillItem } from '../HeroBwIdentifySkillItem';

/**
 * Children take no touches, so a tap lands on the row and not on the skill within it.
 */
const HeroBwUpQuaCampChooseListItemSkin = skin(
  'HeroBwUpQuaCampChooseListItemSkin',
  { width: 540, height: 96, touchChildren: false },
  heroBwIdentifySkillItem('skill', { left: 0, right: 0 }),
  image('imgChoose', { source: pictures.tick, right: 16, verticalCenter: 0, width: 44, height: 44 }),
);

/** What a camp does. */
class HeroBwUpQuaCampChooseListItem extends skinned(ItemRenderer<Camp>, HeroBwUpQuaCampChooseListItemSkin) {
  protected override dataChanged(): void {
    const { quality, campId } = this.data;
    // A camp is shown by its skill, found by quality and camp id together; if the config has no
    // such camp, the skill is undefined.
    this.skill.data = campOf(GG.Config, quality, campId)?.skill;
    // The tick is read from the shared state, so a camp chosen earlier is marked when the popup
    // opens again.
    this.imgChoose.visible = GG.HeroTreasureModel.qualityUp.chooseCampId === campId;
  }
}

const HeroBwUpQuaCampChooseSkin = popupSkin(
  'HeroBwUpQuaCampChooseSkin',
  { title: '阵营继承' },
  label({ text: '材料分属不同阵营，请选择升品后的阵营', look: 'note' }),
  list('list', { itemRenderer: HeroBwUpQuaCampChooseListItem, gap: 8, width: 540 }),
  button('btnSure', { label: '确定', width: 220, height: 70 }),
);

/** Chooses whose camp a raised treasure inherits. */
export class HeroBwUpQuaCampChoosePanel extends skinned(PopupView, HeroBwUpQuaCampChooseSkin) {
  /** The camp and the quality of the treasure that is raised. */
  override OnOpen(campId = 0, quality = 0): void {
    super.OnOpen();
    // The treasure's own camp goes in along with the materials; HeroBwUpQualityPanel passes campId
    // and quality on opening.
    const camps = inheritableCamps(GG.Config, { campId, quality }, GG.HeroTreasureModel.chosenMaterials);
    this.list.dataProvider = camps;
    this.AddItemClick(this.list, ({ item }: ListItemEvent<Camp>) => {
      GG.HeroTreasureModel.qualityUp.chooseCampId = item.campId;
    });
    // Nothing is left to confirm here, as the tap on a row has already stored the camp; the button
    // merely closes.
    this.AddClick(this.btnSure, () => this.CloseSelf());
  }

  override OnClose(): void {
    // Sent on every closing, even if no camp was tapped. chooseCampId may then still be 0, and the
    // next attempt to raise asks again.
    GG.MessageCenter.dispatch(MessageDef.BAOWU_UP_QUA_CHOOSE);
  }
}
