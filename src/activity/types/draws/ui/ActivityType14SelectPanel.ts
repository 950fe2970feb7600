import type { Cost } from '../../../../core/checks/Checker';
import { GG } from '../../../../core/registry/GG';
import { button } from '../../../../engine/ui/Button';
import type { ListItemEvent } from '../../../../engine/ui/events';
import { gridList } from '../../../../engine/ui/List';
import { scroller } from '../../../../engine/ui/Scroller';
import { skinned } from '../../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../../ui/framework/PopupView';
import { itemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import type { ActivityType14Data } from '../ActivityType14Data';
import { ActivityType7ChooseBigAwardItem, type Choice } from './ActivityType7ChooseBigAwardItem';

const ActivityType14SelectSkin = popupSkin(
  'ActivityType14SelectSkin',
  { title: '选择奖励' },
  itemBaseNotName('chosen'),
  scroller(
    { width: 540, maxHeight: 440 },
    gridList('list', { itemRenderer: ActivityType7ChooseBigAwardItem, columns: 5, gap: 18, padding: 9 }),
  ),
  button('btnSure', { label: '确定', minWidth: 220 }),
);

/** Here the player chooses the reward for a place of the draw. */
export class ActivityType14SelectPanel extends skinned(PopupView, ActivityType14SelectSkin) {
  static openCheck = (activity?: unknown): boolean => activity !== undefined;

  private _id = 0;
  private _slot = 0;
  private _choices: readonly Cost[] = [];
  /** Its number, from 1. */
  private _chosen = 0;

  override OnOpen(id = 0, slot = 0, choices: readonly Cost[] = []): void {
    super.OnOpen();
    this._id = id;
    this._slot = slot;
    this._choices = choices;
    this.AddItemClick(this.list, ({ itemIndex }: ListItemEvent) => this._choose(itemIndex + 1));
    this.AddClick(this.btnSure, this.CloseSelf);
    this.follow(this._refresh);
  }

  private _refresh(): void {
    const activity = GG.NewActivityModel.GetActivityDataById(this._id) as ActivityType14Data | undefined;
    if (!activity?.isOpenActivity()) return;
    this._chosen = activity.showDatas[this._slot - 1] ?? 0;
    this._show();
  }

  private _show(): void {
    this.chosen.data = this._choices[this._chosen - 1];
    this.list.dataProvider = this._choices.map((item, at): Choice => ({ item, isChosen: at + 1 === this._chosen }));
  }

  private _choose(choice: number): void {
    if (choice === this._chosen) return;
    this._chosen = choice;
    this._show();
    GG.NewActivityModel.SendComm(this._id, this._slot, choice);
    // The server may have refused it.
    GG.GameSocket.follow(() => this.m_IsOpen && this.follow(this._refresh));
  }
}
