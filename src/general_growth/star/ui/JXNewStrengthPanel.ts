/*
 * Lets the player raise one star on two tabs, by levels or by stars of its own. A worn star is
 * held as the model's own object, while a star of the bag is known by its handle and read again
 * from the bag at each update. UpdateContent fills the parts that both tabs share and then the
 * part of the selected one. The button checks the cost first and sends a request; the stars to be
 * used up are marked in another panel and kept in the model, from where this one reads them.
 */
import { GG } from '../../../core/registry/GG';
import { column } from '../../../engine/ui/Group';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { tabBar } from '../../../engine/ui/TabBar';
import { sum } from '../../../shared/growth/attributeSums';
import { stepBox } from '../../../shared/growth/StepBox';
import { showSteps } from '../../../shared/items/attributeSteps';
import type { ItemData } from '../../../shared/items/ItemData';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { CommonTabItem } from '../../../ui/framework/tabItems';
import { powerLabel } from '../../../ui/widgets/attr/PowerLabel';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { JxVO } from '../JxVO';
import { chosenFor, needOfStar } from '../materials';
import { jiangXingEquipItem } from './JiangXingEquipItem';
import { materialSlot } from './MaterialSlot';

const width = 576;
const [ofLevel, ofStars] = ['升级', '升星'];

const JXNewStrengthSkin = popupSkin(
  'JXNewStrengthSkin',
  { width: width + 64, gap: 16 },
  tabBar('tabBar', { itemRenderer: CommonTabItem }),
  jiangXingEquipItem('star'),
  powerLabel('powerLabel'),
  label('cmLab', { look: 'heading' }),
  column('gpCurrent', { gap: 8 }),
  materialSlot('material'),
  stepBox('step', { width }),
);

/** Raises a star, by levels that cost materials and by stars that use up others of its kind. */
export class JXNewStrengthPanel extends skinned(PopupView, JXNewStrengthSkin) {
  /**
   * A worn star needs no new lookup, because JxVO.parse updates the same object when the server
   * reports a change.
   */
  private _star = new JxVO();
  /** Its handle; 0 for a star that is worn. */
  private _handle = 0;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tabBar.dataProvider = [{ name: ofLevel }, { name: ofStars }];
    this.tabBar.selectedIndex = 0;
  }

  /** A star of the bag, or one that is worn. */
  override OnOpen(star?: ItemData | JxVO): void {
    super.OnOpen();
    if (star instanceof JxVO) this._star = star;
    // For a star of the bag only the handle is kept here; UpdateContent turns it into a JxVO.
    this._handle = star && !(star instanceof JxVO) ? star.handle : 0;
    this.AddItemClick(this.tabBar, () => this.follow(this.UpdateContent));
    this.AddClick(this.step.btnUp, () => (this._isAboutStars ? this._gainStar() : this._raise()));
    this.AddClick(this.material, () => GG.ViewManager.open('JXStrengthAddMaterialPanel', this._star, this._isInBag));
    this.follow(this.UpdateContent);
  }

  /**
   * The marks live in the model and outlast the panel. Left there, they would count as chosen for
   * the next star of the same kind.
   */
  override OnClose(): void {
    super.OnClose();
    GG.JiangXingModel.mAddMaterialList.clear();
  }

  /**
   * A JxVO made from a bag item is a copy of its values, so it has to be made again to show a new
   * level. If the star is no longer in the bag, the last known state stays on view.
   */
  UpdateContent(): void {
    const held = this._isInBag && GG.UserBag.getItemDataByHandler(this._handle);
    if (held) this._star = JxVO.parseBagItemData(held);
    const { _star: star, _isAboutStars: isAboutStars } = this;
    const tab = isAboutStars ? ofStars : ofLevel;
    this.commonDialog.title = `将星${tab}`;
    this.cmLab.text = `${tab}属性`;
    this.step.text = tab;
    this.star.data = { jxData: star, zhenPos: 0, pos: 0 };
    this.powerLabel.text = star.power;
    if (isAboutStars) this._showStars(star);
    else this._showLevel(star);
  }

  private get _isInBag(): boolean {
    return this._handle > 0;
  }
  private get _isAboutStars(): boolean {
    return this.tabBar.selectedIndex === 1;
  }

  /**
   * At the highest level getLvAttrs(true) returns the current attributes, and the step gets
   * undefined for its cost.
   */
  private _showLevel(star: JxVO): void {
    showSteps(this.gpCurrent, star.getLvAttrs(), star.getLvAttrs(true));
    UIHelper.SetVisible(this.material, false);
    this.step.show(star.getLvCfg()?.promotestar);
  }

  /**
   * Both sides include the attributes of the level, so the totals are compared: with 100 from the
   * level and 50 from the next star, 100 against 150. The step gets an empty list while another
   * star is possible, as the material slot shows the cost, and undefined when there is none.
   */
  private _showStars(star: JxVO): void {
    const [now, next] = [false, true].map((isNext) => sum(star.getLvAttrs(), star.getStarAttrs(isNext)));
    showSteps(this.gpCurrent, now!, next);
    const isFull = star.isStarFull();
    UIHelper.SetVisible(this.material, !isFull);
    if (!isFull) this.material.show(star.itemid, needOfStar(star, this._isInBag));
    this.step.show(isFull ? undefined : []);
  }

  /**
   * In the bag, pos holds the handle and index is 0, so such a star is named by its handle alone,
   * with zeros for slot and place.
   */
  private _raise(): void {
    const { pos, index } = this._star;
    if (!this._star.canUpLv(true)) return;
    if (this._isInBag) GG.JiangXingModel.sendUpLv(0, 0, this._handle);
    else GG.JiangXingModel.sendUpLv(pos, index);
  }

  /**
   * Too few marked stars end it with a message. Otherwise the question comes first, of kind 1 and
   * without returns, unless the player has turned it off.
   */
  private _gainStar(): void {
    const need = needOfStar(this._star, this._isInBag);
    if (chosenFor(need).length < need.count) GG.UserTips.InfoTip('材料添加不足!');
    else if (GG.JiangXingModel.upStarTip) this._sendStar();
    else GG.ViewManager.open('JXResloveTipPanel', () => this._sendStar(), undefined, 1);
  }

  private _sendStar(): void {
    const { pos, index } = this._star;
    // Read only when the request goes out, so marked stars that left the bag while the question
    // was open are not sent.
    const handles = chosenFor(needOfStar(this._star, this._isInBag)).map(({ handle }) => handle);
    if (this._isInBag) GG.JiangXingModel.sendUpStar(0, 0, this._handle, handles);
    else GG.JiangXingModel.sendUpStar(index, pos, undefined, handles);
  }
}
