/*
 * Lets the player pick a general, pay for his change and then save or give up the result. Two
 * sources decide what is seen: _chosen, a pick known only to this page, and generalExtraInfo,
 * which holds a change that waits for a decision. _shown joins them and lets the waiting one win,
 * and UpdateContent draws cards, buttons and chooser from it. Picks go through _tap to _choose;
 * the buttons send requests, and closing with an undecided result asks first.
 */
import { Checker } from '../../../core/checks/Checker';
import { MessageDef } from '../../../core/events/MessageDef';
import { MoneyConst } from '../../../core/money/MoneyConst';
import { ask } from '../../../core/registry/dialogs';
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { group, row } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import type { TopItem } from '../../../ui/framework/BaseEuiView';
import { BaseView } from '../../../ui/framework/BaseView';
import { WindowBgType } from '../../../ui/framework/WindowBgType';
import { priceButton } from '../../../ui/widgets/small/PriceButton';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { GeneralConst } from '../../constants/GeneralConst';
import type { NewGeneralInfo } from '../../NewGeneralInfo';
import { refusalOf, stillChosen } from '../../sparing';
import { generalChooser } from '../choose/GeneralChooser';
import { generalTransformItem } from './GeneralTransformItem';

const GeneralTransformSkin = skin(
  'GeneralTransformSkin',
  { width: 720, touchEnabled: false, touchThrough: true },
  image('imgBg', { width: 720, height: 580 }),
  group(
    'gpMain',
    { width: 720, height: 580, touchEnabled: false, touchThrough: true },
    generalTransformItem('before', { x: 14, y: 12, caption: '置换前' }),
    generalTransformItem('after', { x: 386, y: 12, caption: '置换后' }),
    image({ source: 'ui_jiantou_you', width: 48, height: 48, x: 336, y: 190 }),
    row(
      { gap: 36, horizontalCenter: 0, top: 444 },
      button('btnGiveUp', { label: '放 弃', skinName: 'BlueButtonSkin', minWidth: 200, minHeight: 66 }),
      button('btnSave', { label: '保 存', minWidth: 200, minHeight: 66 }),
      priceButton('btnTransform'),
    ),
  ),
  label('lbHint', { look: 'heading', text: '点击下方武将，选择要置换的武将', horizontalCenter: 0, top: 230 }),
  label('lbText', {
    look: 'note',
    text: '置换可将选择的五星武将转换成同国家的随机武将，转换出的武将继承等级和进阶；参与置换的武将品质越高，转换出高品质武将的概率也越高',
    width: 680,
    horizontalCenter: 0,
    top: 518,
    textAlign: 'center',
  }),
  generalChooser('chooser', { top: 590, bottom: 8 }),
);

const best = '|C:0xdb0000&T:无双|';
/**
 * A quality without a name in the table leaves the part before the dot empty instead of printing
 * undefined.
 */
const nameOf = (general: NewGeneralInfo): string =>
  `${GeneralConst.GENERAL_QUALITY_STR[general.GetQuality()] ?? ''}·${general.mName}`;

/**
 * Turns a general into another one of his camp. The player sees who it would be before he decides, also after a break:
 * he has paid for it.
 */
export class GeneralTransformPanel extends skinned(BaseView, GeneralTransformSkin) {
  static override ICON = 'ui_fy_zh_zh';
  static override NAME = '置换';
  static override TITLE = '置换';
  static override BG = WindowBgType.GENERAL_ZHENRONG;

  /** Chosen, but not sent yet. */
  private _chosen: NewGeneralInfo | undefined;

  override OnOpen(): void {
    this.observe(MessageDef.GENERAL_TRANSFORM_RESET, () => this._choose(undefined));
    this.AddClick(this.btnTransform, this._transform);
    this.AddClick(this.btnGiveUp, this._giveUp);
    this.AddClick(this.btnSave, () => this._extra.SendTransformSave(true));
    // The entry with camp 0 is always kept. With camps 1 and 3 configured, the chooser gets 0, 1
    // and 3; without a configuration only 0 remains.
    const camps = GG.Config.petbaseConfig?.transformZhenying ?? [];
    this.chooser.begin(
      GG.GeneralModel.GetGeneralCampInfoArray().filter(({ mCamp }) => !mCamp || camps.includes(mCamp)),
    );
    this.chooser.onPick = ({ general }) => this._tap(general);
    // A pick does not outlast a change of camp, so it cannot belong to a camp that the list no
    // longer shows. The same call redraws the list.
    this.chooser.onCamp = () => this._choose(undefined);
    this._choose(undefined);
  }

  /**
   * The question comes from the model's data, not from the cards, so these can be emptied first.
   */
  override OnClose(): void {
    this.before.UpdateItem(undefined);
    this.after.UpdateItem(undefined);
    this._askWhatBecomes();
  }

  /**
   * Three states: without a general only the hint is seen; with one, the priced button; with a
   * result, save and give up in place of that button.
   */
  UpdateContent(): void {
    const { _shown: general, _extra: extra } = this;
    const result = extra.afterTransformInfo;
    this.gpMain.visible = general !== undefined;
    this.lbHint.visible = !general;
    this.imgBg.source = general ? 'ui_wjzh_bg2' : 'ui_wjlb_bg1';
    this.before.UpdateItem(general);
    // A result is shown only beside its general. Without him the card stays empty even if the
    // model holds a result.
    this.after.UpdateItem(general && result);
    UIHelper.SetVisible(this.btnSave, result !== undefined);
    UIHelper.SetVisible(this.btnGiveUp, result !== undefined);
    UIHelper.SetVisible(this.btnTransform, !result);
    this.btnTransform.SetPriceOrName(extra.GetGeneralTransformCost(), '置换');
    // The lock is tested first, so a locked general is closed even when he is the one on show.
    this.chooser.show(
      extra.GetGeneralTransformList(this.chooser.camp).map((one) => ({
        general: one,
        mark: one.mLock ? 'closed' : one === general ? 'chosen' : 'open',
      })),
    );
  }

  GetCostData(): TopItem[] {
    return [
      { type: 1, id: 1_001_004 },
      { type: 0, id: MoneyConst.yuanbao },
    ];
  }

  private get _extra() {
    return GG.GeneralModel.generalExtraInfo;
  }

  /** The general whose change waits for a decision, else the chosen one unless he was locked or placed since. */
  private get _shown(): NewGeneralInfo | undefined {
    // The pick is checked against the list for camp 0, not for the chooser's camp. It is checked
    // at each access, so _chosen itself may be out of date and should not be read directly.
    const { _extra: extra } = this;
    const waiting = GG.GeneralModel.GetActPetInfo(extra.transformDbid);
    return waiting ?? stillChosen(this._chosen, extra.GetGeneralTransformList(0), '置换');
  }

  private _choose(general: NewGeneralInfo | undefined): void {
    this._chosen = general;
    this.follow(this.UpdateContent);
  }

  /**
   * What speaks against the general himself comes first, then what is already on show. With A on
   * show, a tap on B is refused, while a second tap on A gets through to _choose and clears the
   * pick.
   */
  private _tap(general: NewGeneralInfo): void {
    const refusal = refusalOf(general, '置换') ?? this._refusalBeside(general);
    if (refusal) GG.UserTips.showTips(refusal);
    else this._choose(this._shown ? undefined : general);
  }

  private _refusalBeside(general: NewGeneralInfo): string | undefined {
    const { _shown: shown, _extra: extra } = this;
    // A result blocks each tap, even one on the general on show, since he can no longer simply be
    // put back.
    if (shown && extra.afterTransformInfo) return '请选择保存或放弃本次置换!';
    return shown && shown !== general ? '已选择置换武将!' : undefined;
  }

  /**
   * Without a general the player gets a message, and the second test returns before the cost is
   * checked. The general is read once, so the request sent after the question concerns the one it
   * was asked about.
   */
  private _transform(): void {
    const general = this._shown;
    if (!general) GG.UserTips.showTips('请选择需要置换的武将!');
    if (!general || !Checker.Data(this._extra.GetGeneralTransformCost(), true, true)) return;
    const send = () => this._extra.SendTransform(general.mPetDbid);
    if (!general.IsWuShuang) send();
    else ask({ text: `该武将为${best}品质，是否置换？`, onConfirm: send, canRefuse: true });
  }

  /**
   * Giving up and saving use the same request with false and true. A missing result counts as one
   * that needs no question.
   */
  private _giveUp(): void {
    const giveUp = () => this._extra.SendTransformSave(false);
    if (!this._extra.afterTransformInfo?.IsWuShuang) giveUp();
    else ask({ text: `置换后武将为${best}品质，是否放弃？`, onConfirm: giveUp, canRefuse: true });
  }

  /** Asks for a decision when the player leaves. */
  private _askWhatBecomes(): void {
    const { _extra: extra } = this;
    // Both must be there: a mere pick has cost nothing yet and is dropped without a question.
    const [general, result] = [GG.GeneralModel.GetActPetInfo(extra.transformDbid), extra.afterTransformInfo];
    if (!general || !result) return;
    // Returns a handler, so save(true) in the call below sends nothing until the player answers.
    // Closing the dialog counts as giving up, just like its cancel button.
    const save = (isKept: boolean) => () => extra.SendTransformSave(isKept);
    ask({
      text: `是否将 ${nameOf(general)} 置换成 ${nameOf(result)}？`,
      onConfirm: save(true),
      onCancel: save(false),
      onDismiss: save(false),
    });
  }
}
