import { ItemConfig } from '../../../config/ItemConfig';
import { Checker } from '../../../core/checks/Checker';
import { MessageDef } from '../../../core/events/MessageDef';
import type { RewardEntry } from '../../../core/helpers/Util';
import { GG } from '../../../core/registry/GG';
import { StringUtils } from '../../../core/text/StringUtils';
import { row } from '../../../engine/ui/Group';
import { progressBar } from '../../../engine/ui/ProgressBar';
import { image, label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { stepBox } from '../../../shared/growth/StepBox';
import { inMiddle } from '../../../ui/framework/growing';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { away } from '../../../ui/framework/skinParts';
import { entryButton } from '../../../ui/widgets/small/dottedButtons';
import { panel } from '../../../ui/widgets/small/panel';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import type { GeneralSoulInfo } from '../GeneralSoulInfo';
import type { GeneralSoulRow } from '../tables';
import { soulFigure } from './SoulFigure';
import { SoulPage } from './SoulPage';

const GeneralSoulUpLevelSkin = pageSkin(
  'GeneralSoulUpLevelSkin',
  ...inMiddle(
    200,
    680,
    soulFigure('figure', { y: 234 }),
    entryButton('btnOutbound', { label: '出战', icon: 'ui_jianghun_chuzhan', x: 14, y: 274, ...away }),
    image('imgOutbound', { source: 'ui_jianghun_zaizhan', x: 14, y: 284, ...away }),
    panel(
      { x: 12, y: 686, width: 696, height: 110 },
      label('cmLab', { look: 'heading', x: 24, y: 12 }),
      row('gpCurrent', { gap: 28, horizontalCenter: 0, y: 54 }),
    ),
    progressBar('bar', { width: 560, height: 32, horizontalCenter: 0, y: 844 }),
    stepBox('actStep', { x: 12, y: 926, text: '激活' }),
    stepBox('step', { x: 12, y: 926, text: '自动升级' }),
  ),
);

/** Activates souls, raises their levels, and sends one of them into battle. */
export class GeneralSoulUpLevelPanel extends skinned(SoulPage, GeneralSoulUpLevelSkin) {
  static override NAME = '升级';
  static override TAG = TagType.GeneralSoulUpLevel;

  override OnOpen(): void {
    this.autoBtns = [this.step.btnUp];
    this.CreateAuto('自动升级');
    super.OnOpen();
    this.observe(MessageDef.GENERALSOUL_STOP_UPLEVEL, this.StopRun);
    this.AddClick(this.actStep.btnUp, this._activate);
    this.AddClick(this.btnOutbound, () => GG.GeneralSoulModel.SendOutbound(SoulPage.soul));
  }

  /** Also those that are not activated yet. */
  override refusalOf(): undefined {}

  override GetCost(): readonly RewardEntry[] {
    return this.soul?.GetUpLevelCost() ?? [];
  }

  override SendAutoAdvance(): void {
    GG.GeneralSoulModel.SendUpLevel(SoulPage.soul);
  }

  override StopAuto(): boolean {
    return this.soul?.IsMaxUpLevel() ?? true;
  }

  protected override showSoul(row: GeneralSoulRow, soul: GeneralSoulInfo | undefined): void {
    this.actStep.visible = !soul;
    this.step.visible = soul !== undefined;
    const isInBattle = GG.GeneralSoulModel.HasBattle(SoulPage.soul);
    UIHelper.SetVisible(this.imgOutbound, isInBattle);
    UIHelper.SetVisible(this.btnOutbound, soul !== undefined && !isInBattle);
    this.cmLab.text = soul ? '升级属性' : '激活属性';
    if (soul) this._showLevel(row, soul);
    else this._showPromise(row);
  }

  private _showPromise(row: GeneralSoulRow): void {
    const attributes = GG.GeneralSoulModel.GetActAttrById(SoulPage.soul);
    this.figure.show(row, row.name ?? '', ItemConfig.CalcAttrScoreValue(attributes));
    UIHelper.SetGroupAttrs(this.gpCurrent, attributes);
    this.bar.visible = false;
    this.actStep.show(row.actreward?.slice(0, 1));
  }

  private _showLevel(row: GeneralSoulRow, soul: GeneralSoulInfo): void {
    const isMax = soul.IsMaxUpLevel();
    const { exp = 0, proexp = 0 } = soul.GetUpLevelConfig() ?? {};
    this.figure.show(row, `${StringUtils.numberToChinese(soul.lv)}阶 ${row.name}`, soul.GetPower(), soul.starLv);
    UIHelper.SetGroupAttrs(this.gpCurrent, soul.GetUpLevelAttrs());
    this.bar.visible = !isMax;
    this.bar.maximum = proexp;
    this.bar.value = exp * soul.exp;
    this.step.show(isMax ? undefined : soul.GetUpLevelCost());
  }

  private _activate(): void {
    const cost = GG.GeneralSoulModel.GetActCostById(SoulPage.soul);
    if (Checker.Datas(cost, true, true)) GG.GeneralSoulModel.SendActive(SoulPage.soul);
  }
}
