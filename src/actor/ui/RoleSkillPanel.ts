/*
 * Lists the role's skills, describes the chosen one and sends the requests to raise one or all of
 * them. The chosen index lives in GG.RoleSkillData, and the list, the description and the requests
 * read it from there. Refresh is the full path: it rebuilds the entries, UpdateInfo works out
 * currency and price of the chosen skill, and CheckUp judges them for the red points. A tap on
 * another skill moves the index and runs UpdateInfo alone. CheckUp and itemSendRpc rely on the
 * price that the last UpdateInfo has left in the fields.
 */
import { itemPicture } from '../../assets/itemPicture';
import { MessageDef } from '../../core/events/MessageDef';
import { MoneyConst } from '../../core/money/MoneyConst';
import { buyGoods } from '../../core/registry/dialogs';
import { GG } from '../../core/registry/GG';
import { TextFlowMaker } from '../../core/text/TextFlowMaker';
import type { DisplayObject } from '../../engine/display/DisplayObject';
import type { ListItemEvent } from '../../engine/ui/events';
import { column, row } from '../../engine/ui/Group';
import { rowList } from '../../engine/ui/List';
import { image, label } from '../../engine/ui/parts';
import { skinned } from '../../engine/ui/skin';
import { TagType } from '../../redpoint/constants/TagType';
import { BaseView } from '../../ui/framework/BaseView';
import { inMiddle } from '../../ui/framework/growing';
import { pageSkin } from '../../ui/framework/pageSkin';
import { WindowBgType } from '../../ui/framework/WindowBgType';
import { Color } from '../../ui/widgets/Color';
import { dottedButton } from '../../ui/widgets/small/dottedButtons';
import { panel } from '../../ui/widgets/small/panel';
import { UIHelper } from '../../ui/widgets/UIHelper';
import { skillCost } from '../skillCosts';
import { describeSkill, type SkillEntry, skillEntries, skillPause } from '../skillEntries';
import { roleFigure } from './RoleFigure';
import { RoleSkillListItem } from './RoleSkillListItem';

const RoleSkillSkin = pageSkin(
  'RoleSkillSkin',
  ...inMiddle(
    0,
    460,
    image({ source: 'ui_js_zhandi', x: 110, y: 20, width: 500, height: 440 }),
    roleFigure('gpRole', { x: 360, y: 420 }),
    panel(
      { x: 20, y: 478, width: 680, height: 168 },
      rowList('skillList', { itemRenderer: RoleSkillListItem, gap: 6, horizontalCenter: 0, verticalCenter: 0 }),
    ),
    panel(
      { x: 20, y: 662, width: 680, height: 236 },
      column(
        { gap: 16, left: 30, right: 30, top: 26 },
        row({ gap: 10 }, label({ text: '冷却时间', look: 'heading' }), label('labCd', { look: 'body', size: 24 })),
        label('labDesc', { look: 'body', width: 620, lineSpacing: 8, maxHeight: 136 }),
      ),
    ),
    label('labLockDes', { look: 'heading', horizontalCenter: 0, y: 950, visible: false }),
    column(
      'groupUpgrade',
      { gap: 12, align: 'center', horizontalCenter: 0, y: 914 },
      row(
        { gap: 8, align: 'center' },
        label('labCost', { look: 'body' }),
        image('imgMoney', { width: 38, height: 38 }),
        label('moneyCount', { look: 'number', size: 24, wordWrap: false }),
      ),
      row(
        { gap: 40 },
        dottedButton('btnUp', { label: '升级', width: 220, height: 72 }),
        dottedButton('btnObj', { label: '一键升级', width: 220, height: 72 }),
      ),
    ),
  ),
);

/** The role's skills: what they do, and what it takes to raise them. */
export class RoleSkillPanel extends skinned(BaseView, RoleSkillSkin) {
  static override NAME = '技能';
  static override TITLE = '技能';
  static override ICON = 'js_jn';
  static override BG = WindowBgType.BG1;
  static override TAG = TagType.RoleSkill;

  /**
   * One index serves for this array, the elements of the list, the stored selection and the raised
   * skills given to Refresh, so the order of the entries must stay the same in all of them.
   */
  skillData: SkillEntry[] = [];
  moneyType = 0;
  /**
   * The price of the chosen skill's next level. It is infinite where there is no next level, so
   * that no amount held can reach it.
   */
  needMoney = 0;

  override OnOpen(): void {
    // Comes first, because UpdateContent reads the index as soon as it runs.
    GG.RoleSkillData.Selected = 0;
    this.AddClick(this.btnObj, this.sendUpAllSkill);
    this.AddClick(this.btnUp, this.itemSendRpc);
    this.AddItemClick(this.skillList, this._select);
    this.observe(MessageDef.PETSKILL_UP_DATE, (index) => this.Refresh([index]));
    // Turns the array into the indexes of the elements that are present, whatever their values.
    // Holes are skipped by flatMap: an array with values at 1 and 3 only gives [1, 3].
    this.observe(MessageDef.PETSKILL_ALLUP, (raised) => this.Refresh(raised.flatMap((_, at) => at)));
    this.follow(() => this.gpRole.show(2.1));
    this.follow(this.UpdateContent);
  }

  override OnClose(): void {
    this.gpRole.clean();
  }

  GetGuideTarget(): Record<number, DisplayObject> {
    return { 1: this.btnObj };
  }

  UpdateContent(): void {
    this.Refresh([]);
  }

  /** Updates everything; `raised` are the skills to celebrate. */
  Refresh(raised: readonly number[]): void {
    this.setSkillListData();
    // Has to follow setSkillListData, which sets currency and price by way of UpdateInfo; before
    // it, CheckUp would judge the old price.
    const canRaise = this.CheckUp();
    UIHelper.ShowRedPoint(this.btnUp, canRaise);
    UIHelper.ShowRedPoint(this.btnObj, canRaise);
    // An index for which the list has no element is passed over.
    for (const index of raised)
      (this.skillList.getElementAt(index) as RoleSkillListItem | undefined)?.showUpSkillMovie();
  }

  setSkillListData(): void {
    this.skillData = skillEntries(GG.SubRoles.GetRoleData()?.sex ?? 0, GG.RoleSkillData.skillArray);
    this.skillList.dataProvider = this.skillData;
    this.skillList.selectedIndex = GG.RoleSkillData.Selected;
    // The list has to build its elements now, since Refresh asks for them by index right
    // afterwards to play the effect.
    this.skillList.validateNow();
    this.UpdateInfo();
  }

  /** Shows the chosen skill. */
  UpdateInfo(): void {
    const entry = this.skillData[GG.RoleSkillData.Selected];
    // With no entry at the chosen index, the texts, the currency and the price stay as they were.
    if (!entry) return;
    const { skillId, openlevel = 0, skillLv, sex } = entry;
    // No cost means that there is no next level. The price then becomes infinite, the picture is
    // emptied, the text says that the top is reached, and the button for a single raise goes off.
    const cost = skillCost(sex, skillLv);
    this.moneyType = cost?.id ?? 0;
    this.needMoney = cost?.count ?? Number.POSITIVE_INFINITY;
    this.imgMoney.source = cost ? itemPicture(cost.id) : '';
    this.labCost.text = cost ? '升级消耗' : '已满级';
    this.moneyCount.text = cost?.count;
    const held = this._held(this.moneyType);
    // With a price of 500, holding 499 turns the number red and holding 500 does not. A currency
    // unknown to the client keeps the normal colour, as nothing can be compared.
    this.moneyCount.textColor = held === undefined || held >= this.needMoney ? Color.White1Color : Color.RedPin;
    this.btnUp.enabled = Boolean(cost);
    // Depends on all skills, so it can stay on while the chosen one is at its top level.
    this.btnObj.enabled = this.skillData.some(hasNextLevel);
    const isLocked = GG.actorModel.level < openlevel;
    // The upgrade group and the lock text share the place below the description, so one is shown
    // exactly when the other is hidden.
    this.groupUpgrade.visible = !isLocked;
    this.labLockDes.visible = isLocked;
    this.labLockDes.text = `${openlevel}级解锁`;
    // The pause is divided by 1000 for display, so 8000 reads as 8秒. An entry without skillId
    // shows 0, and an undefined pause leaves the label untouched.
    const pause = skillId ? skillPause(skillId) : 0;
    if (pause !== undefined) this.labCd.text = `${pause / 1000}秒`;
    this.labDesc.textFlow = TextFlowMaker.generateTextFlow(describeSkill(entry));
  }

  /** Whether the chosen skill can be raised and paid. */
  CheckUp(): boolean {
    // An unknown currency counts as not payable here, so there is no red point, whereas
    // itemSendRpc lets it through.
    const held = this._held(this.moneyType);
    const level = this.skillData[GG.RoleSkillData.Selected]?.skillLv ?? 0;
    return held !== undefined && held >= this.needMoney && level < GG.actorModel.level;
  }

  itemSendRpc(): void {
    const held = this._held(this.moneyType);
    const { skillLv = 0 } = this.skillData[GG.RoleSkillData.Selected] ?? {};
    // Money is judged before the level, so a player who lacks both is led to the purchase. An
    // unknown currency passes this test and is left to the server. A skill may rise up to the
    // role's level: at role level 50, a skill of 49 is sent and one of 50 is refused.
    if (held !== undefined && held < this.needMoney) buyGoods(MoneyConst.gold);
    else if (skillLv < GG.actorModel.level) GG.RoleSkillData._SendUpSkill_One(GG.RoleSkillData.Selected);
    else GG.UserTips.InfoTip('不能超过角色等级');
  }

  /** Sent without a check: the server raises skills as long as the coins last. */
  sendUpAllSkill(): void {
    const { level, gold } = GG.actorModel;
    const isRaisable = ({ skillLv, openlevel = 0 }: SkillEntry) => skillLv < level && openlevel <= level;
    // What remains is below the role's level, already open and has a next level. The last
    // condition is what allows the cost in the next line to be read without a check for undefined.
    const raisable = this.skillData.filter((entry) => isRaisable(entry) && hasNextLevel(entry));
    // One affordable skill is enough: with 300 gold and prices of 200 and 900 the request is sent.
    const canPay = raisable.some(({ sex, skillLv }) => skillCost(sex, skillLv)!.count <= gold);
    if (!raisable.length) GG.UserTips.InfoTip('不能超过角色等级');
    else if (canPay) GG.RoleSkillData._SendUpSkill_All();
    else buyGoods(MoneyConst.gold);
  }

  /** The amount that the player has; undefined for currencies that the client does not know. */
  private _held(currency: number): number | undefined {
    const { gold, yb, byb } = GG.actorModel;
    // A lookup by currency id. Callers must keep undefined, an id outside these three, apart from
    // 0, which means that the player has none.
    return { [MoneyConst.gold]: gold, [MoneyConst.yuanbao]: yb, [MoneyConst.byb]: byb }[currency];
  }

  private _select({ itemIndex }: ListItemEvent): void {
    // A tap on the skill already shown changes nothing.
    if (itemIndex === GG.RoleSkillData.Selected) return;
    GG.RoleSkillData.Selected = itemIndex;
    this.UpdateInfo();
  }
}

/**
 * Stands below the class that uses it, which works because the methods run only after the whole
 * module has been evaluated.
 */
const hasNextLevel = ({ sex, skillLv }: SkillEntry): boolean => skillCost(sex, skillLv) !== undefined;
