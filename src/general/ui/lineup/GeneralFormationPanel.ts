/*
 * Lets the player fill the battle line and the assistants from a list of generals that can be
 * narrowed by camp. UpdateContent redraws the whole view from the two place lists: power, bonus,
 * general list, heads and figures. Taps on heads and list items are handled by their renderers
 * through the placing functions, not here; the panel itself handles the camp tabs and the bonus
 * bar. The methods without an underscore that supply the lists can be overridden, so another
 * formation can reuse the same view with its own data.
 */
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import type { DisplayObject } from '../../../engine/display/DisplayObject';
import { Rectangle } from '../../../engine/display/geometry';
import type { ArrayCollection } from '../../../engine/ui/ArrayCollection';
import type { ListItemEvent } from '../../../engine/ui/events';
import { group } from '../../../engine/ui/Group';
import { gridList, rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skin, skinned } from '../../../engine/ui/skin';
import { tabBar } from '../../../engine/ui/TabBar';
import { placeLocks } from '../../../shared/formation/openPlaces';
import { GeneralTabItem } from '../../../shared/general/GeneralTabItem';
import { commonWindowBg } from '../../../ui/framework/CommonWindowBg';
import { FullView } from '../../../ui/framework/FullView';
import { powerLabel } from '../../../ui/widgets/attr/PowerLabel';
import { panel } from '../../../ui/widgets/small/panel';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { GeneralConst } from '../../constants/GeneralConst';
import { lineupAttributes } from '../../lineupTexts';
import type { NewGeneralInfo } from '../../NewGeneralInfo';
import { isLeftOut } from '../../placing';
import { battleLine } from './BattleLine';
import { type FormationPlace, GeneralFormationHeadItem } from './GeneralFormationHeadItem';
import { GeneralFormationListItem } from './GeneralFormationListItem';

/**
 * Shared by both rows of heads, so the battle line and the assistants stay aligned; they differ in
 * y alone.
 */
const heads = { itemRenderer: GeneralFormationHeadItem, gap: 8, x: 104 };
const title = { look: 'heading', x: 12, width: 92, textAlign: 'center' } as const;
/**
 * Glow, picture and burst share this square. Their order in the skin puts the glow behind the
 * picture and the burst in front of it.
 */
const flag = { x: 22, y: 4, width: 68, height: 68 } as const;

const GeneralFormationSkin = skin(
  'GeneralFormationSkin',
  {},
  commonWindowBg('commonWindowBg', { title: '布阵' }),
  group(
    { width: 720, top: 92, bottom: 118, horizontalCenter: 0 },
    image({ source: 'ui_wj_zr_bg1', width: 720, height: 580, y: -170, mask: new Rectangle(0, 170, 720, 400) }),
    battleLine('figures', { x: 0, y: 0 }),
    powerLabel('power', { caption: '上阵战力', horizontalCenter: 0, y: 4 }),
    panel(
      'gpBonus',
      { x: 12, y: 334, width: 696, height: 76, touchChildren: false },
      group('gpGlow', flag),
      image('imgRestraint', flag),
      group('gpBurst', flag),
      label('labBonus', { x: 106, width: 540, verticalCenter: 0, wordWrap: false }),
      image({ source: 'ui_jiantou_you', width: 32, height: 32, right: 12, verticalCenter: 0 }),
    ),
    panel({ x: 12, y: 414, width: 696, height: 248 }),
    label({ ...title, text: '上阵', y: 462 }),
    rowList('mainList', { ...heads, y: 422 }),
    label({ ...title, text: '助阵', y: 582 }),
    rowList('subList', { ...heads, y: 542 }),
    tabBar('tabBar', { itemRenderer: GeneralTabItem, gap: 4, horizontalCenter: 0, y: 670 }),
    scroller(
      'scroller',
      { left: 22, right: 22, top: 736, bottom: 4 },
      gridList('generalList', {
        itemRenderer: GeneralFormationListItem,
        columns: 5,
        horizontalGap: 29,
        verticalGap: 10,
        paddingTop: 4,
      }),
    ),
  ),
);

/**
 * Stands in the bonus bar while the index of the bonus is negative.
 */
const hint = '上阵同阵营的武将可获得阵容加成';

/** Who takes the field: a tap on a general places him, a tap on his place takes him out again. */
export class GeneralFormationPanel extends skinned(FullView, GeneralFormationSkin) {
  /** 0 for all. */
  protected camp = 0;

  override OnOpen(): void {
    super.OnOpen();
    // The burst hangs on this event and not on UpdateContent, so opening the panel or changing the
    // camp does not set it off.
    this.observe(MessageDef.PET_BATTLE, this._flashBonus);
    this.AddClick(this.gpBonus, () => GG.ViewManager.open('GeneralZhenRongRestraintPanel'));
    this.AddItemClick(this.tabBar, this._choose);
    this.tabBar.dataProvider = GG.GeneralModel.GetGeneralCampInfoArray();
    // The index of a tab doubles as the camp number, with 0 for all. Both are set together because
    // _choose compares the tapped index with camp; it must also be in place before UpdateContent
    // reads it through SetGeneralList.
    this.tabBar.selectedIndex = this.camp = 0;
    this.follow(this.UpdateContent);
  }

  /** What the tutorial points at: the first generals, and the first who could take a place. */
  GetGuideTarget(): Record<number, DisplayObject | undefined> {
    const { generalList } = this;
    // The items are read from the list right below, so its pending layout has to be done first.
    generalList.validateNow();
    const [first, second, third] = [0, 1, 2].map((index) => generalList.getElementAt(index));
    const leftOut = (generalList.dataProvider as ArrayCollection<NewGeneralInfo>).source.findIndex(isLeftOut);
    return { 1: first, 2: second, 3: third, 4: generalList.getElementAt(leftOut) };
  }

  // Hooks for other formations than that of the battles

  UpdateContent(): void {
    // Both lists come from the overridable getters. Power counts the two together, whereas the
    // figures and the bonus take the battle line alone.
    const [main, sub] = [this.GetMainBattleList(), this.GetSubBattleList()];
    this.power.text = GG.GeneralModel.GetAllBattleGeneralPower([...main, ...sub]);
    this._showBonus();
    this.SetGeneralList();
    this.mainList.dataProvider = placesOf(1, main);
    this.subList.dataProvider = placesOf(2, sub);
    this.figures.show(main);
  }

  SetGeneralList(): void {
    this.generalList.dataProvider = GG.GeneralModel.GetGeneralListByCamp(this.camp);
  }

  GetMainBattleList(): readonly number[] {
    return GG.GeneralModel.mBattleList;
  }

  GetSubBattleList(): readonly number[] {
    return GG.GeneralModel.mSZAssistBattleList;
  }

  private _choose({ itemIndex }: ListItemEvent): void {
    // A tap on the current tab changes nothing, so the list keeps its scroll position.
    if (itemIndex === this.camp) return;
    this.camp = itemIndex;
    // A scroll still running would carry the new list away from the top, where it is put below.
    this.scroller.stopAnimation();
    this.SetGeneralList();
    this.generalList.scrollV = 0;
  }

  /**
   * Below 0 means no bonus; 0 is a valid one, so tests must use >= 0 and not truthiness.
   */
  private get _bonus(): number {
    return GG.GeneralModel.GetZhenRongRestraintIndex(this.GetMainBattleList());
  }

  private _showBonus(): void {
    const bonus = this._bonus;
    this.imgRestraint.source = GeneralConst.GetImgRestraintStr(bonus);
    const text = bonus < 0 ? hint : `|C:0xf5d061&T:阵容加成|  ${lineupAttributes(bonus, 'e8dfd5')}`;
    this.labBonus.textFlow = TextFlowMaker.generateTextFlow(text);
    // Called for either outcome, with the third argument telling whether the glow is wanted. The
    // 34s are the middle of the 68 wide square.
    UIHelper.SetBtnEffe(this.gpGlow, 'eff_ui_zyjc01', bonus >= 0, 0.7, 0.7, 34, 34);
  }

  private _flashBonus(): void {
    // Starts a burst when there is a bonus and gpBurst is empty; in the other cases the group is
    // emptied, so effects do not pile up over several changes.
    if (this._bonus >= 0 && !this.gpBurst.numChildren) UIHelper.PlayEff(this.gpBurst, 'eff_ui_zyjc02', 0.7);
    else this.gpBurst.removeChildren();
  }
}

function placesOf(type: 1 | 2, dbids: readonly number[]): FormationPlace[] {
  // A place beyond the end of dbids is looked up as 0, like one without a general.
  const infoAt = (idx: number) => GG.GeneralModel.GetActPetInfo(dbids[idx] ?? 0);
  // The number of heads follows from placeLocks and not from dbids, so empty and locked places
  // appear too. The head makes its position out of type and idx: type 2 with idx 1 becomes (2 - 1)
  // * 5 + 1 = 6.
  return placeLocks(type === 2).map((deblockId, idx) => ({ type, idx, info: infoAt(idx), deblockId }));
}
