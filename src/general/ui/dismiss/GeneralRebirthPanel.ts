import { Checker } from '../../../core/checks/Checker';
import { MessageDef } from '../../../core/events/MessageDef';
import { MoneyConst } from '../../../core/money/MoneyConst';
import { ask } from '../../../core/registry/dialogs';
import { GG } from '../../../core/registry/GG';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { column, group } from '../../../engine/ui/Group';
import { gridList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { generalCaption } from '../../../shared/general/GeneralCaption';
import { generalShowPanel } from '../../../shared/general/GeneralShowPanel';
import type { TopItem } from '../../../ui/framework/BaseEuiView';
import { BaseView } from '../../../ui/framework/BaseView';
import { WindowBgType } from '../../../ui/framework/WindowBgType';
import { ItemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { priceButton } from '../../../ui/widgets/small/PriceButton';
import type { NewGeneralInfo } from '../../NewGeneralInfo';
import { GetGeneralRebirthReturnMaterial } from '../../returns';
import { refusalOf, stillChosen } from '../../sparing';
import { generalChooser } from '../choose/GeneralChooser';

/** Only those who have more stars than they came with. */
const leastStar = 6;
const offeredFrom = (camp: number) => GG.GeneralModel.mCompoundModel.GetGenComList(camp, leastStar);

const GeneralRebirthSkin = skin(
  'GeneralRebirthSkin',
  { width: 720, touchEnabled: false, touchThrough: true },
  image('imgBg', { width: 720, height: 580 }),
  group(
    'gpChosen',
    { width: 720, height: 500, touchEnabled: false, touchThrough: true },
    generalCaption('caption', { x: 20, top: 12 }),
    generalShowPanel('figure', { width: 1, height: 1, x: 190, y: 420, scaleX: 1.25, scaleY: 1.25 }),
    column(
      { gap: 14, align: 'center', horizontalCenter: 170, verticalCenter: 10 },
      label({ text: '重生返还', look: 'heading' }),
      gridList('awards', { itemRenderer: ItemBaseNotName, columns: 3, gap: 10 }),
    ),
  ),
  label('lbHint', { look: 'heading', text: '点击下方武将，选择要重生的武将', horizontalCenter: 0, top: 230 }),
  priceButton('btnRebirth', { horizontalCenter: 0, top: 452 }),
  label('lbText', { look: 'note', width: 500, horizontalCenter: 0, top: 526, textAlign: 'center' }),
  generalChooser('chooser', { top: 590, bottom: 8 }),
);

/** Takes a general back to how he came; what his stars and levels have cost comes back. */
export class GeneralRebirthPanel extends skinned(BaseView, GeneralRebirthSkin) {
  static override ICON = 'ui_bt_chongsheng';
  static override NAME = '重生';
  static override TITLE = '重生';
  static override BG = WindowBgType.GENERAL_ZHENRONG;

  private _picked: NewGeneralInfo | undefined;

  override OnOpen(): void {
    this.observe(MessageDef.GENERAL_COM_INFO, () => this._choose(undefined));
    this.AddClick(this.btnRebirth, this._bearAgain);
    this.lbText.textFlow = TextFlowMaker.generateTextFlow(
      '|C:0x58bc58&T:6星以上|武将可进行重生，重生将返还所有升星消耗，以及武将升级和进阶材料',
    );
    this.chooser.begin();
    this.chooser.onPick = ({ general }) => this._tap(general);
    this.chooser.onCamp = () => this._choose(undefined);
    this._choose(undefined);
  }

  override OnClose(): void {
    this.figure.CleanAvatar();
  }

  UpdateContent(): void {
    const general = this._chosen;
    this._showChosen(general);
    this.chooser.show(
      offeredFrom(this.chooser.camp).map((one) => ({
        general: one,
        mark: one.mLock ? 'closed' : one === general ? 'chosen' : 'open',
      })),
    );
  }

  GetCostData(): TopItem[] {
    return [
      { type: 1, id: 1_001_127 },
      { type: 0, id: MoneyConst.yuanbao },
    ];
  }

  private _showChosen(general: NewGeneralInfo | undefined): void {
    this.gpChosen.visible = this.btnRebirth.visible = general !== undefined;
    this.lbHint.visible = !general;
    this.imgBg.source = general ? 'ui_wj_zr_bg1' : 'ui_wjlb_bg1';
    if (!general) return;
    this.caption.show(general);
    this.figure.ShowMyGeneral(general);
    this.btnRebirth.SetPriceOrName(general.GetStarConfigByLv(general.mstar)?.reborncost?.[0], '重生');
    this.awards.dataProvider = GetGeneralRebirthReturnMaterial(general);
  }

  /** He may have been locked or placed since the player chose him. */
  private get _chosen(): NewGeneralInfo | undefined {
    return stillChosen(this._picked, offeredFrom(0), '重生');
  }

  private _choose(general: NewGeneralInfo | undefined): void {
    this._picked = general;
    this.follow(this.UpdateContent);
  }

  private _tap(general: NewGeneralInfo): void {
    const { _chosen: chosen } = this;
    const refusal = refusalOf(general, '重生') ?? (chosen && chosen !== general ? '已选择重生武将!' : undefined);
    if (refusal) GG.UserTips.showTips(refusal);
    else this._choose(chosen ? undefined : general);
  }

  private _bearAgain(): void {
    const general = this._chosen;
    if (!general) {
      GG.UserTips.showTips('请选择需要重生的武将!');
      return;
    }
    const costs = general.GetStarConfigByLv(general.mstar)?.reborncost ?? [];
    const item = GG.GetItem(costs[0]?.id ?? 0);
    if (!item || !Checker.Datas(costs, true, true)) return;
    ask({
      text: `是否消耗${item.name}来重生此武将？`,
      onConfirm: () => GG.GeneralModel.mCompoundModel.SendRebirth(general.mPetDbid),
      canRefuse: true,
    });
  }
}
