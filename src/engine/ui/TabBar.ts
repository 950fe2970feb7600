import type { GameEvent } from '../base/events';
import type { Collection } from './ArrayCollection';
import { UIEvent } from './events';
import { laidOutBy, type WithLayout } from './Group';
import { ItemRenderer } from './ItemRenderer';
import { List } from './List';
import { LineLayout, type LineOptions } from './lines';
import { image, label } from './parts';
import { part, skin, skinned } from './skin';
import { textOf } from './TextRow';
import { pictures } from './theme';

export const TabSkin = skin(
  'TabSkin',
  { minWidth: 130, height: 60 },
  image('background', { source: pictures.tab, left: 0, right: 0, top: 0, bottom: 0 }),
  label('labelDisplay', {
    look: 'light',
    left: 16,
    right: 16,
    textAlign: 'center',
    wordWrap: false,
    verticalCenter: 2,
  }),
).withStates({
  selected: { background: { source: pictures.tabChosen }, labelDisplay: { look: 'heading' } },
  disabled: { background: { alpha: 0.5 } },
});

/** The tab of bars that name no other renderer. */
export class Tab extends skinned(ItemRenderer, TabSkin) {
  protected override dataChanged(): void {
    this.labelDisplay.text = textOf(this.data);
  }
}

/** A collection that has a selection of its own, such as a stack of pages. */
interface SelectableCollection extends Collection {
  selectedIndex: number;
}

const isSelectable = (data: Collection | undefined): data is SelectableCollection =>
  data !== undefined && 'selectedIndex' in data;

/** Tabs side by side, one of them chosen. With a stack of pages as its data, bar and stack follow each other. */
export class TabBar extends List {
  constructor() {
    super();
    this.itemRenderer = Tab;
    this.virtual = false;
    this.layout = new LineLayout(false, { gap: 4 });
    this.addEventListener(UIEvent.PROPERTY_CHANGE, this._tellData, this, 1);
  }

  override get dataProvider(): Collection | undefined {
    return super.dataProvider;
  }
  override set dataProvider(value: Collection | readonly unknown[] | null | undefined) {
    if (value === super.dataProvider) return;
    super.dataProvider?.removeEventListener(UIEvent.PROPERTY_CHANGE, this._followData, this);
    super.dataProvider = value;
    if (!isSelectable(super.dataProvider)) return;
    super.dataProvider.addEventListener(UIEvent.PROPERTY_CHANGE, this._followData, this);
    this.selectedIndex = super.dataProvider.selectedIndex;
  }

  /** One tab is always chosen, unless a stack of pages decides. */
  protected override commitProperties(): void {
    const isChosen = this.selectedIndex >= 0 && this.selectedIndex < this.numElements;
    if (!isChosen && this.numElements && !isSelectable(this.dataProvider)) this.selectedIndex = 0;
    super.commitProperties();
  }

  private _followData(event: GameEvent): void {
    const data = this.dataProvider;
    if (event.data === 'selectedIndex' && isSelectable(data)) this.selectedIndex = data.selectedIndex;
  }

  private _tellData(event: GameEvent): void {
    const data = this.dataProvider;
    if (event.data === 'selectedIndex' && isSelectable(data)) data.selectedIndex = this.selectedIndex;
  }
}

export const tabBar = part<TabBar, WithLayout<TabBar, LineOptions>>(
  TabBar,
  laidOutBy((options: LineOptions) => new LineLayout(false, { gap: 4, ...options })),
);
