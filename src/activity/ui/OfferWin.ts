import type { Cost } from '../../core/checks/Checker';
import { LocationProperty } from '../../core/host/LocationProperty';
import { openRecharge } from '../../core/registry/dialogs';
import { GG } from '../../core/registry/GG';
import type { ListItemEvent } from '../../engine/ui/events';
import { group } from '../../engine/ui/Group';
import type { Image } from '../../engine/ui/Image';
import { gridList, type List, rowList } from '../../engine/ui/List';
import { image } from '../../engine/ui/parts';
import { PopupView } from '../../ui/framework/PopupView';
import { CommonTabItem } from '../../ui/framework/tabItems';
import { ItemBaseNotName } from '../../ui/widgets/item/itemVariants';
import { type DottedButton, dottedButton } from '../../ui/widgets/small/dottedButtons';
import { UIHelper } from '../../ui/widgets/UIHelper';
import type { ActivityBaseData } from '../data/ActivityBaseData';

/** A sum to recharge, and what it brings. */
export interface Offer {
  /** The number by which its reward is claimed. */
  index: number;
  /** Of its tab. */
  name: string;
  reward: readonly Cost[];
  canGet: boolean;
  hasGet: boolean;
}

/** In several lines, where there are many. */
export const offerTabs = gridList('tabs', { itemRenderer: CommonTabItem, columns: 4, gap: 8 });
export const offerRewards = rowList('rewards', { itemRenderer: ItemBaseNotName, gap: 10 });
/** The button, or the stamp in its place. */
export const offerAction = group(
  { width: 240, height: 70 },
  dottedButton('btnAct', { width: 220, height: 66, horizontalCenter: 0 }),
  image('imgGot', { source: 'tyzy_syicon_ylq', width: 116, height: 60, horizontalCenter: 0 }),
);

/**
 * Base of popups that reward recharging, opened with the id of their activity. Their skins hold `offerTabs`,
 * `offerRewards` and `offerAction`.
 */
export abstract class OfferWin<Data extends ActivityBaseData, Kind extends Offer> extends PopupView {
  static override CHECK_IS_CLOSE = LocationProperty.UnRecharge;

  declare readonly tabs: List;
  declare readonly rewards: List;
  declare readonly btnAct: DottedButton;
  declare readonly imgGot: Image;
  protected activity: Data | undefined;
  private _chosen = 0;

  /** Nothing for an id that is unknown or of another type. */
  protected abstract find(id: number): Data | undefined;
  protected abstract offersOf(activity: Data): readonly Kind[];
  /** Updates the parts that only this window has. */
  protected abstract showOffer(offer: Kind, activity: Data): void;

  override OnOpen(id = 0): void {
    super.OnOpen();
    this._chosen = 0;
    this.activity = this.find(id);
    this.AddItemClick(this.tabs, ({ itemIndex }: ListItemEvent) => {
      this._chosen = itemIndex;
      this.follow(this.UpdateContent);
    });
    this.AddClick(this.btnAct, () => this._act());
    this.follow(this.UpdateContent);
  }

  /** Hook: which of the offers is shown, from 0. */
  protected placeOf(_activity: Data): number {
    return this._chosen;
  }

  private get _offer(): Kind | undefined {
    return this.activity && this.offersOf(this.activity)[this.placeOf(this.activity)];
  }

  UpdateContent(): void {
    const { activity } = this;
    const offers = activity ? this.offersOf(activity) : [];
    // A new day may have fewer offers.
    if (!offers[this._chosen]) this._chosen = 0;
    const { _offer: offer } = this;
    this.tabs.dataProvider = offers.map(({ name }) => ({ name }));
    this.tabs.selectedIndex = this._chosen;
    this.rewards.dataProvider = offer?.reward ?? [];
    this.imgGot.visible = offer?.hasGet ?? false;
    this.btnAct.visible = offer !== undefined && !offer.hasGet;
    this.btnAct.background.source = offer?.canGet ? 'ui_mrsc_an_lq' : 'ui_mrsc_an_qwcz';
    UIHelper.ShowRedPoint(this.btnAct, offer?.canGet ?? false);
    if (activity && offer) this.showOffer(offer, activity);
  }

  private _act(): void {
    const { activity, _offer: offer } = this;
    if (!activity || !offer || offer.hasGet) return;
    if (offer.canGet) GG.NewActivityModel.SendReward(activity.id, offer.index);
    else if (activity.CheckOpen()) openRecharge();
  }
}
