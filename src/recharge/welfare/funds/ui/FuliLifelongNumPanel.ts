/*
 * Shows how many players have bought the growth fund and lists the rewards this opens for
 * everybody. The number and the rows are read from the models at every refresh, so the panel keeps
 * no copy of its own. Its button closes it and leads to another page through the view manager.
 */
import { GG } from '../../../../core/registry/GG';
import { button } from '../../../../engine/ui/Button';
import { group, row } from '../../../../engine/ui/Group';
import { list } from '../../../../engine/ui/List';
import { image, label } from '../../../../engine/ui/parts';
import { scroller } from '../../../../engine/ui/Scroller';
import { skinned } from '../../../../engine/ui/skin';
import { pictures } from '../../../../engine/ui/theme';
import { TagType } from '../../../../redpoint/constants/TagType';
import { PopupView, popupSkin } from '../../../../ui/framework/PopupView';
import { whole } from '../../../../ui/framework/skinParts';
import { ViewIndexDef } from '../../../../ui/navigation/constants/ViewIndexDef';
import { FundKind, ownFund } from '../fundRewards';
import { buyersRowWidth, FuliLifeNumItem } from './FuliLifeNumItem';

/**
 * The id stays a literal type, which lets the skin offer the four labels as typed fields such as
 * Sum1.
 */
const digit = <const Id extends string>(id: Id) =>
  group(
    { width: 52, height: 64 },
    image({ source: pictures.input, ...whole }),
    label(id, { look: 'title', horizontalCenter: 0, verticalCenter: 0, wordWrap: false }),
  );

const FuliLifelongNumSkin = popupSkin(
  'FuliLifelongNumSkin',
  { title: '全民福利', width: buyersRowWidth + 64, gap: 14 },
  row(
    { gap: 6, align: 'center' },
    label({ text: '全服已有', look: 'body', wordWrap: false }),
    digit('Sum1'),
    digit('Sum2'),
    digit('Sum3'),
    digit('Sum4'),
    label({ text: '人购买基金', look: 'body', wordWrap: false }),
  ),
  scroller({ width: buyersRowWidth, height: 640 }, list('list', { itemRenderer: FuliLifeNumItem, gap: 6 })),
  button('rechargeBtn', { label: '前往基金', width: 200, height: 72 }),
);

/** There is no room for more. */
const mostShown = 9999;

/** What everybody gets when many on the server have bought the growth fund. */
export class FuliLifelongNumPanel extends skinned(PopupView, FuliLifelongNumSkin) {
  static override TITLE = '全民福利';
  static override NAME = '全民福利';
  static override TAG = TagType.QMFL;

  override OnOpen(): void {
    super.OnOpen();
    this.AddClick(this.rechargeBtn, this._showFund);
    this.follow(this.RefreshView);
  }

  RefreshView(): void {
    // Filled up with zeros to the four cells: 37 becomes 0037, and 12345 is cut to 9999. More than
    // four digits would lose the last ones and show a wrong number.
    const digits = String(Math.min(GG.FuliModel.growfundcnt, mostShown)).padStart(4, '0');
    for (const [at, cell] of [this.Sum1, this.Sum2, this.Sum3, this.Sum4].entries()) cell.text = digits[at];
    // Builds the list anew, so a reward just claimed moves behind the unclaimed ones.
    this.list.dataProvider = ownFund(FundKind.ByBuyers);
  }

  private _showFund(): void {
    // Closes first, so that this popup does not lie over the page that opens next.
    this.CloseSelf();
    GG.ViewManager.Guide(ViewIndexDef.TYPE_3223);
  }
}
