/*
 * Lets the player choose a category, a recipe and a number, and sends the wish to compose through
 * the model. Each choice stores an index and hands `_show` to `follow`; `_show` fills both lists
 * and then the details of the recipe from the tables and the bag. `count` and `maxCount` are
 * shared by these steps, and whether they are equal decides what number comes next. Composing
 * everything sends a request for each possible recipe and starts another round on
 * `ONEKEYCOM_UPDATE` until a round finds nothing.
 */
import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection';
import { button } from '../../../engine/ui/Button';
import type { ListItemEvent } from '../../../engine/ui/events';
import { row } from '../../../engine/ui/Group';
import { gridList, list } from '../../../engine/ui/List';
import { progressBar } from '../../../engine/ui/ProgressBar';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { BaseView } from '../../../ui/framework/BaseView';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { WindowBgType } from '../../../ui/framework/WindowBgType';
import { itemBase } from '../../../ui/widgets/item/ItemBase';
import { ownedOverNeeded } from '../../../ui/widgets/price/costTexts';
import { dottedButton } from '../../../ui/widgets/small/dottedButtons';
import { panel } from '../../../ui/widgets/small/panel';
import { categoriesOf, everythingOf, recipesOf, timesOf } from '../recipes';
import type { RecipeRow } from '../tables';
import { type Category, ForgeComposeHeroType4Item } from './ForgeComposeHeroType4Item';
import { ItemBaseCompose, type Product } from './ItemBaseCompose';

const step = { skinName: 'BlueButtonSkin', minWidth: 0, width: 64, height: 60 } as const;

const ForgeComposeSkinEquipt = pageSkin(
  'ForgeComposeSkinEquipt',
  scroller(
    { x: 16, y: 24, width: 176, height: 600 },
    list('categories', { itemRenderer: ForgeComposeHeroType4Item, gap: 10, paddingTop: 4, paddingLeft: 4 }),
  ),
  panel(
    { x: 204, y: 20, width: 500, height: 608 },
    scroller(
      { x: 18, y: 18, width: 466, height: 572 },
      gridList('recipes', { itemRenderer: ItemBaseCompose, columns: 4, gap: 14, paddingTop: 6 }),
    ),
  ),
  panel(
    { x: 12, y: 650, width: 696, height: 250 },
    itemBase('material', { x: 110, y: 28 }),
    image({ source: 'ui_tyzy_jiantou', x: 330, y: 52, width: 40, height: 40 }),
    itemBase('product', { x: 500, y: 28 }),
    progressBar('bar', { x: 50, y: 186, width: 160, height: 30, labelFunction: () => '' }),
    label('lbOwned', { look: 'outlined', x: 222, y: 186, wordWrap: false }),
    row(
      { x: 410, y: 170, gap: 14, align: 'center' },
      button('btnLess', { label: '-', ...step }),
      label('lbCount', { look: 'heading', width: 100, textAlign: 'center' }),
      button('btnMore', { label: '+', ...step }),
    ),
  ),
  row(
    { horizontalCenter: 0, y: 940, gap: 40 },
    button('btnAll', { label: '一键合成', skinName: 'BlueButtonSkin', width: 240, height: 72 }),
    dottedButton('btnCompose', { label: '合成', width: 240, height: 72 }),
  ),
);

/** The kind of composing whose recipes are shown, and their group. */
const [items, group] = [1, 1];

/** Makes things of other things: some of one kind, or everything in a category. */
export class ForgeComposeItemNewPanel extends skinned(BaseView, ForgeComposeSkinEquipt) {
  static override NAME = '道具合成';
  static override TITLE = '合成';
  static override ICON = 'wj_bs';
  static override BG = WindowBgType.BG2;
  static override OPENID = DeblockingType.TYPE_1003;

  count = 0;
  maxCount = 0;
  private _category = 0;
  private _index = 0;
  /**
   * Whether everything is being composed. Products may be materials themselves, so this repeats until nothing is left.
   */
  private _isComposingAll = false;

  override OnOpen(): void {
    this.observe(MessageDef.ONEKEYCOM_UPDATE, this._goOn);
    this.AddItemClick(this.categories, ({ itemIndex }: ListItemEvent) => this._chooseCategory(itemIndex));
    this.AddItemClick(this.recipes, ({ itemIndex }: ListItemEvent) => this._choose(itemIndex));
    this.AddClick(this.btnMore, () => this._setCount(this.count + 1));
    this.AddClick(this.btnLess, () => this._setCount(this.count - 1));
    this.AddClick(this.btnCompose, this._compose);
    this.AddClick(this.btnAll, () => this._composeAll() || GG.UserTips.InfoTip('暂无宝石可合成'));
    // If the page is opened again, a run begun earlier ends here, so a later update sends nothing
    // more on its behalf.
    this._isComposingAll = false;
    this._choose(this._index);
  }

  /**
   * Empty where the chosen category does not exist, so the callers need no check of their own.
   */
  private get _recipes(): RecipeRow[] {
    const category = categoriesOf(items, group)[this._category];
    return category ? recipesOf(category) : [];
  }

  private _show(): void {
    this.categories.dataProvider = new ArrayCollection<Category>(
      categoriesOf(items, group).map((row) => ({ row, kind: items })),
    );
    this.categories.selectedIndex = this._category;
    this.recipes.dataProvider = new ArrayCollection<Product>(
      this._recipes.map((recipe) => ({ ...recipe.synthesis, red: timesOf(recipe) > 0 })),
    );
    this.recipes.selectedIndex = this._index;
    this._showRecipe();
  }

  private _chooseCategory(index: number): void {
    // A second tap on the same category would otherwise go back to its first recipe and reset the
    // number.
    if (index === this._category) return;
    this._category = index;
    this._choose(0);
  }

  /** Begins with all that can be made. */
  private _choose(index: number): void {
    this._index = index;
    // Equal numbers make `_showRecipe` take the choice for "all". Going from 2 of 7 to a recipe
    // that can be made 4 times, this gives 7 of 7, and then 4 of 4.
    this.count = this.maxCount;
    this.follow(this._show);
  }

  private _showRecipe(): void {
    const recipe = this._recipes[this._index];
    // Without a recipe the details stay as they were last shown.
    if (!recipe) return;
    const { consumption, synthesis } = recipe;
    const owned = GG.UserBag.GetCount(consumption.id);
    this.material.data = consumption.id;
    this.product.data = synthesis.id;
    this.bar.maximum = consumption.count;
    // The bar stops when it is full: with 7 owned and 3 needed it stands at 3 of 3, while the text
    // beside it is still given the 7.
    this.bar.value = Math.min(owned, consumption.count);
    this.lbOwned.textFlow = ownedOverNeeded(owned, consumption.count);
    // The player's number stays, as far as it is possible, and all stays all.
    const isAll = this.count === this.maxCount;
    // `isAll` has to be read before this line replaces the old limit. With 5 of 5 chosen and a new
    // limit of 8 the number becomes 8; with 2 of 5 it stays 2, or falls to 1 if only 1 is
    // possible. 0 of 0 counts as all too, so new material raises the number by itself.
    this.maxCount = timesOf(recipe);
    this._showCount(isAll ? this.maxCount : Math.min(this.count, this.maxCount));
    this.btnCompose.redPoint.visible = this.maxCount > 0;
  }

  private _setCount(count: number): void {
    if (count > this.maxCount) GG.UserTips.InfoTip('已经是最大值');
    else this._showCount(count);
  }

  private _showCount(count: number): void {
    // The field and the label are written together, so the number that is sent is the one that is
    // shown.
    this.lbCount.text = this.count = count;
    // `_setCount` checks only the upper end; the lower end is kept by disabling this button at 0.
    this.btnLess.enabled = count > 0;
  }

  private _compose(): void {
    // Composing a single recipe ends a run of everything, or the next update would go on to
    // compose the rest.
    this._isComposingAll = false;
    const recipe = this._recipes[this._index];
    if (recipe && this.count > 0) GG.ForgeModel.SendCompose(recipe.type2, this.count);
    else GG.UserTips.InfoTip('暂无宝石可合成');
  }

  /** Answers whether there is anything to compose. */
  private _composeAll(): boolean {
    const all = everythingOf(this._recipes);
    this._isComposingAll = all.length > 0;
    for (const { recipe, times } of all) GG.ForgeModel.SendCompose(recipe.type2, times);
    return this._isComposingAll;
  }

  private _goOn(): void {
    // Updates that arrive while the model still reports composing are passed over, so a new round
    // does not begin in the middle of the last one. The round that finds nothing clears the flag
    // in `_composeAll` and so ends the run, without a tip.
    if (this._isComposingAll && !GG.ForgeModel.isComposing) this._composeAll();
  }
}
