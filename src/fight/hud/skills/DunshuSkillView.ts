/*
 * Draws the state of the active skill and of up to three books, and casts nothing itself. Once the
 * view is open and has skills, a timer runs `_step` every 30 ms, which hands the same `now` to
 * both halves so that they agree. `_showActive` works out its own countdown from the beginning of
 * the battle. `_showSlots` leaves the order and timing to `bookTurn` and `isBookMarked`, and turns
 * their answer into grey icons, one bar and a frame.
 */
import { SkillsConfig } from '../../../battle/skills/SkillsConfig';
import type { ThingSkillInfo } from '../../../battle/skills/ThingSkillInfo';
import { GG } from '../../../core/registry/GG';
import { serverClock } from '../../../core/time/serverClock';
import { TimerManager } from '../../../core/timer/TimerManager';
import { group } from '../../../engine/ui/Group';
import type { Image } from '../../../engine/ui/Image';
import { progressBar } from '../../../engine/ui/ProgressBar';
import { image } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { BaseView } from '../../../ui/framework/BaseView';
import { Color } from '../../../ui/widgets/Color';
import { bookTurn, isBookMarked } from './bookSchedule';

const STEP = 30;
const SECOND = 1000;
const SLOT_WIDTH = 62;

const wordless = { minWidth: 0, labelFunction: () => '', slides: false } as const;
const slotBar = { ...wordless, width: 54, height: 10, y: 60 } as const;
const slotIcon = { width: 54, height: 54 } as const;

const DunshuSkillSkin = skin(
  'DunshuSkillSkin',
  { width: 270, height: 84, touchEnabled: false, touchChildren: false },
  group(
    { width: 72, height: 84 },
    image({ source: 'ui_zd_jinengkuang', width: 68, height: 68 }),
    image('imgIcon', { x: 6, y: 6, width: 56, height: 56 }),
    image('imgActChoose', { source: 'ui_zd_jinengxuan', x: -4, y: -4, width: 76, height: 76, visible: false }),
    progressBar('bar', { ...wordless, x: 0, y: 70, width: 68, height: 12 }),
  ),
  group(
    { x: 80, width: 190, height: 84 },
    image('progress', { source: 'ui_input_bg', width: 190, height: 76 }),
    group(
      'groupItems',
      { x: 6, y: 4 },
      image({ x: 0, ...slotIcon }),
      image({ x: SLOT_WIDTH, ...slotIcon }),
      image({ x: 2 * SLOT_WIDTH, ...slotIcon }),
    ),
    progressBar('bar1', { ...slotBar, x: 6 }),
    progressBar('bar2', { ...slotBar, x: 6 + SLOT_WIDTH }),
    progressBar('bar3', { ...slotBar, x: 6 + 2 * SLOT_WIDTH }),
    group(
      { x: 2, touchEnabled: false },
      image('imgChoose', { source: 'ui_zd_jinengxuan', width: 62, height: 62, visible: false }),
    ),
  ),
);

/** The player's books, which are used automatically: which is next, and when. */
export class DunshuSkillView extends skinned(BaseView, DunshuSkillSkin) {
  skillInfos: readonly (ThingSkillInfo | undefined)[] = [];
  actSkillInfo: ThingSkillInfo | undefined;

  override OnOpen(): void {
    // Keeps the bars out of sight until the first step knows whose turn it is.
    for (const bar of this._bars) bar.visible = false;
    if (this._hasSkills) this.AddLoopTimer(STEP, this._step);
  }

  UpdateSkillData(skills: readonly (ThingSkillInfo | undefined)[] = [], active?: ThingSkillInfo): void {
    this.skillInfos = skills;
    this.actSkillInfo = active;
    // Removed first, so that repeated updates never leave two timers, and an empty update stops
    // the polling.
    TimerManager.ins().remove(this._step, this);
    if (this._hasSkills && this.m_IsOpen) this.AddLoopTimer(STEP, this._step);
  }

  private get _hasSkills(): boolean {
    return this.skillInfos.length > 0 || this.actSkillInfo !== undefined;
  }

  private get _bars() {
    return [this.bar1, this.bar2, this.bar3];
  }

  private _step(): void {
    // `begintime` is in seconds while the server clock here gives milliseconds.
    const begin = (GG.getFightModel()?.fightInfo?.begintime ?? 0) * SECOND;
    const now = serverClock.milliseconds;
    this._showActive(now - begin, now);
    this._showSlots(begin, now);
  }

  /** It counts down from the beginning of the battle, and after its use it stays grey while it cools. */
  private _showActive(sinceBegin: number, now: number): void {
    const { actSkillInfo: skill, imgIcon, bar } = this;
    // The parent holds the icon, the frame and the bar, so all of them go together.
    imgIcon.parent!.visible = skill !== undefined;
    if (!skill) return;
    const wait = (GG.Config.newdunshuBaseConfig?.castCD1 ?? 0) * SECOND;
    // Until the skill is used the time stops 1 ms short of the wait. With a wait of 10 000, an
    // unused skill at 12 000 counts as 9999: framed and not grey. Once it has been used and cools,
    // the real 12 000 applies and it turns grey.
    const elapsed = skill.checkIsCoolCD(now) ? sinceBegin : Math.min(sinceBegin, wait - 1);
    imgIcon.source = SkillsConfig.GetSkillIcon(skill.id);
    imgIcon.filters = elapsed > wait ? Color.grayFilters : null;
    this.imgActChoose.visible = Math.abs(elapsed - wait) < SECOND / 2;
    bar.maximum = wait;
    // Shows what is left: 4000 of 10 000 elapsed gives 6000, and after the wait it stays at 0.
    bar.value = wait - Math.min(elapsed, wait);
  }

  private _showSlots(begin: number, now: number): void {
    const { skillInfos: skills, imgChoose } = this;
    this.groupItems.parent!.visible = skills.length > 0;
    if (!skills.length) return;
    const delays = GG.Config.newdunshuBaseConfig?.castCD ?? [];
    const turn = bookTurn(skills, delays, begin, now);
    // Two slots can be marked at once, one just used and the next nearly due. The later one wins,
    // as there is only one frame; empty slots are passed over.
    const marked = skills.findLastIndex((skill, slot) => skill && isBookMarked(turn, slot, delays));
    imgChoose.visible = marked >= 0;
    if (marked >= 0) imgChoose.x = SLOT_WIDTH * marked;
    this._bars.forEach((bar, slot) => {
      // The images in `groupItems` are found by position, so their order must stay that of the
      // slots, with nothing else in between.
      const icon = this.groupItems.children[slot] as Image;
      const skill = skills[slot];
      icon.source = skill ? SkillsConfig.GetSkillIcon(skill.id) : '';
      // Every book but the one whose turn it is goes grey, and that one too while it cools.
      const isGray = skill && (slot !== turn.slot || skill.checkIsCoolCD(now));
      icon.filters = isGray ? Color.grayFilters : null;
      // The frame takes the place of the bar, so a slot has one or the other. When all books are
      // used, `turn.slot` lies past the last slot and no bar is left.
      bar.visible = skill !== undefined && slot === turn.slot && slot !== marked;
      if (!bar.visible) return;
      bar.maximum = turn.length ?? 0;
      // Runs down like the bar of the active skill: 3000 elapsed of 20 000 leaves 17 000.
      bar.value = (turn.length ?? 0) - (turn.elapsed ?? 0);
    });
  }
}

export const dunshuSkillView = part(DunshuSkillView);
