/*
 * A page where the player picks a general who shall gain a star and then the generals he uses up.
 * The choice lives in starUp of the compound model, not here: taps in the chooser go to it through
 * _choose, and _show and _showList draw what it holds. _rise checks the choice and opens
 * GeneralCompDetailsPanel, which sends the request. This page itself sends nothing.
 */
import { MessageDef } from '../../../core/events/MessageDef';
import { ask } from '../../../core/registry/dialogs';
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import type { ListItemEvent } from '../../../engine/ui/events';
import { group, row } from '../../../engine/ui/Group';
import { rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { generalCaption } from '../../../shared/general/GeneralCaption';
import { generalShowPanel } from '../../../shared/general/GeneralShowPanel';
import type { TopItem } from '../../../ui/framework/BaseEuiView';
import { BaseView } from '../../../ui/framework/BaseView';
import { WindowBgType } from '../../../ui/framework/WindowBgType';
import { consumeLabel } from '../../../ui/widgets/price/ConsumeLabel';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import type { GeneralChoice } from '../../GeneralChoice';
import type { StarMaterialSlot } from '../../starMaterials';
import { whoCanRise } from '../../starUp';
import { generalChooser } from '../choose/GeneralChooser';
import { GeneralComFillHeadItem, generalComFillHeadItem } from './GeneralComFillHeadItem';

const GeneralCompMainSkin = skin(
  'GeneralCompMainSkin',
  { width: 720, touchEnabled: false, touchThrough: true },
  group(
    'gpTarget',
    { width: 720, height: 580, touchEnabled: false, touchThrough: true },
    image({ source: 'ui_wj_zr_bg1', width: 720, height: 580 }),
    generalCaption('caption', { x: 30, top: 130 }),
    generalShowPanel('figure', { width: 1, height: 1, x: 510, y: 330, scaleX: 1.1, scaleY: 1.1 }),
    row(
      { gap: 18, align: 'center', horizontalCenter: 0, top: 350 },
      generalComFillHeadItem('target'),
      image({ source: 'tyzy_jiahao', width: 36, height: 36 }),
      rowList('slots', { itemRenderer: GeneralComFillHeadItem, gap: 10 }),
    ),
    row(
      { gap: 24, align: 'center', horizontalCenter: 0, top: 506 },
      consumeLabel('cost', { mIsImg: true }),
      button('btnUp', { label: '升 星', minWidth: 220, minHeight: 66 }),
    ),
  ),
  image('imgHint', { source: 'ui_wjlb_bg1', width: 720, height: 580 }),
  label('lbHint', { look: 'heading', text: '点击下方武将，选择要升星的武将', horizontalCenter: 0, top: 270 }),
  generalChooser('chooser', { top: 590, bottom: 8 }),
);

/** One general gains a star for others, whom he uses up. */
export class GeneralCompMainPanel extends skinned(BaseView, GeneralCompMainSkin) {
  static override ICON = 'wj_sx';
  static override NAME = '合将';
  static override TITLE = '合将';
  static override TAG = TagType.GeneralComp;
  static override BG = WindowBgType.GENERAL_ZHENRONG;

  /** The window says with whom the page begins. */
  mContext: { mGendbId: number } | undefined;

  override OnOpen(): void {
    // Both messages begin the choice again with the same target, so he stays while the data about
    // him and the others is renewed.
    for (const event of [MessageDef.GENERAL_COM_INFO, MessageDef.PET_INIT_INFO]) {
      this.observe(event, () => this._choice.begin(this._choice.target));
    }
    // A tap on the target's own card begins without a target, which brings back the hint.
    this.AddClick(this.target, () => this._choice.begin(undefined));
    this.AddItemClick(this.slots, ({ item }: ListItemEvent<StarMaterialSlot>) => {
      if (!item.isFull) GG.UserTips.showTips('点击下方武将可添加材料!');
    });
    this.AddClick(this.btnUp, this._rise);
    this.chooser.begin();
    this.chooser.onPick = (choice) => this._choose(choice);
    // Target and slots do not depend on the chooser's camp, so only the list is drawn again.
    this.chooser.onCamp = () => this._showList();
  }

  /**
   * Only the figure is cleaned up. The choice belongs to the model and is not reset here.
   */
  override OnClose(): void {
    this.figure.CleanAvatar();
  }

  /**
   * Takes the general of the window as target. Without a context the lookup uses -1, the id that
   * GeneralCompWin also has for nobody.
   */
  UpdateContent(): void {
    this._choice.begin(GG.GeneralModel.GetActPetInfo(this.mContext?.mGendbId ?? -1));
    this.follow(this._show);
  }

  GetCostData(): TopItem[] {
    return [];
  }

  private get _choice() {
    return GG.GeneralModel.mCompoundModel.starUp;
  }

  /**
   * A closed card is passed over without a word; for others, a text returned by choose is shown as
   * the reason why the general was not taken.
   */
  private _choose({ general, mark }: GeneralChoice): void {
    if (mark === 'closed') return;
    const refusal = this._choice.choose(general);
    if (refusal) GG.UserTips.InfoTip(refusal);
  }

  private _show(): void {
    const { target, slots } = this._choice;
    // The target group and the two hint parts exclude each other: exactly one side is visible.
    this.gpTarget.visible = target !== undefined;
    this.lbHint.visible = this.imgHint.visible = !target;
    this.slots.dataProvider = slots;
    if (target) {
      this.caption.show(target);
      this.figure.ShowMyGeneral(target);
      this.target.showTarget(target);
      // The cost is read from the configuration of the star he has, not of the one he gets: a
      // general with 4 stars pays what the entry for 4 says. Only the first entry of starcost is
      // shown, and without one the label is hidden.
      const cost = target.GetStarConfigByLv(target.mstar)?.starcost?.[0];
      UIHelper.SetVisible(this.cost, cost !== undefined);
      this.cost.SetCost(cost);
    }
    // Needed without a target too, since the marks in the chooser change with the choice.
    this._showList();
  }

  private _showList(): void {
    const choice = this._choice;
    const generals = GG.GeneralModel.mCompoundModel.GetCompList(this.chooser.camp);
    // Who can rise matters only while no target is chosen. Once there is one, rising is undefined
    // and no card gets a red dot.
    const rising = choice.target ? undefined : whoCanRise(generals);
    this.chooser.show(
      generals.map((general) => {
        const mark = choice.markOf(general);
        return { general, mark, isRed: mark === 'open' && rising?.has(general) === true };
      }),
    );
  }

  /** Asks first if a good general would be used up. */
  private _rise(): void {
    // Only undefined lets the player go on. A text stops him with a message and an empty string
    // stops him silently, so the two tests below cannot be merged into one.
    const refusal = this._choice.check();
    if (refusal) GG.UserTips.InfoTip(refusal);
    if (refusal !== undefined) return;
    const { mGendbId: target, costs, spendsTheBest } = this._choice;
    // The details panel receives these as dbid, same and others, so their order matters.
    const confirm = () => GG.ViewManager.open('GeneralCompDetailsPanel', target, costs.normal, costs.random);
    if (!spendsTheBest) confirm();
    else ask({ text: '通用升星材料中含|C:0xdb0000&T:无双|，是否消耗？', onConfirm: confirm, canRefuse: true });
  }
}
