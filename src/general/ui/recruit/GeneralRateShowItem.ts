/*
 * Shows one group of chances: the name of the kind of recruiting and a line for each number of
 * stars, with a link to the details. The skin makes four labels once and they are used again for
 * other data, so dataChanged writes every label, also those that have nothing to tell.
 */
import { CommonUtils } from '../../../core/helpers/CommonUtils';
import { GG } from '../../../core/registry/GG';
import { column } from '../../../engine/ui/Group';
import type { Label } from '../../../engine/ui/Label';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import type { RateGroup } from '../../../shop/tables';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import { UIHelper } from '../../../ui/widgets/UIHelper';

const GeneralRateShowItemSkin = skin(
  'GeneralRateShowItemSkin',
  { width: 556 },
  image({ source: pictures.panel, ...whole }),
  label('labTitle', { look: 'heading', x: 24, y: 18 }),
  label('labMore', { right: 24, y: 10, height: 44, verticalAlign: 'middle' }),
  column('lines', { x: 24, y: 62, gap: 6, paddingBottom: 18 }, label(), label(), label(), label()),
);

/** One kind of recruiting; its link lists everybody. */
export class GeneralRateShowItem extends skinned(ItemRenderer<RateGroup>, GeneralRateShowItemSkin) {
  protected override dataChanged(): void {
    const { typeName, probability } = this.data;
    this.labTitle.text = typeName;
    UIHelper.SetLinkStyleLabel(this.labMore, '查看详情');
    // Whole-number keys come in rising order, however the table was written: { 5: 2, 3: 80 } gives
    // ['3', 80] and then ['5', 2]. The keys are strings, hence the Number below.
    const rates = Object.entries(probability);
    const labels = this.lines.children as Label[];
    // Goes through the labels and not the rates: with 3 rates, the fourth label finds none, is
    // emptied and hidden.
    labels.forEach((line, index) => {
      const [star, percent] = rates[index] ?? [];
      line.text = star ? `${CommonUtils.Int2String(Number(star))}星武将　${percent}%` : '';
      UIHelper.SetVisible(line, star !== undefined);
    });
  }

  protected override addEvents(): void {
    // Reads data at the time of the tap, so the link fits the group that the row shows then.
    this.AddClick(this.labMore, () => GG.ViewManager.open('GeneralRateDetailsWin', this.data.details));
  }
}
