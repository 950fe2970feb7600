/*
 * Pairs a bar of camp tabs with a grid of generals, but does no filtering of its own. begin fills
 * the tabs, and a change of tab calls onCamp; the owner can then read camp and answer with show.
 * Taps in the grid go to onPick.
 */
import { GG } from '../../../core/registry/GG';
import type { ListItemEvent } from '../../../engine/ui/events';
import { gridList } from '../../../engine/ui/List';
import { scroller } from '../../../engine/ui/Scroller';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { tabBar } from '../../../engine/ui/TabBar';
import { GeneralTabItem } from '../../../shared/general/GeneralTabItem';
import { Component } from '../../../ui/framework/Component';
import type { GeneralChoice } from '../../GeneralChoice';
import { GeneralChoiceItem } from './GeneralChoiceItem';

const GeneralChooserSkin = skin(
  'GeneralChooserSkin',
  { width: 720, touchEnabled: false, touchThrough: true },
  tabBar('tabBar', { itemRenderer: GeneralTabItem, gap: 4, horizontalCenter: 0, top: 0 }),
  scroller(
    'scroller',
    { left: 20, right: 20, top: 66, bottom: 0 },
    gridList('list', {
      itemRenderer: GeneralChoiceItem,
      columns: 5,
      horizontalGap: 29,
      verticalGap: 10,
      padding: 4,
      whenEmpty: '暂无符合条件的武将',
    }),
  ),
);

/** The player's generals by camp, to be chosen by taps. */
export class GeneralChooser extends skinned(Component, GeneralChooserSkin) {
  /**
   * Looked up at the moment of the tap, so the owner may set it later; while it is unset, a tap
   * does nothing.
   */
  onPick: ((choice: GeneralChoice) => void) | undefined;
  /** Another camp was chosen: the page shows its generals. */
  onCamp: (() => void) | undefined;

  /** The chosen camp, 0 for all. */
  get camp(): number {
    // No selected tab counts as 0 and so reads as all camps.
    return this.tabBar.selectedItem?.mCamp ?? 0;
  }

  /** Begins with the first tab. Without camps there is one for each. */
  begin(camps = GG.GeneralModel.GetGeneralCampInfoArray()): void {
    this.tabBar.dataProvider = camps;
    this.tabBar.selectedIndex = 0;
  }

  show(choices: readonly GeneralChoice[]): void {
    this.list.dataProvider = choices;
  }

  protected override addEvents(): void {
    this.AddItemClick(this.list, ({ item }: ListItemEvent<GeneralChoice>) => this.onPick?.(item));
    this.AddChange(this.tabBar, () => {
      // A scroll that is still running would otherwise carry on into the new camp's list.
      this.scroller.stopAnimation();
      this.onCamp?.();
      // Comes after onCamp, which may have put in other generals, so that the new list begins at
      // its top.
      this.list.scrollV = 0;
    });
  }
}

export const generalChooser = part(GeneralChooser);
