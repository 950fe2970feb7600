/*
 * Draws an item cell from whatever data it is given. dataChanged empties the cell, finds out the
 * form of the data and passes it on: ids and treasures to setDataByConfig, things of the bag and
 * rewards to UpdateItemData, which adds amount and marks. Each path through setDataByConfig clears
 * the cell again, so amounts, badges and treasure marks must be set after it. A tap runs a
 * callback set for one time, or else shows the details.
 */
import type { ItemConfig } from '../../../config/records';
import { CommonUtils } from '../../../core/helpers/CommonUtils';
import { MONEYCONST_TO_ITEMCOFIG } from '../../../core/money/MoneyConst';
import { GG } from '../../../core/registry/GG';
import { StringUtils } from '../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { Touch } from '../../../engine/input/touch';
import { group } from '../../../engine/ui/Group';
import { Image } from '../../../engine/ui/Image';
import { Label } from '../../../engine/ui/Label';
import { textSizes } from '../../../engine/ui/palette';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { ItemType } from '../../../items/constants/itemKinds';
import { ItemRenderer } from '../../framework/ItemRenderer';
import { redPoint } from '../../framework/skinParts';
import { Color } from '../Color';
import { type GeneralStarLevel, generalStarLevel } from '../heads/GeneralStarLevel';
import { ownedOverNeeded } from '../price/costTexts';
import { ItemConst } from './ItemConst';
import { ICON_SIZE, itemIcon } from './ItemIcon';
import * as colors from './itemColors';
import { showItemDetails } from './itemDetails';
import { type ItemEntry, isBagItem, isTreasure, LOCKED_CELL } from './itemForms';
import { addItems, smeltGroup } from './itemSums';

/** An icon with its amount and, beneath, its name. */
export const ItemSkin = skin(
  'ItemSkin',
  { minWidth: ICON_SIZE },
  group(
    { width: ICON_SIZE, height: ICON_SIZE, horizontalCenter: 0, top: 0 },
    itemIcon('itemIcon'),
    image('imgBGPos', { left: 3, bottom: 3, visible: false }),
    label('count', { look: 'number', right: 8, bottom: 8, visible: false }),
    generalStarLevel('starLv', { horizontalCenter: 0, bottom: -6, scaleX: 0.7, scaleY: 0.7, visible: false }),
    redPoint({ right: -6, top: -6 }),
  ),
  label('nameTxt', { look: 'note', width: 124, horizontalCenter: 0, top: ICON_SIZE + 6, textAlign: 'center' }),
);

/**
 * These show their level, such as 40级, in place of a name.
 */
const labelledByLevel: ReadonlySet<number> = new Set([ItemType.EQUIP, ItemType.DEITY_EQUIP]);
/**
 * Get stars only if the table gives them a number other than 0.
 */
const starredIfAny: ReadonlySet<number> = new Set([
  ItemType.HERO_EQUIP,
  ItemType.HERO_TREASURE,
  ItemType.GENERAL_DEBRIS,
]);
/**
 * Get the star row even when the table has no stars for them; it is then set to 0.
 */
const alwaysStarred: ReadonlySet<number> = new Set([ItemType.HERO_ITEM, ItemType.MATERIAL]);

const corners: Readonly<Record<number, string>> = {
  1: 'zz_gailv',
  2: 'zz_shoutong',
  3: 'zz_shenwu',
  4: 'ui_tyzy_gljb2',
};

/**
 * The parameters are never[], so that a method with any signature can be kept; the arguments are
 * stored beside it until the tap.
 */
type Tap = readonly [method: (...args: never[]) => void, owner: unknown, args: unknown[]];

/**
 * Shows an item in any form that features hold: something of the bag, an entry of a reward or a cost, a treasure, an
 * item's id, or a locked cell. A tap opens the window that describes it. Rows of lists take it as their renderer.
 */
export class ItemBase extends skinned(ItemRenderer, ItemSkin) {
  /**
   * The tables and helpers live in modules of their own; these fields only make them reachable
   * through the class.
   */
  static readonly QUALITY_COLOR = colors.QUALITY_COLOR;
  static readonly QUALITY_NAME = colors.QUALITY_NAME;
  static readonly QUALITY_TIP_COLOR = colors.QUALITY_TIP_COLOR;
  static readonly HUSONG_GRADE_COLOR = colors.HUSONG_GRADE_COLOR;
  static readonly HUSONG_NAME_COLOR = colors.HUSONG_NAME_COLOR;
  static readonly SetColor = colors.colorByQuality;
  static readonly _showDetails = showItemDetails;
  static readonly itemAddition = addItems;
  static readonly GetSmeltId = smeltGroup;

  static GetColorByQuality(quality: number): number {
    return colors.colorIn(colors.QUALITY_COLOR, quality);
  }
  static GetHSGradeColor(grade: number): number {
    return colors.colorIn(colors.HUSONG_GRADE_COLOR, grade);
  }
  static GetHSNameColor(grade: number): number {
    return colors.colorIn(colors.HUSONG_NAME_COLOR, grade);
  }
  /** Picture of a corner badge, 1 to 4. */
  static showCorner(badge: number): string {
    return corners[badge] ?? '';
  }

  // Parts that only some skins have.
  declare readonly heroStarLv?: GeneralStarLevel;
  /**
   * ItemSkin above has none of these, so their setters do nothing with it. Access goes through
   * show or a check for that reason.
   */
  declare readonly countryImg?: Image;
  declare readonly sou?: Image;
  declare readonly Up?: Image;
  declare readonly redMask?: Image;
  declare readonly imgChoose?: Image;
  declare readonly jia?: Image;

  /** An amount for items that are given by their id alone. */
  num: number | undefined;
  private _itemConfig: ItemConfig | undefined;
  /**
   * The plain number behind the text, handed to the detail window. It is 1 for a cell whose data
   * names no amount.
   */
  private _count = 1;
  private _rankLabel: Label | undefined;
  private _lock: Image | undefined;
  /**
   * Waits for a single tap and is gone afterwards.
   */
  private _onTap: Tap | undefined;

  constructor() {
    super();
    // destruct must name the same event, method and owner to take this listener away again.
    this.addEventListener(Touch.TAP, this._tapped, this);
  }

  get itemConfig(): ItemConfig | undefined {
    return this._itemConfig;
  }
  /**
   * Keeps the corner picture of cards in step with the item. clear assigns undefined here, which
   * also hides that picture.
   */
  set itemConfig(value: ItemConfig | undefined) {
    this._itemConfig = value;
    const isCard = value?.type === ItemType.BAGUA;
    this.imgBGPos.visible = isCard;
    this.imgBGPos.source = isCard ? `ui_bagua_jb_${value.subType}` : '';
  }

  setItemData(data: object): void {
    this.data = data;
  }

  /**
   * Builds an entry as rewards have it, so _showEntry decides by its type what is shown.
   */
  setItemAward(type: number, id: number, count: number): void {
    this.data = { type, id, count };
  }

  /** Shows an item of the table that nobody holds. */
  setDataByConfig(config: ItemConfig | undefined, hasEffects = true, usesGeneralHead = false): void {
    // Wipes count, stars, badges and name of the item before, so whatever else the caller wants
    // must be set afterwards.
    this.clear();
    if (!config) return;
    this.itemIcon.setData(config, hasEffects, usesGeneralHead);
    this.itemConfig = config;
    // More than a lookup: for types shown with a rank it also writes on the icon. It must
    // therefore follow clear and setData.
    const name = this._nameOf(config);
    this._showStars(config);
    if (name) {
      this.nameTxt.text = name;
      this.nameTxt.textColor = ItemBase.GetColorByQuality(config.quality);
    }
    // Without num the cell keeps the amount 1 from clear, with nothing written.
    if (this.num) this.setCount(this.num);
  }

  /** The same, with the amount and the marks of the present data. */
  UpdateItemData(config: ItemConfig | undefined, camp = 0, awakening = 0): void {
    this.itemConfig = config;
    if (!config) return;
    // Clears the cell first, which is why red point, amount and marks are written only below.
    this.setDataByConfig(config);
    if (config.RedDot === 16) this.IsShowRedPoint(true);
    const { count, lCorner, corner } = (this.data ?? {}) as Partial<ItemEntry>;
    // Replaces an amount that num may have set. Data without a count gives 0, which is not
    // written.
    this.setCount(count ?? 0);
    if (lCorner) this.itemIcon.setLCornerImg(lCorner);
    // Uses the same corner as lCorner, so a numbered badge wins if the data has both.
    if (corner) this.itemIcon.setLCornerImg(ItemBase.showCorner(corner));
    if (camp || awakening) this.itemIcon.setEquipCampAndAwake(camp, awakening);
  }

  /** Amounts up to 1 are not written. */
  setCount(amount: number | undefined): void {
    this._count = amount ?? 0;
    // The text is also set for 0 and 1, so setItemCount(true) can show it later.
    this.count.text = CommonUtils.overLengthTwo(this._count);
    this.count.visible = this._count > 1;
  }

  /**
   * Writes any text in place of the amount and shows it at once; getCount goes on answering the
   * number from before.
   */
  setCountName(text: string, color?: number): void {
    this.count.text = text;
    this.count.visible = true;
    if (color !== undefined) this.count.textColor = color;
  }

  getCount(): number {
    return this._count;
  }

  setItemCount(isVisible: boolean): void {
    this.count.visible = isVisible;
  }

  /** Writes how many of the item the player has, and how many the entry asks for. */
  showCostNums(): void {
    const { id, count } = (this.data ?? {}) as Partial<ItemEntry>;
    // Without an id or a needed amount there is nothing to compare, and the present text stays.
    if (!id || !count) return;
    this.count.textFlow = ownedOverNeeded(GG.UserBag.GetCount(id), count);
    this.count.visible = true;
  }

  isShowName(isVisible: boolean): void {
    // A hidden name also gives up its room in the layout.
    this.nameTxt.visible = this.nameTxt.includeInLayout = isVisible;
  }
  setNameText(text: string): void {
    this.nameTxt.text = text;
  }
  setTextColor(color: number = Color.White1Color): void {
    this.nameTxt.textColor = color;
  }

  setItemImg(picture: string): void {
    this.itemIcon.setItemImg(picture);
  }
  setItemImgGray(isGray: boolean): void {
    this.itemIcon.setGray(isGray);
  }
  setItemBg(picture: string): void {
    this.itemIcon.setItemBg(picture);
  }
  setIType(text: string): void {
    this.itemIcon.setItemType(text);
  }
  setTreasure(camp: number, attribute?: number): void {
    this.itemIcon.setTreasure(camp, attribute);
  }
  setEquipCampAndAwake(camp: number, awakening: number): void {
    this.itemIcon.setEquipCampAndAwake(camp, awakening);
  }

  setStarVisible(isVisible: boolean): void {
    if (this.starLv) this.starLv.visible = isVisible;
  }
  /**
   * Also makes the stars visible, so setStarVisible(false) has to come after it.
   */
  setStarLv(stars: number): void {
    if (!this.starLv) return;
    this.starLv.StarLv = stars;
    this.starLv.visible = true;
  }

  IsShowRedPoint(isVisible: boolean): void {
    this.redPoint.visible = isVisible;
  }
  /**
   * The arrow and the red point go together; a skin without the arrow still shows the point.
   */
  IsUpPoint(isVisible: boolean): void {
    show(this.Up, isVisible);
    this.IsShowRedPoint(isVisible);
  }
  showRedMask(isVisible: boolean): void {
    show(this.redMask, isVisible);
  }
  SetChooseImg(isVisible: boolean): void {
    show(this.imgChoose, isVisible);
  }
  SetImgJiaVisible(isVisible: boolean): void {
    show(this.jia, isVisible);
  }

  /** The next tap calls this instead of describing the item. */
  setCallBack(method: (...args: never[]) => void, owner?: unknown, ...args: unknown[]): void {
    // A second call before the tap replaces the first.
    this._onTap = [method, owner, args];
  }

  /**
   * Opens the details of the table item if there is one. Otherwise only data whose id belongs to a
   * kind of money opens a window, so a tap on an empty or locked cell does nothing.
   */
  showDetail(isFromBag?: number): void {
    const config = this._itemConfig;
    if (config) {
      showItemDetails(config.id, this.data, this._count, isFromBag);
      return;
    }
    // The data may be a bare id, which has no fields to read.
    const { id, count } = (typeof this.data === 'object' ? (this.data ?? {}) : {}) as Partial<ItemEntry>;
    const item = MONEYCONST_TO_ITEMCOFIG.get(id ?? -1);
    if (item) GG.ViewManager.open('ItemDetailedWin', 0, item, count || 0);
  }

  openEquipsTips(): void {
    GG.ViewManager.open('EquipComDetailedWin', this._itemConfig?.id, this.data);
  }

  /** For icons that were made by hand and are no longer needed. */
  destruct(): void {
    // Drops the callback too, so that its owner and arguments are no longer held.
    this._onTap = undefined;
    this.removeEventListener(Touch.TAP, this._tapped, this);
  }

  /** Shows an empty cell. */
  clear(): void {
    show(this.sou, false);
    show(this._lock, false);
    // Taken out instead of hidden; _showRank adds the same label again when needed.
    this._rankLabel?.removeFromParent();
    this.itemConfig = undefined;
    // A cell without a working icon only reports it, and the rest is emptied all the same.
    if (this.itemIcon?.setData) {
      this.itemIcon.setItemType('');
      this.itemIcon.setData(undefined);
    } else console.error('itemicon setdata data error');
    this._count = 1;
    this.count.text = '';
    this.count.visible = false;
    this.nameTxt.text = '';
    this.nameTxt.textColor = Color.White;
    // The red point is not among these marks: setDataByConfig clears too and leaves it alone, so
    // dataChanged switches it off itself.
    for (const mark of [this.redMask, this.starLv, this.heroStarLv, this.countryImg]) show(mark, false);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this._keepSize(this.count);
  }

  protected override dataChanged(): void {
    // Comes before the check for missing data, so that a row without data shows an empty cell and
    // nothing of the item before.
    this.clear();
    this.IsShowRedPoint(false);
    const { data } = this;
    if (data === undefined || data === null || data === '') return;
    // Takes ids as numbers or as text, so 1001 and '1001' show the same item.
    if (typeof data !== 'object' && !Number.isNaN(Number(data))) this.setDataByConfig(GG.GetItem(Number(data)));
    else if (isBagItem(data)) {
      this.UpdateItemData(data.itemConfig, data.attrs?.zhenying, data.attrs?.shengjie);
      // Only treasures from the bag have further marks. They come after UpdateItemData, whose
      // clearing would remove them.
      if (data.itemConfig?.type !== ItemType.HERO_TREASURE) return;
      const { camp, attribute } = GG.HeroTreasureModel.marksOf(data);
      this.setTreasure(camp, attribute);
    } else if (isTreasure(data)) {
      this.setDataByConfig(GG.GetItem(data.id));
      // A treasure may have no attributes; then only its camp is passed on.
      this.setTreasure(data.camp, data.attrs[0]?.type);
    } else if (data === LOCKED_CELL) this._showLock();
    else this._showEntry(data);
  }

  private _showEntry(entry: ItemEntry): void {
    const { type, id, count, corner, add, canbeUsed } = entry;
    // For type 0 the id means an item only if it is a kind of money. Other ids are not looked up,
    // and the cell shows just the amount.
    const config = type === 0 && !MONEYCONST_TO_ITEMCOFIG.has(id) ? undefined : GG.GetItem(id);
    if (type === 0) {
      if (config) this.setDataByConfig(config);
      // Set after setDataByConfig, which resets the amount to 1.
      this.setCount(count);
    } else if (type === 1) {
      this.UpdateItemData(config);
      // Such an entry is no piece of the bag yet, so its marks come from the preset and the
      // quality of the item.
      if (add && config?.type === ItemType.HERO_TREASURE) {
        const marks = GG.HeroTreasureModel.marksOfPreset(add, config.quality);
        this.setTreasure(marks.camp, marks.attribute);
      }
    }
    // UpdateItemData sets the badge only for an entry of type 1 with a known item; here every
    // other entry gets its own.
    if (corner) this.itemIcon.setLCornerImg(ItemBase.showCorner(corner));
    // Has the last word on the red point, also over what UpdateItemData showed for the item.
    this.IsShowRedPoint(Boolean(canbeUsed));
  }

  private _nameOf({ type, level, name }: ItemConfig): string {
    // Checked first, so a type that is in both sets shows its level and gets no rank in the
    // corner.
    if (labelledByLevel.has(type)) return `${level}级`;
    if (!ItemConst.ITEM_SHOW_RANK_TYPE.has(type)) return name ?? '';
    const rank = `${level}阶`;
    this.setIType(ItemConst.KEY_NAME[type] ?? '');
    this._showRank(rank);
    return rank;
  }

  /** In the corner; pieces with attributes tell how many they have. */
  private _showRank(rank: string): void {
    // Rank 5 with three attributes reads 5阶+3, the second part coloured. Data in another form than
    // a thing of the bag shows the rank alone.
    const attributes = isBagItem(this.data) ? this.data.att.length : 0;
    const more = attributes ? StringUtils.addColor(`+${attributes}`, 0xd27701) : '';
    this._rankLabel ??= rankLabel();
    this._rankLabel.textFlow = TextFlowMaker.generateTextFlow(rank + more);
    this._keepSize(this._rankLabel);
    // The parent is the square group around the icon. Adding the label last puts it over the icon,
    // also after clear has taken it out.
    this.itemIcon.parent!.addChild(this._rankLabel);
  }

  private _showStars({ type, star }: ItemConfig): void {
    if (alwaysStarred.has(type) || (star && starredIfAny.has(type))) this.setStarLv(star || 0);
  }

  private _showLock(): void {
    // A skin with a lock of its own uses that one. Otherwise a picture is made once and kept;
    // clear hides either.
    if (this.sou) this.sou.visible = true;
    else {
      this._lock ??= this.itemIcon.addChild(lockPicture());
      this._lock.visible = true;
    }
  }

  /** Texts stay readable on icons that are shown smaller. */
  private _keepSize(text: Label): void {
    // At a scale of 0.5 the text gets 2, so both cancel out. A scale of 0 counts as 1, which
    // avoids dividing by zero.
    text.scaleX = 1 / (this.scaleX || 1);
    text.scaleY = 1 / (this.scaleY || 1);
  }

  private _tapped(): void {
    if (!this._onTap) {
      this.showDetail();
      return;
    }
    const [method, owner, args] = this._onTap;
    // Emptied before the call, so that the method itself can set a callback for the next tap.
    this._onTap = undefined;
    method.apply(owner, args as never[]);
  }
}

/**
 * Lets callers switch parts that the present skin may not have.
 */
function show(part: { visible: boolean } | undefined, isVisible: boolean): void {
  if (part) part.visible = isVisible;
}

function rankLabel(): Label {
  const text = new Label();
  Object.assign(text, { size: textSizes.note, textColor: 0xfff01e, stroke: 2, strokeColor: 0, left: 12, top: 12 });
  return text;
}

function lockPicture(): Image {
  const lock = new Image('ui_tyzy_suo');
  // Centred by layout, so the lock stays in the middle whatever the size of the icon.
  lock.horizontalCenter = lock.verticalCenter = 0;
  return lock;
}

export const itemBase = part(ItemBase);
