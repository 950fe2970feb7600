/*
 * Shows the growth level of a soul with the share it gives, and asks the server side for the next
 * level. `fill` draws everything from the soul it is given, while the button sends only the place
 * and changes nothing on the page itself.
 */
import { GG } from '../../../../core/registry/GG';
import { column } from '../../../../engine/ui/Group';
import { part, skin, skinned } from '../../../../engine/ui/skin';
import { stepBox } from '../../../../shared/growth/StepBox';
import { type StarSoul, StarSoulUtil } from '../../starSouls';
import { gainBlock, percent, SoulPage, width } from './soulPage';

const SoulGrowthSkin = skin(
  'SoulGrowthSkin',
  { width },
  column({ gap: 40, align: 'center' }, gainBlock, stepBox('step', { width, text: '成长' })),
);

/** By its growth a soul raises all stars of its place. */
export class SoulGrowthPage extends skinned(SoulPage, SoulGrowthSkin) {
  protected fill({ growlv }: StarSoul): void {
    // A level without a row in the table leaves both undefined; `step` then gets undefined instead
    // of a list with one price.
    const { attr, cost } = GG.Config.NewStarLvGrowConfig[growlv] ?? {};
    this.labLevel.text = `成长等级：${growlv}`;
    this.labGain.text = percent(attr);
    this.labNote.text = '仅当前阵位武将所穿戴的将星生效';
    this.step.show(cost && [cost]);
    this.up.isOn = StarSoulUtil.checkGrowUpLv(this.zhenPos);
  }

  protected override addEvents(): void {
    this.AddClick(this.step.btnUp, () => GG.JiangXingModel.sendGrow(this.zhenPos));
  }
}

export const soulGrowthPage = part(SoulGrowthPage);
