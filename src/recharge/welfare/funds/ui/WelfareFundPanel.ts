import { GG } from '../../../../core/registry/GG';
import { row } from '../../../../engine/ui/Group';
import { list } from '../../../../engine/ui/List';
import { label } from '../../../../engine/ui/parts';
import { scroller } from '../../../../engine/ui/Scroller';
import { skinned } from '../../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../../ui/framework/PopupView';
import { GroupStatus } from '../PeopleGroupModel';
import type { GroupStageRow } from '../tables';
import { stageWidth, WelfareFundItem } from './WelfareFundItem';

const line = { wordWrap: false } as const;

const WelfareFundSkin = popupSkin(
  'WelfareFundSkin',
  { title: '全服福利', width: stageWidth + 64, gap: 12 },
  row(
    { gap: 8, align: 'center' },
    label({ text: '全服已购买', look: 'body', ...line }),
    label('lbCount', { look: 'heading', ...line }),
    label({ text: '次', look: 'body', ...line }),
  ),
  scroller({ width: stageWidth, height: 668 }, list('list', { itemRenderer: WelfareFundItem, gap: 6 })),
);

/** What was taken in part comes first, what was taken altogether last. */
const order: Readonly<Record<GroupStatus, number>> = {
  [GroupStatus.Ordinary]: 1,
  [GroupStatus.OfBuyers]: 1,
  [GroupStatus.None]: 2,
  [GroupStatus.All]: 3,
};

/** Rewards for everybody when many have bought an offer, and more for its buyers. */
export class WelfareFundPanel extends skinned(PopupView, WelfareFundSkin) {
  /** The offer (`AllPeopleFund`) that the open window is about. */
  static mAllpFundType = 0;

  static Getstate(type: number, id: number): GroupStatus {
    return GG.PeopleGroupModel.statusOf(type, id);
  }

  override OnOpen(kind = 0): void {
    super.OnOpen();
    WelfareFundPanel.mAllpFundType = kind;
    this.follow(this.UpdateContent);
  }

  override OnClose(): void {
    WelfareFundPanel.mAllpFundType = 0;
  }

  UpdateContent(): void {
    const { mAllpFundType: kind, Getstate } = WelfareFundPanel;
    const fund = GG.PeopleGroupModel.mGroupBuys.get(kind);
    if (!fund) return;
    this.lbCount.text = String(fund.value ?? 0);
    const place = ({ id }: GroupStageRow) => order[Getstate(kind, id)];
    const stages = [...(GG.Config.groupbuyOrderConfig?.[kind] ?? [])];
    this.list.dataProvider = stages.sort((one, other) => place(one) - place(other));
  }
}
