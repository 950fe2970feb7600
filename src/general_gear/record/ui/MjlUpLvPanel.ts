import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { StringUtils } from '../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import type { DisplayObject } from '../../../engine/display/DisplayObject';
import { column, group, row } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { generalShowPanel } from '../../../shared/general/GeneralShowPanel';
import { generalTitleComp } from '../../../shared/general/GeneralTitleComp';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { away } from '../../../ui/framework/skinParts';
import { Color } from '../../../ui/widgets/Color';
import { dottedButton } from '../../../ui/widgets/small/dottedButtons';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import type { MingjiangluInfo } from '../MingjiangluInfo';
import { MJLActStatus } from '../MJLActStatus';
import { showAttributes, showGeneral } from './recordParts';

const shown = { visible: true, includeInLayout: true } as const;

const MjlUpLvSkin = popupSkin(
  'MjlUpLvSkin',
  { width: 640, gap: 16 },
  group(
    { width: 560, height: 420 },
    generalTitleComp('caption', { horizontalCenter: 0, top: 0 }),
    label('labLevel', { look: 'outlined', horizontalCenter: 0, top: 60, wordWrap: false }),
    generalShowPanel('figure', { x: 280, y: 400, width: 1, height: 1, scaleX: 1.2, scaleY: 1.2 }),
    group('gpEffect', { x: 280, y: 250, width: 0, height: 0, touchEnabled: false }),
  ),
  row(
    { gap: 16, align: 'center' },
    column(
      'gpNow',
      { gap: 4, width: 230 },
      label('labNow', { look: 'heading', wordWrap: false }),
      column('gpNowAttrs', { gap: 0 }),
      label('labNowFame', { wordWrap: false, textColor: Color.White1Color }),
    ),
    image('imgArrow', { source: 'ui_tyzy_jiantou', width: 52, height: 40, ...away }),
    column(
      'gpNext',
      { gap: 4, width: 230, ...away },
      label('labNext', { look: 'heading', wordWrap: false }),
      column('gpNextAttrs', { gap: 0 }),
      label('labNextFame', { wordWrap: false, textColor: Color.Green }),
    ),
  ),
  column(
    'gpCost',
    { gap: 10, align: 'center' },
    label('labCost', { wordWrap: false }),
    dottedButton('btnUp', { width: 240, height: 70 }),
    label('labWay', { width: 200, height: 48, textAlign: 'center', verticalAlign: 'middle', touchEnabled: true }),
  ),
  image('imgFull', { source: 'ui_tyzy_yimanji', ...away }),
).withStates({
  act: {},
  upLv: { gpNext: shown, imgArrow: shown },
  full: { gpCost: away, imgFull: shown },
});

const effects = {
  [MJLActStatus.normal]: undefined,
  [MJLActStatus.act]: 'eff_ui_huodetis2',
  [MJLActStatus.uplevel]: 'eff_ui_huodetis6',
};

/** Activates the record of a famous general, and raises it. */
export class MjlUpLvPanel extends skinned(PopupView, MjlUpLvSkin) {
  static openCheck = (info?: MingjiangluInfo): boolean => info !== undefined;
  private _id = 0;

  override OnOpen(info?: MingjiangluInfo): void {
    super.OnOpen();
    if (!info) return;
    this._id = info.id;
    this.commonDialog.title = info.act ? '名将录升级' : '名将录激活';
    UIHelper.SetLinkStyleLabel(this.labWay, '获取途径');
    this.AddClick(this.btnUp, this._raise);
    this.AddClick(this.labWay, () => GG.UserTips.InfoTip('获取武将卡可增加名将值'));
    this.observe(MessageDef.MINGJIANGLU_UPDATE, this._celebrate);
    showGeneral(this, info);
    this.follow(this._show);
  }

  GetGuideTarget(): Record<number, DisplayObject | undefined> {
    return { 1: this.btnUp, 2: this.commonDialog.closeBtn };
  }

  private get _info(): MingjiangluInfo {
    return GG.MingjiangluModel.getInfo(this._id)!;
  }

  private _celebrate(): void {
    const effect = effects[GG.MingjiangluModel.isActStatus];
    if (effect) UIHelper.PlayEff(this.gpEffect, effect);
  }

  private _show(): void {
    const { _info: info } = this;
    const { lv, act, mjNum } = info;
    this.currentState = info.isLvFull() ? 'full' : act ? 'upLv' : 'act';
    this.labLevel.text = this.labNow.text = `${lv}级名将录`;
    showAttributes(this.gpNowAttrs, info.getShowAttrs());
    this.labNowFame.text = `名将声望：${info.getShowSW()}`;
    this.labNext.text = `${lv + 1}级名将录`;
    showAttributes(this.gpNextAttrs, info.getShowAttrs(true), true);
    this.labNextFame.text = `名将声望：${info.getShowSW(true)}`;
    const cost = info.getShowCost();
    const owned = StringUtils.addColor(mjNum, mjNum >= cost ? Color.Green : Color.Red);
    const text = `消耗${info.generakCfg?.name ?? ''}名将值：${owned}/${cost}`;
    this.labCost.textFlow = TextFlowMaker.generateTextFlow(text);
    this.btnUp.label = act ? '升 级' : '激活';
    this.btnUp.redPoint.visible = info.canUplv();
  }

  private _raise(): void {
    if (this._info.canUplv()) GG.MingjiangluModel.SendUplv(this._id);
    else GG.UserTips.InfoTip('名将值不足');
  }
}
