/*
 * First page of the window: a general's abilities and the one step by which he can grow now.
 * `growthStep` decides that step on each refresh, and `showMore` keeps it in `_step` and shows the
 * matching controls. A tap on `btnUp` acts on the kept step, so the button does what its label
 * says. `PET_UPLEVEL` plays the effects around the figure.
 */
import { Checker } from '../../../core/checks/Checker';
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import type { DisplayObject } from '../../../engine/display/DisplayObject';
import { button } from '../../../engine/ui/Button';
import { column, group } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { getUiEffectName } from '../../../shared/general/generalEffects';
import { away } from '../../../ui/framework/skinParts';
import { UserWarn } from '../../../ui/tips/UserWarn';
import { consumeTwoLabel } from '../../../ui/widgets/price/ConsumeTwoLabel';
import { panel } from '../../../ui/widgets/small/panel';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { type GrowthStep, growthStep } from '../../growthStep';
import type { NewGeneralInfo } from '../../NewGeneralInfo';
import { generalAbilities } from './GeneralAbilities';
import { detailSkin, GeneralDetailPage, gainStar } from './GeneralDetailPage';

/**
 * `gpUp`, `gpStarFirst` and `imgMax` share the same panel, and `showMore` leaves exactly one of
 * them visible. The two effect groups are empty until a level is gained and take no touches.
 */
const GeneralMainInfoSkin = detailSkin(
  'GeneralMainInfoSkin',
  group('gpAbove', { x: 360, y: 330, touchEnabled: false }),
  group('gpBelow', { x: 360, y: 510, touchEnabled: false }),
  generalAbilities('abilities', { x: 12, y: 614 }),
  panel(
    { x: 12, y: 926, width: 696, height: 134 },
    column(
      'gpUp',
      { gap: 2, align: 'center', horizontalCenter: 0, bottom: 10 },
      consumeTwoLabel('cost'),
      button('btnUp', { width: 260, height: 70 }),
    ),
    column(
      'gpStarFirst',
      { gap: 10, align: 'center', horizontalCenter: 0, bottom: 10, ...away },
      label({ text: '武将升星后可继续升级', look: 'note' }),
      button('btnGetWay', { label: '前往升星', width: 260, height: 70 }),
    ),
    image('imgMax', { source: 'ui_tyzy_yimanji', horizontalCenter: 0, verticalCenter: 0, ...away }),
  ),
);

/** How strong a general is, what he can do, and how he grows. */
export class GeneralMainInfoPanel extends skinned(GeneralDetailPage, GeneralMainInfoSkin) {
  static override ICON = 'wj_wjxx';
  static override NAME = '信息';
  static override TITLE = '武将信息';

  /**
   * Until `showMore` has run for a general, this makes a tap on the button do nothing.
   */
  private _step: GrowthStep = { kind: 'none' };

  override OnOpen(): void {
    // Binds the shared buttons and follows `refresh`, which leads to `showMore`.
    super.OnOpen();
    this.observe(MessageDef.PET_UPLEVEL, this._celebrate);
    this.AddClick(this.btnUp, this._grow);
    this.AddClick(this.btnGetWay, () => this.mContext.general && gainStar(this.mContext.general));
  }

  GetGuideTarget(): Record<number, DisplayObject> {
    return { 1: this.btnUp };
  }

  protected override showMore(general: NewGeneralInfo): void {
    this.abilities.show(general);
    const step = growthStep(general);
    this._step = step;
    UIHelper.SetVisible(this.gpUp, step.kind === 'stage' || step.kind === 'level');
    UIHelper.SetVisible(this.gpStarFirst, step.kind === 'star');
    UIHelper.SetVisible(this.imgMax, step.kind === 'none');
    // The rest needs a cost, which the kinds `star` and `none` do not use here.
    if (step.kind !== 'stage' && step.kind !== 'level') return;
    // A step of 5 levels reads 升5级, a stage 进阶.
    this.btnUp.label = step.kind === 'stage' ? '进阶' : `升${step.levels}级`;
    this.cost.Set2(step.cost);
    // Hidden for a stage, though already filled.
    this.cost.visible = step.kind === 'level';
  }

  /** The cost of a stage is shown in the window that this opens. */
  private _grow(): void {
    const { general } = this.mContext;
    const { _step: step } = this;
    if (!general) return;
    if (step.kind === 'stage') GG.ViewManager.open('GeneralAdvanceUpPanel', general);
    if (step.kind !== 'level') return;
    // The last argument tells one level from several: `levels` 1 sends 0, `levels` 5 sends 1.
    if (Checker.Datas(step.cost, true, true)) GG.GeneralModel.SendUpLevel(general.mPetDbid, Number(step.levels > 1));
    else UserWarn.handleItemGetWay(step.cost.find((cost) => !Checker.Data(cost, false))?.id ?? 0);
  }

  private _celebrate(): void {
    const { general } = this.mContext;
    // While effects of an earlier level are still among the children, another message adds none,
    // so quick level-ups do not pile them up.
    if (!general || this.gpAbove.numChildren || this.gpBelow.numChildren) return;
    UIHelper.PlayEff(this.gpAbove, getUiEffectName(general.GetQuality(), 'shangceng'));
    // Only the upper effect depends on the quality; this one is the same for every general.
    UIHelper.PlayEff(this.gpBelow, 'eff_ui_huodetis6');
  }
}
