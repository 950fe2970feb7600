import { GG } from '../../../../core/registry/GG';
import { StringUtils } from '../../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../../core/text/TextFlowMaker';
import { button } from '../../../../engine/ui/Button';
import { column, group, row } from '../../../../engine/ui/Group';
import { gridList } from '../../../../engine/ui/List';
import { image, label } from '../../../../engine/ui/parts';
import { scroller } from '../../../../engine/ui/Scroller';
import { skinned } from '../../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../../ui/framework/PopupView';
import { ACT_7_TYPE, type ActivityType7Data } from '../ActivityType7Data';
import { ActivityType7ChooseBigAwardItem, type Choice } from './ActivityType7ChooseBigAwardItem';
import { prizeSlot } from './drawParts';

const { EXTRA_REWARD, BIG_AWARD } = ACT_7_TYPE;
const names = { [EXTRA_REWARD]: '惊喜大奖', [BIG_AWARD]: '心愿无双' } as const;

const slot = <N extends 1 | 2>(kind: N) =>
  column(
    { gap: 10, align: 'center', width: 180 },
    group(
      { width: 102, height: 102 },
      image(`imgActive${kind}`, { source: 'ui_tyzy_xuanzhong', left: -4, right: -4, top: -4, bottom: -4 }),
      prizeSlot(`slot${kind}`, { x: 6, y: 6 }),
      image(`imgHeld${kind}`, { source: 'ui_check_gou', width: 40, height: 40, right: -2, top: -6 }),
    ),
    label({ text: names[kind], look: 'heading', size: 22 }),
  );

const ActivityType7ChooseBigAwardSkin = popupSkin(
  'ActivityType7ChooseBigAwardSkin',
  { title: '选择心愿' },
  row({ gap: 40 }, slot(EXTRA_REWARD), slot(BIG_AWARD)),
  label('lbText', { width: 540, textAlign: 'center' }),
  scroller(
    { width: 540, height: 234 },
    gridList('list', { itemRenderer: ActivityType7ChooseBigAwardItem, columns: 5, gap: 18, padding: 9 }),
  ),
  button('btnSure', { label: '确定', minWidth: 220 }),
);

/** Here the player chooses the two prizes of a draw. */
export class ActivityType7ChooseBigAwardPanel extends skinned(PopupView, ActivityType7ChooseBigAwardSkin) {
  static openCheck = (data?: unknown): boolean => data !== undefined;

  private _activity!: ActivityType7Data;
  private _kind = EXTRA_REWARD;
  /** The item that the player has marked here, 0 for the one that the server knows. */
  private _chosen = 0;

  override OnOpen(activity?: ActivityType7Data, kind: ACT_7_TYPE = EXTRA_REWARD): void {
    super.OnOpen();
    if (!activity) return;
    this._activity = activity;
    this._kind = kind;
    this._chosen = 0;
    this.AddClick(this.slot1, () => this._turnTo(EXTRA_REWARD));
    this.AddClick(this.slot2, () => this._turnTo(BIG_AWARD));
    this.AddClick(this.btnSure, this._confirm);
    this.AddItemClick(this.list, ({ item }: { item: Choice }) => {
      this._chosen = item.item.id;
      this._showList();
    });
    this.follow(this._refresh);
  }

  private _turnTo(kind: ACT_7_TYPE): void {
    this._kind = kind;
    this._chosen = 0;
    this.list.scrollV = 0;
    this.follow(this._refresh);
  }

  private _refresh(): void {
    const { _activity: activity, _kind: kind } = this;
    const text = `请在下面列表中各选择一个道具作为${StringUtils.addColor(names[kind], 0x58bc58)}`;
    this.lbText.textFlow = TextFlowMaker.generateTextFlow(text);
    this.slot1.show(activity.curExtraRewardId);
    this.slot2.show(activity.curBigAwardId);
    this.imgActive1.visible = kind === EXTRA_REWARD;
    this.imgActive2.visible = kind === BIG_AWARD;
    this.imgHeld1.visible = kind !== EXTRA_REWARD && activity.curExtraRewardId > 0;
    this.imgHeld2.visible = kind !== BIG_AWARD && activity.curBigAwardId > 0;
    this._showList();
  }

  private _showList(): void {
    const choices = this._activity.choices(this._kind);
    const marked = this._marked;
    this.list.dataProvider = choices.map((item): Choice => ({ item, isChosen: item.id === marked }));
  }

  private get _marked(): number {
    return this._chosen || this._activity.chosen(this._kind);
  }

  private _confirm(): void {
    const { _activity: activity, _kind: kind, _marked: chosen } = this;
    if (!chosen) GG.UserTips.InfoTip('未选择奖励！');
    else if (chosen !== activity.chosen(kind)) GG.NewActivityModel.SendPay(activity.id, kind, chosen);
  }
}
