/*
 * Compares a general at his present star with the next one and lists whom the step costs, then
 * sends the request when the player confirms. The instance ids of the materials come in two
 * groups: they are joined for display only, and SendGeneralStar gets them apart. _show looks
 * everything up in the model at each run, so it keeps no copy that could grow old.
 */
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { column, row } from '../../../engine/ui/Group';
import { gridList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { GeneralAttributeUp3 } from '../../../ui/widgets/attr/GeneralAttributeUp';
import { powerLabel } from '../../../ui/widgets/attr/PowerLabel';
import { reuseLines } from '../../../ui/widgets/attr/reuseLines';
import { comHeroHeadIcon } from '../../../ui/widgets/heads/ComHeroHeadIcon';
import { GeneralHeadNotNameItem } from '../heads/GeneralHeadNotNameItem';

const GeneralCompDetailsSkin = popupSkin(
  'GeneralCompDetailsSkin',
  { title: '升星详情', width: 660, gap: 18 },
  row(
    { gap: 40, align: 'center' },
    comHeroHeadIcon('now'),
    image({ source: 'ui_jiantou_you', width: 48, height: 48 }),
    comHeroHeadIcon('next'),
  ),
  column('gpAttr', { gap: 2 }),
  powerLabel('power'),
  label({ text: '升星将消耗以下武将', look: 'heading' }),
  gridList('spent', { itemRenderer: GeneralHeadNotNameItem, columns: 5, gap: 8, touchEnabled: false }),
  button('btnUp', { label: '升 星', minWidth: 220, minHeight: 66 }),
);

/** What the next star brings, and whom it costs, before the general gets it. */
export class GeneralCompDetailsPanel extends skinned(PopupView, GeneralCompDetailsSkin) {
  override OnOpen(dbid = 0, same: number[] = [], others: number[] = []): void {
    super.OnOpen();
    this.follow(() => this._show(dbid, [...same, ...others]));
    this.AddClick(this.btnUp, () => {
      GG.GeneralModel.mCompoundModel.SendGeneralStar(dbid, same, others);
      this.CloseSelf();
    });
  }

  private _show(dbid: number, spent: readonly number[]): void {
    const general = GG.GeneralModel.GetActPetInfo(dbid);
    // An unknown id leaves the window as it is.
    if (!general) return;
    const { mPetId, mLevel, mstar } = general;
    this.now.ShowKind(mPetId, mstar, mLevel, general);
    this.next.ShowKind(mPetId, mstar + 1, mLevel, general);
    // For a general with 4 stars these are the attributes at 4 and at 5. A star without
    // configuration gives an empty list.
    const [now, next] = [mstar, mstar + 1].map((star) => general.GetStarConfigByLv(star)?.attristage ?? []);
    // The longer list sets the number of lines. With 2 attributes now and 3 next, the third line
    // starts from value 0 with the type of the next one; an index past the end of now must lie
    // within next, hence the non-null mark.
    reuseLines(this.gpAttr, Math.max(now!.length, next!.length), GeneralAttributeUp3).forEach((line, index) => {
      const curAttr = now![index] ?? { type: next![index]!.type, value: 0 };
      line.data = { curAttr, nextAttr: next![index] };
    });
    // The present power comes first, then the power with the attributes of next in place of those
    // of now.
    this.power.setUpLabel(general.GetMainInfoPower(), general.GetPowerWith(next!, now!));
    // Ids that the model no longer knows are dropped instead of leaving an empty head.
    this.spent.dataProvider = spent.flatMap((id) => GG.GeneralModel.GetActPetInfo(id) ?? []);
  }
}
