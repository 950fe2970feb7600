/*
 * Describes a piece of equipment in one of two ways, told apart by the type of the first argument.
 * An item is a piece of the bag and is shown without actions. A number is a slot, and the kind of
 * the general leads to the place; the piece there is then looked up on each refresh. Slot and
 * place have to be set before the buttons are bound and the piece is drawn, since both steps read
 * them.
 */
import { ResDataPath } from '../../../../assets/ResDataPath';
import { ItemConfig as Scores } from '../../../../config/ItemConfig';
import { rowsOf } from '../../../../config/tables';
import { type Attribute, AttributeData } from '../../../../core/attr/AttributeData';
import { GG } from '../../../../core/registry/GG';
import { button } from '../../../../engine/ui/Button';
import { column, grid, row } from '../../../../engine/ui/Group';
import { Label } from '../../../../engine/ui/Label';
import { rowList } from '../../../../engine/ui/List';
import { image, label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { openStrengthening } from '../../../../shared/formation/openStrengthening';
import type { ItemData } from '../../../../shared/items/ItemData';
import { PopupView, popupSkin } from '../../../../ui/framework/PopupView';
import { powerLabel } from '../../../../ui/widgets/attr/PowerLabel';
import { Color } from '../../../../ui/widgets/Color';
import { generalStarLevel } from '../../../../ui/widgets/heads/GeneralStarLevel';
import { showItemName } from '../../../../ui/widgets/item/itemColors';
import { ItemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { dottedButton } from '../../../../ui/widgets/small/dottedButtons';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import { idOf, type WornPiece } from '../../placeStrength';
import { placeOfKind } from './EquipmentHost';

/**
 * Width of the content; the popup itself is 64 wider, 624.
 */
const width = 560;
/**
 * Three of these with two gaps of 16 take 3 * 164 + 32 = 524, which fits into the 560 of the
 * content.
 */
const small = { minWidth: 150, width: 164, height: 62 } as const;

const HeroEquipDetailSkin = popupSkin(
  'HeroEquipDetailSkin',
  { title: '装备信息', width: width + 64, gap: 14 },
  row(
    { gap: 28, align: 'center', width },
    image('imgPiece', { width: 170, height: 170 }),
    column(
      { gap: 12 },
      label('labName', { look: 'title', wordWrap: false }),
      generalStarLevel('stars'),
      powerLabel('power'),
    ),
  ),
  grid('attrs', { columns: 2, horizontalGap: 40 }),
  column(
    'gpSuit',
    { gap: 8, width, align: 'center' },
    column('suitLines', { gap: 6, width }),
    rowList('suitPieces', { itemRenderer: ItemBaseNotName, gap: 18 }),
  ),
  label('labDescription', { look: 'note', width, textAlign: 'center' }),
  column(
    'actions',
    { gap: 12, align: 'center' },
    row(
      { gap: 16 },
      dottedButton('btnChange', { label: '更换', ...small }),
      button('btnOff', { label: '卸下', skinName: 'BlueButtonSkin', ...small }),
      button('btnGild', { label: '化金技能', skinName: 'GreenButtonSkin', ...small }),
    ),
    row(
      { gap: 16 },
      button('btnStrengthen', { label: '强化', ...small }),
      button('btnRefine', { label: '精炼', ...small }),
      button('btnStar', { label: '升星', ...small }),
    ),
  ),
);

/** Describes a piece of the bag, or one that a general wears, with all that can be done with it there. */
export class HeroEquipDetailPanel extends skinned(PopupView, HeroEquipDetailSkin) {
  /**
   * For a piece of the bag this is the slot into which it would go, taken from its item config.
   */
  private _slot = 0;
  /** The place on which the piece is worn. */
  private _place: number | undefined;

  /** A piece of the bag; or a slot, with the kind of the general. */
  override OnOpen(subject: ItemData | number = 0, heroId = 0): void {
    super.OnOpen();
    const isWorn = typeof subject === 'number';
    this._slot = isWorn ? subject : subject.itemConfig.subType;
    // Also undefined for a slot if no general of that kind stands in the formation; then there is
    // no worn piece to describe.
    this._place = isWorn ? placeOfKind(heroId) : undefined;
    UIHelper.SetVisible(this.actions, isWorn);
    this._bindActions();
    this.follow(() => {
      // A worn piece is asked for anew each time, as it can change while the panel is open; a
      // piece of the bag keeps the id it came with.
      this._describe(isWorn ? idOf(this._worn) : subject.configID);
      this.btnChange.redPoint.visible = GG.HeroEquipModel.DoOneBattleEquipRed(this._place ?? 0, this._slot);
      // Shown only for a worn piece that carries goldenInfo.
      UIHelper.SetVisible(this.btnGild, this._worn?.item?.attrs?.goldenInfo !== undefined);
    });
  }

  private get _worn(): WornPiece | undefined {
    // The check is for undefined and not for a falsy value, because 0 is the first place of the
    // formation.
    return this._place === undefined ? undefined : GG.HeroEquipModel.GetHeroEquipPosData(this._place, this._slot);
  }

  private _describe(id: number): void {
    // With id 0, an empty slot, no item is looked up, and the missing values below fall back to no
    // stars and empty texts.
    const item = id ? GG.GetItem(id) : undefined;
    const { heroattrs = [], suitid = 0, model = '', dec = '' } = GG.Config.heroConfig?.[id] ?? {};
    // An empty model gives an empty source instead of a path without a name.
    this.imgPiece.source = model && ResDataPath.GetEquipImgPath(model);
    showItemName(this.labName, item);
    this.stars.StarLv = item?.star ?? 0;
    this.labDescription.text = dec;
    UIHelper.SetGroupAttrs(this.attrs, heroattrs);
    const ofSuit = this._describeSuit(suitid);
    // Counts the attributes from the config and those of the active suit tiers. What was gained by
    // growing this one piece does not enter.
    this.power.text = Scores.CalcAttrScoreValue([...ofSuit, ...heroattrs]);
  }

  /** Answers what the worn pieces of the suit give. */
  private _describeSuit(suit: number): Attribute[] {
    // Draws the tiers of the suit besides answering, so it has to run on each refresh even where
    // the power does not change. Suit 0 means that the piece belongs to none, and the whole block
    // is hidden.
    UIHelper.SetVisible(this.gpSuit, suit > 0);
    // A piece of the bag lies on no place, so none of its suit counts as worn: its tiers stay
    // white and add nothing to the power.
    const worn = this._place === undefined ? 0 : GG.HeroEquipModel.CheckSuitEquipActive(this._place, suit);
    // Rows without a number of pieces are left out; with 0 they would count as reached by nobody
    // wearing anything.
    const tiers = rowsOf(GG.Config.heroSuitConfig?.[suit]).filter(({ activation }) => activation);
    // The lines are made anew on each refresh; without this they would pile up below the old ones.
    this.suitLines.removeChildren();
    for (const { activation, Attributes } of tiers) {
      const line = this.suitLines.addChild(new Label());
      const texts = Attributes.map(({ type, value }) => `${AttributeData.getAttrStrByType(type)}+${value}`);
      line.text = `${activation}件效果 : ${texts.join('，')}`;
      line.textColor = worn >= activation ? Color.Green : Color.White;
    }
    this.suitPieces.dataProvider = GG.HeroEquipModel.GetSuitEquipIdArr(suit);
    // Reached tiers add up. With tiers for 2, 3 and 4 pieces and 3 worn, the first two are green
    // and the attributes of both are returned.
    return tiers.flatMap(({ activation, Attributes }) => (worn >= activation ? Attributes : []));
  }

  private _bindActions(): void {
    // Copied at opening, so the buttons keep acting on this place and slot.
    const { _place: place = 0, _slot: slot } = this;
    const { HeroEquipModel: model, ViewManager: windows } = GG;
    // Closes the panel first and acts afterwards, so that a window opened by the action comes up
    // when this one has been told to go.
    const bind = (target: typeof this.btnOff | typeof this.btnChange, act: () => void) =>
      this.AddClick(target, () => {
        this.CloseSelf();
        act();
      });
    // Slot before place here, as HeroEquipChoose.OnOpen takes them; the calls below name the place
    // first. Both are plain numbers, so the compiler does not notice a swap.
    bind(this.btnChange, () => windows.open('HeroEquipChoose', slot, place));
    // Handle 0 instead of a piece takes off what the slot holds.
    bind(this.btnOff, () => model.SendHeroEquipUpOrDown(place, 0, slot));
    // Hands over the worn piece itself, looked up at the tap, where the other windows get place
    // and slot.
    bind(this.btnGild, () => windows.open('HeroEquipGildSkillPanel', model.GetHeroEquipPosData(place, slot)));
    bind(this.btnStrengthen, () => openStrengthening(place));
    bind(this.btnRefine, () => windows.openUI('HeroEquipMain', 'HeroEquipForge', place, slot));
    bind(this.btnStar, () => windows.openUI('HeroEquipMain', 'HeroEquipStar', place, slot));
  }
}
