/*
 * Shows a row of boss stages and, large, the one that is chosen: its figure, power, rewards and
 * the button that fits its state. Every change of stage goes through `_go`, which keeps the place
 * within bounds, has `UpdateContent` draw it and scrolls the list. `_goOn` listens to activity
 * updates and moves on when the first stage with an untaken reward is another one. Places count
 * from 0, while the stages' own numbers, `gid`, count from 1.
 */
import { MessageDef } from '../../../../core/events/MessageDef';
import { GG } from '../../../../core/registry/GG';
import { button } from '../../../../engine/ui/Button';
import type { ListItemEvent } from '../../../../engine/ui/events';
import { group } from '../../../../engine/ui/Group';
import { rowList } from '../../../../engine/ui/List';
import { progressBar } from '../../../../engine/ui/ProgressBar';
import { image, label } from '../../../../engine/ui/parts';
import { scroller } from '../../../../engine/ui/Scroller';
import { skinned } from '../../../../engine/ui/skin';
import { activitySkin } from '../../../../shared/activities/activitySkins';
import { generalShowPanel } from '../../../../shared/general/GeneralShowPanel';
import { ItemBaseNotName, itemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { LeftButtonSkin, RightButtonSkin } from '../../../../ui/widgets/lists/arrowButtons';
import { dottedButton } from '../../../../ui/widgets/small/dottedButtons';
import { panel } from '../../../../ui/widgets/small/panel';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import { ActivityPanel } from '../../../ui/ActivityPanel';
import type { ActivityType22Data } from '../ActivityType22Data';
import { stageProgress } from './stageProgress';
import { stageWidth, TargetGuanQiaItem } from './TargetGuanQiaItem';

/**
 * The last place that can be shown, even if the config has more than ten rows.
 */
const lastPlace = 9;
/** Stages that are in sight at once. */
const seen = 5;
/**
 * Used by the list and by the scrolling in `_go`; both need the same value, or the list stops
 * between two stages.
 */
const gap = 8;
const arrow = { width: 72, height: 96, y: 110 } as const;
const figureScale = { scaleX: 1.05, scaleY: 1.05 } as const;
/**
 * The buttons to fight and to claim lie on the same spot. They do not meet, because a stage that
 * can be claimed counts as passed, and a passed one hides the button to fight.
 */
const action = { x: 260, width: 200, height: 72, bottom: 12 } as const;

const DDFHSSRPanelSkin = activitySkin(
  'DDFHSSRPanelSkin',
  itemBaseNotName('showItem', { x: 24, y: 200 }),
  scroller(
    'stagesView',
    { x: 24, y: 306, width: 672, height: 138 },
    rowList('list', { itemRenderer: TargetGuanQiaItem, gap }),
  ),
  progressBar('bar', { x: 88, y: 448, width: 544, height: 18 }),
  image('imgNumber', { x: 24, y: 484, height: 48 }),
  label('lbPower', { look: 'outlined', right: 24, y: 494, wordWrap: false }),
  group(
    { width: 720, top: 500, bottom: 220, touchEnabled: false, touchThrough: true },
    group(
      { width: 720, height: 350, verticalCenter: 0, touchEnabled: false, touchThrough: true },
      image({ source: 'ui_jjc_tai', x: 170, y: 250, width: 380, height: 92 }),
      generalShowPanel('figure', { x: 360, y: 302, width: 1, height: 1, ...figureScale, touchEnabled: false }),
      button('btnLeft', { skinName: LeftButtonSkin.name, x: 40, ...arrow }),
      button('btnRight', { skinName: RightButtonSkin.name, x: 608, ...arrow }),
      image('imgPassed', { source: 'ui_ttt_ytg', x: 520, y: 230, width: 150, height: 78 }),
    ),
  ),
  panel(
    { x: 24, width: 672, height: 124, bottom: 94 },
    image('imgNumber2', { x: 16, height: 40, verticalCenter: -20 }),
    label({ text: '通关奖励', look: 'heading', x: 30, verticalCenter: 24, wordWrap: false }),
    rowList('rewards', { itemRenderer: ItemBaseNotName, gap: 12, x: 170, verticalCenter: 0 }),
  ),
  dottedButton('btnFight', { label: '挑 战', ...action }),
  dottedButton('btnClaim', { label: '领取', ...action }),
  image('imgGot', { source: 'tyzy_syicon_ylq', width: 116, height: 60, horizontalCenter: 0, bottom: 18 }),
);

/** Bosses one after the other: what they are worth, who waits, and the way to him. */
export class DDFHSSRPanel extends skinned(ActivityPanel<ActivityType22Data>, DDFHSSRPanelSkin) {
  protected override readonly timeCaption = '';
  /** Where the stage stands that is shown. */
  private _place = 0;
  /** Where the first one stands whose reward was not taken. */
  private _next = -1;

  protected override childrenCreated(): void {
    super.childrenCreated();
    // The range is fixed once; later updates write just the value.
    this.bar.maximum = 100;
    this.bar.slides = false;
    this.bar.labelDisplay!.visible = false;
  }

  override OnOpen(): void {
    super.OnOpen();
    const { showitem2 } = this.activity.GetConfig()[0] ?? {};
    // The item for the whole activity stands in the first row, so it stays the same whichever
    // stage is shown.
    this.showItem.data = showitem2?.id;
    this.observe(MessageDef.ACTIVITY_UPDATE, this._goOn);
    // No stage has place -1, so `_goOn` moves even if the next stage is the same as when the panel
    // was last open.
    this._next = -1;
    this._goOn();
    // The arrows may ask for a place before the first or after the last stage; `_go` brings it
    // back into range.
    this.AddClick(this.btnLeft, () => this._go(this._place - 1));
    this.AddClick(this.btnRight, () => this._go(this._place + 1));
    this.AddItemClick(this.list, ({ itemIndex }: ListItemEvent) => this._go(itemIndex));
    this.AddClick(this.btnFight, this._fight);
    this.AddClick(this.btnClaim, () => {
      // The stage is read at the moment of the click, so the request is for the one then on show.
      const { Id, gid } = this.activity.GetConfig()[this._place]!;
      GG.NewActivityModel.SendReward(Id, gid);
    });
  }

  override OnClose(): void {
    this.figure.CleanAvatar();
  }

  /** To the next stage, once a reward was taken. */
  private _goOn(): void {
    const next = this.activity.getSSR();
    // An update may come for other reasons. As long as the next stage is the same, the player
    // stays at the stage he has chosen. When all rewards are taken, `getSSR` gives 0 and the panel
    // returns to the first stage.
    if (next === this._next) return;
    this._next = next;
    this._go(next);
  }

  private _go(place: number): void {
    const last = Math.min(lastPlace, this.activity.GetConfig().length - 1);
    // With ten rows, place 10 becomes 9 and place -1 becomes 0. With no rows `last` is -1, and the
    // outer `max` still gives 0.
    this._place = Math.max(0, Math.min(last, place));
    // Drawing comes first, since it hands over the rows that selection and scrolling then refer
    // to.
    this.follow(this.UpdateContent);
    this.list.selectedIndex = this._place;
    // Keeps the chosen stage third of the five in sight where the ends allow it. With ten rows,
    // place 6 scrolls by 4 stages, place 1 by none and place 9 by 5, the furthest there is. With
    // fewer than five rows the limit is negative, and the outer `max` makes it 0.
    this.list.scrollH = (stageWidth + gap) * Math.max(0, Math.min(this._place - 2, last + 1 - seen));
  }

  override UpdateContent(): void {
    const { activity, _place: place } = this;
    const rows = activity.GetConfig();
    const row = rows[place];
    // Without a row for this place, what is on the page stays as it is.
    if (!row) return;
    const isClaimed = activity.GetRecordByIndex(row.gid);
    this.showRows(rows);
    // The pictures are numbered from 1, so place 0 shows the one that ends in 1.
    this.imgNumber.source = this.imgNumber2.source = `ui_kfhd_ddfh_gs${place + 1}`;
    this.imgPassed.visible = this.imgGot.visible = isClaimed;
    // There are three states: not yet won shows the button to fight, won shows the one to claim,
    // and claimed shows the two pictures instead.
    this.btnFight.visible = !activity.isPassed(row.gid);
    this.btnClaim.visible = activity.canClaim(row.gid);
    // The red point can stay on, as the button itself is seen only while there is something to
    // claim.
    UIHelper.ShowRedPoint(this.btnClaim, true);
    this.lbPower.text = row.zhanlidec;
    if (row.bossid !== undefined) this.figure.SetUpdateAvatarId(row.bossid);
    this.rewards.dataProvider = row.showreward;
    // Counts won stages whether or not their rewards were taken, and over all rows, not just up to
    // the one on show.
    this.bar.value = stageProgress(rows.filter(({ gid }) => activity.isPassed(gid)).length, this.btnLeft.visible);
  }

  private _fight(): void {
    const { activity, _place: place } = this;
    // For the first stage this looks at place -1 and finds nothing, so no earlier stage is asked
    // for. For the others it is enough that the one before was won; its reward may still be
    // waiting.
    const before = activity.GetConfig()[place - 1];
    // A fight already under way is reported before a missing earlier stage. The request itself
    // names just the activity, not the stage on show.
    if (GG.UserFb.IsFighting()) GG.UserTips.ErrorTip('在副本中');
    else if (before && !activity.isPassed(before.gid)) GG.UserTips.InfoTip('前置关卡未通关');
    else GG.NewActivityModel.SendComm(this._activityId);
  }
}
