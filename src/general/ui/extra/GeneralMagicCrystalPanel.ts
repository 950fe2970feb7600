import { Checker } from '../../../core/checks/Checker';
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { button } from '../../../engine/ui/Button';
import { column, group, row } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { generalShowPanel } from '../../../shared/general/GeneralShowPanel';
import { generalTitleComp } from '../../../shared/general/GeneralTitleComp';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { away } from '../../../ui/framework/skinParts';
import { consumeTwoLabel } from '../../../ui/widgets/price/ConsumeTwoLabel';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { GeneralHandbookDetailPanel } from '../info/GeneralHandbookDetailPanel';

const GeneralMagicCrystalActSkin = popupSkin(
  'GeneralMagicCrystalActSkin',
  { title: '魔晶', width: 640 },
  group(
    { width: 560, height: 420 },
    generalTitleComp('title', { horizontalCenter: 0, top: 0 }),
    generalShowPanel('figure', { x: 280, y: 390, width: 1, height: 1, scaleX: 1.3, scaleY: 1.3, touchEnabled: false }),
    group('gpEffect', { x: 280, y: 240, touchEnabled: false }),
  ),
  column(
    { gap: 10, align: 'center' },
    label({ text: '魔晶加成', look: 'heading' }),
    label('labTotal'),
    label({ text: '基础属性', look: 'heading' }),
    row('gpAttrs', { gap: 28 }),
  ),
  image('imgActive', { source: 'ui_tyzy_yijihuo', ...away }),
  column(
    'gpActivate',
    { gap: 10, align: 'center' },
    consumeTwoLabel('cost'),
    button('btnActivate', { label: '激 活', width: 240, height: 70 }),
  ),
);

/** The magic crystal of a kind of general, which makes all of them stronger. */
export class GeneralMagicCrystalPanel extends skinned(PopupView, GeneralMagicCrystalActSkin) {
  static openCheck = (kind = 0): boolean => kind > 0;
  private _kind = 0;

  override OnOpen(kind = 0): void {
    super.OnOpen();
    this._kind = kind;
    this.observe(MessageDef.GENERAL_MAGICCRYSTAL_ACTIVE, () => UIHelper.PlayEff(this.gpEffect, 'eff_ui_huodetis2'));
    this.AddClick(this.btnActivate, this._activate);
    this.follow(this._show);
  }

  private get _config() {
    const general = GG.GeneralModel.GetGeneralMaxHandbookInfo(this._kind);
    return GG.Config.PetCrystalConfig?.[general?.GetQuality() ?? 0];
  }

  private _show(): void {
    const general = GG.GeneralModel.GetGeneralMaxHandbookInfo(this._kind);
    const { _config: config } = this;
    if (!general || !config) return;
    this.title.OnUpdate(general);
    GeneralHandbookDetailPanel.showGeneralModel(this._kind, this.figure);
    const total = `${general.mName}总属性|C:0x46fe3d&T:+${config.atter1 ?? 0}%|`;
    this.labTotal.textFlow = TextFlowMaker.generateTextFlow(total);
    UIHelper.SetGroupAttrs(this.gpAttrs, config.atter);
    const isActive = GG.GeneralModel.generalHandbookModel.GetMagicCrystalById(this._kind) !== undefined;
    UIHelper.SetVisible(this.imgActive, isActive);
    UIHelper.SetVisible(this.gpActivate, !isActive);
    this.cost.Set2(config.cost ?? []);
  }

  private _activate(): void {
    if (!Checker.Datas(this._config?.cost, true, true)) return;
    GG.GeneralModel.generalHandbookModel.SendGeneralMagicCrystalActive(this._kind);
  }
}
