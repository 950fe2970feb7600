import { LocationProperty } from '../../../../core/host/LocationProperty';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection';
import type { TabBar } from '../../../../engine/ui/TabBar';
import { PopupView } from '../../../../ui/framework/PopupView';
import { UIHelper } from '../../../../ui/widgets/UIHelper';

/** Base of popups with a tab for each of the packs that are sold for money. Packs that come meanwhile get a tab, too. */
export abstract class PackPopup<Pack extends object> extends PopupView {
  /** Stays closed where payments are switched off, whatever leads here. */
  static openCheck = (): boolean => !LocationProperty.UnRecharge();

  declare readonly tabBar: TabBar;
  /** Packs that end or sell out stay listed until the window closes. */
  private _packs: readonly Pack[] = [];
  private readonly _tabs = new ArrayCollection<object>([]);

  protected abstract findPacks(): readonly Pack[];
  /** Hook: the place of the pack that the window was opened for; -1 for none. */
  protected abstract placeOf(packs: readonly Pack[], id: number): number;
  protected abstract showPack(pack: Pack): void;

  /** Hook: what the tab shows. */
  protected tabOf(pack: Pack): object {
    return pack;
  }

  override OnOpen(id = 0): void {
    super.OnOpen();
    this._packs = this.findPacks();
    this._tabs.replaceAll(this._packs.map(this.tabOf));
    this.tabBar.dataProvider = this._tabs;
    this.tabBar.selectedIndex = Math.max(0, this.placeOf(this._packs, id));
    this.tabBar.validateNow();
    UIHelper.SetScrollHIndex(this.tabBar, this.tabBar.selectedIndex);
    this.AddItemClick(this.tabBar, this.UpdateContent);
    this.follow(this._refresh);
  }

  protected get pack(): Pack | undefined {
    return this._packs[this.tabBar.selectedIndex];
  }

  UpdateContent(): void {
    if (this.pack) this.showPack(this.pack);
  }

  private _refresh(): void {
    const added = this.findPacks().filter((pack) => !this._packs.includes(pack));
    this._packs = [...this._packs, ...added];
    this._tabs.replaceAll(this._packs.map(this.tabOf));
    if (!this.pack) this.tabBar.selectedIndex = 0;
    this.UpdateContent();
  }
}
