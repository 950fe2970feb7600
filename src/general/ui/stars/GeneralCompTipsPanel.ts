/*
 * Shows the result of a star gain: the general, his head before and after, the attribute lines and
 * the power. All is drawn once in OnOpen from the model, which must hold the new star by then,
 * because the former state is worked out as one star less.
 */
import { GG } from '../../../core/registry/GG';
import { column, row } from '../../../engine/ui/Group';
import { image } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { BaseEuiView } from '../../../ui/framework/BaseEuiView';
import { LayerManager } from '../../../ui/framework/LayerManager';
import { whole } from '../../../ui/framework/skinParts';
import { GeneralAttributeUp } from '../../../ui/widgets/attr/GeneralAttributeUp';
import { powerLabel } from '../../../ui/widgets/attr/PowerLabel';
import { comHeroHeadIcon } from '../../../ui/widgets/heads/ComHeroHeadIcon';
import { wonGeneral } from '../WonGeneral';

const shownFor = 30_000;

const GeneralCompTipsSkin = skin(
  'GeneralCompTipsSkin',
  {},
  wonGeneral('won', whole),
  column(
    { gap: 16, align: 'center', horizontalCenter: 0, verticalCenter: 345, touchEnabled: false },
    row(
      { gap: 40, align: 'center' },
      comHeroHeadIcon('before'),
      image({ source: 'ui_jiantou_you', width: 48, height: 48 }),
      comHeroHeadIcon('now'),
    ),
    column('gpAttr', { gap: 2 }),
    powerLabel('power'),
  ),
);

/** Presents a general who has just gained a star. */
export class GeneralCompTipsPanel extends skinned(BaseEuiView, GeneralCompTipsSkin) {
  static override LAYER_LEVEL = LayerManager.UI_Popup;

  override readonly showsGains = true;

  override OnOpen(dbid = 0): void {
    // Both ways to close are set up before the lookup, so a panel opened with an unknown id can
    // still be left.
    this.closeOnTap();
    this.AddTimer(shownFor, 1, this.CloseSelf);
    const general = GG.GeneralModel.GetActPetInfo(dbid);
    if (!general) return;
    const { mPetId, mLevel, mstar } = general;
    this.won.labHint.verticalCenter = 550;
    this.won.imgTitle.source = 'ui_wjhc_sxcg';
    this.won.show(mPetId, general.GetStarConfigByLv(mstar)?.weapon);
    this.before.ShowKind(mPetId, mstar - 1, mLevel, general);
    this.now.ShowKind(mPetId, mstar, mLevel, general);
    // For a general who now has 5 stars, before holds the attributes at 4 and now those at 5; a
    // missing configuration gives an empty list.
    const [before, now] = [mstar - 1, mstar].map((star) => general.GetStarConfigByLv(star)?.attristage ?? []);
    // The lines follow the list of now. An attribute that is new with this star has no partner in
    // before and is passed with undefined.
    now!.forEach((attribute, index) => {
      const line = this.gpAttr.addChild(new GeneralAttributeUp());
      GeneralAttributeUp.setData(line, attribute, before![index]);
      line.PlayEffect();
    });
    // The model's power already includes the new star, so it stands second; the former one is
    // computed with the attributes of before in place of those of now.
    this.power.setUpLabel(general.GetPowerWith(before!, now!), general.GetMainInfoPower());
  }

  override OnClose(): void {
    this.won.clear();
  }
}
