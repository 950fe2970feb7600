import { rowsOf } from '../../../../config/tables';
import { GG } from '../../../../core/registry/GG';
import { image } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { TagType } from '../../../../redpoint/constants/TagType';
import { activityRows, activitySkin } from '../../../../shared/activities/activitySkins';
import { isTotalRechargeShown } from '../../../../shared/trade/openingPages';
import { sumsOfStage } from '../giftRules';
import { OpeningRechargePage } from './OpeningRechargePage';
import { TotalRechargeItem } from './TotalRechargeItem';

const TotalRechargeSkin = activitySkin(
  'TotalRechargeSkin',
  image('imgName', { x: 24, y: 196 }),
  activityRows(TotalRechargeItem),
);

/** Rewards for all that is recharged in the server's first days. */
export class TotalRechargePanel extends skinned(OpeningRechargePage, TotalRechargeSkin) {
  static override NAME = '累计充值';
  static override TITLE = '累计充值';
  static override ICON = 'ui_tyzy_yj_ljcz';
  static override TAG = TagType.Firstcharge;
  /** Set while the player is on the payment page that was opened from here, so that he can return. */
  static isFormTotalRecharge = false;
  static IsShowTar = isTotalRechargeShown;

  protected override get endDay(): number {
    return GG.Config.FirstRechargeBaseConfig?.overday2 ?? 0;
  }

  override UpdateContent(): void {
    const { hlczRecharge, rewardState } = GG.RechargeModel;
    const rows = sumsOfStage(rowsOf(GG.Config.FirstRechargeConfig), hlczRecharge);
    const { picture = '', name = '' } = rows.at(-1) ?? {};
    this.imgBg.source = picture;
    this.imgName.source = name;
    const taken = rows.filter(({ id }) => rewardState.has(id));
    this.list.dataProvider = [...rows.filter((row) => !taken.includes(row)), ...taken];
  }
}
