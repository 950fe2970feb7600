import { Output, OutputType } from '../../core/helpers/Output';
import { type PointLike, Rectangle } from '../../engine/display/geometry';
import type { FightActionInfo } from '../actions/FightActionInfo';
import type { FightInfo } from '../actions/FightInfo';
import type { FightTriggerHitRange } from '../actions/FightTriggerHitRange';
import { FightActionState, FightActionType, FightPlayerDirection } from '../constants/actions';
import { FightResultType } from '../constants/battle';
import { DeaType, ThingType } from '../constants/things';
import type { FightCtrlInfo } from '../engine/FightCtrlInfo';
import type { ThingInfo } from '../records/ThingInfo';
import type { ThingSkillInfo } from '../skills/ThingSkillInfo';
import { HitBox, placeRange } from './HitBox';
import { ThingFightState } from './ThingFightState';
import { ThingMoveBase } from './ThingMoveBase';

/** How long a pressed attack may wait for the running one to end. */
const COMBO_WINDOW = 600;
const CLOSED = -Infinity;

/** A thing that takes part in the battle of its map: it has a record, actions, a facing, boxes and states. */
export abstract class ThingViewBase extends ThingMoveBase {
  ctl!: FightCtrlInfo;
  actionType = FightActionType.None;
  toDir: FightPlayerDirection.Left | FightPlayerDirection.Right = FightPlayerDirection.Right;
  /** Scale of the current action. */
  scaleAvatar = 1;
  /** Given by the owner or the kind. */
  scaleRelative = 1;
  deaType = DeaType.None;
  isPause = false;
  /** Whether an action that holds its last pose may be left all the same. */
  unLockAotuSteady = true;
  curTime = 0;
  /** Life for the bar; displays move the bar there. */
  hp = 0;
  maxHp = 0;
  /** Whom it follows. Its position is then relative to that one. */
  parent: ThingViewBase | undefined;
  /** Its offset from the point of the parent that its action names. */
  readonly followOffset: PointLike = { x: 0, y: 0 };
  /** How and when it joined its parent: 1 drops in from above. */
  enterType = 0;
  enterTime = 0;
  /** Rises with every change of its looks, so that displays know when to update. */
  avatarVersion = 0;
  /** The selection ring. */
  hasCircle = false;
  protected m_data: ThingInfo | undefined;
  protected m_actionData: FightInfo | undefined;
  protected m_actionInfo: FightActionInfo | undefined;
  protected readonly body = new HitBox();
  private readonly _reach = new HitBox();
  private readonly _fightState = new ThingFightState();
  private readonly _toFightState = new ThingFightState();
  private _fightResult = FightResultType.None;
  private _isFaded = false;
  /** Time until which the combo may continue. */
  private _comboEnd = CLOSED;
  private _autoNextSkill: ThingSkillInfo | undefined;
  private _curSkillID = 0;
  private _teleportX: number | undefined;

  /** Where it is on the map, also when it follows someone. */
  get mapX(): number {
    return this.x + (this.parent?.mapX ?? 0);
  }

  get mapY(): number {
    return this.y + (this.parent?.mapY ?? 0);
  }

  /** The ground that it stands on or flies over, also when it follows someone. */
  get mapLine(): number {
    return this.parent?.mapLine ?? this.initY ?? this.y;
  }

  setCtl(ctl: FightCtrlInfo): void {
    this.ctl = ctl;
  }

  get data(): ThingInfo | undefined {
    return this.m_data;
  }

  updateData(data: ThingInfo): void {
    this.m_data = data;
    this.curTime = this.ctl.now;
  }

  get type(): ThingType {
    return this.m_data?.type ?? ThingType.None;
  }

  /** An effect or a buff: it belongs to a side, but nobody fights it. */
  get isEffect(): boolean {
    const { type } = this;
    return type === ThingType.Effect || type === ThingType.Buff;
  }

  get curAvatar(): string | undefined {
    return this.m_data?.avatarId;
  }

  // Actions

  get fightActionInfo(): FightInfo | undefined {
    return this.m_actionData;
  }

  get curActionInfo(): FightActionInfo | undefined {
    return this.m_actionInfo;
  }

  get isFloating(): boolean {
    return this.actionType === FightActionType.Floating;
  }

  get isBeating(): boolean {
    return this.actionType === FightActionType.Beating;
  }

  /** Whether it plays its running action; `IsRun` tells whether it is told to walk. */
  get isRun(): boolean {
    return this.actionType === FightActionType.Run;
  }

  get isSteady(): boolean {
    return this.actionType === FightActionType.Steady;
  }

  get isDea(): boolean {
    return this.actionType === FightActionType.Dea;
  }

  findAction(key: string): FightActionInfo | undefined {
    return this.m_actionData?.actions.get(key);
  }

  findActionByIndex(index: number): FightActionInfo | undefined {
    return this.m_actionData?.actionList[index];
  }

  hasAction(key: string): boolean {
    return this.findAction(key) !== undefined;
  }

  setActionInfo(info: FightActionInfo | undefined): void {
    if (!info) {
      Output.print(OutputType.Error, 'ThingViewBase.setActionInfo param FightActionInfo is undefined');
      return;
    }
    this.m_actionInfo = info;
    this._teleportX = undefined;
    this.updateHitRang(info.firstHitRang);
    this.updateToHitRang(info.firstToHitRang);
    this.updateFightState(info.stateEvents[0]?.state ?? FightActionState.Normal, info.stateEvents[0]?.time);
    this.updateToFightState(info.toStateEvents[0]?.state ?? FightActionState.None, info.toStateEvents[0]?.time);
    this.updateAvatarScale(info.scale);
    this.unLockAotuSteady = !info.unAotuSteady;
  }

  get curSkillID(): number {
    return this._curSkillID;
  }

  /** The skill for which its hits and effects count: what follows someone belongs to the skill that sent it. */
  get usedSkillID(): number {
    const sentBy = this.m_data?.followSkillID ?? 0;
    return sentBy > 0 ? sentBy : this._curSkillID;
  }

  updateSkillID(id: number): void {
    this._curSkillID = id;
  }

  /** Held by its action or by what holds it for a moment. */
  get isLock(): boolean {
    return this.m_actionInfo !== undefined && (this.m_actionInfo.isLock || this.tempState.isLock);
  }

  /** Whether it may walk while its action locks it. */
  get isLockToMove(): boolean {
    return this.m_actionInfo?.isMove ?? false;
  }

  /** Whether that action is strong enough to take the place of the current one. */
  checkPlayPriority(key: string): boolean {
    const current = Math.max(this.m_actionInfo?.playPriority ?? 0, this.tempState.priority);
    return (this.findAction(key)?.playPriority ?? 0) > current;
  }

  hasNext(): boolean {
    return !!this.m_actionInfo?.nextActionKey;
  }

  hasAutoNext(): boolean {
    return this.m_actionInfo?.autoNext ?? false;
  }

  /** True when the next step is played by an effect, and this thing keeps its action. */
  nextAction(): boolean {
    return false;
  }

  /** Allows the combo to continue: 0 without limit, -1 not at all, else for a moment. */
  autoNext(mode = 1): void {
    this._comboEnd = mode === 0 ? Infinity : mode === -1 ? CLOSED : this.ctl.now + COMBO_WINDOW;
  }

  /** Called when a step ends. Once allowed, the combo runs to its end. */
  checkAutoNext(): boolean {
    if (this.ctl.now >= this._comboEnd) return false;
    this._comboEnd = Infinity;
    return true;
  }

  setAutoNextSkill(skill: ThingSkillInfo | undefined): void {
    this._autoNextSkill = skill;
  }

  /** The skill that waits for the current action to end. */
  getAutoNextSkill(): ThingSkillInfo | undefined {
    return this._autoNextSkill;
  }

  /** Whether it is playing a later step of the combo that begins with that action. */
  checkInsideNextAction(key: string): boolean {
    return this.checkInsideNext(key, this.m_actionInfo?.key);
  }

  checkInsideNext(key: string | undefined, target: string | undefined): boolean {
    if (!key || !target) return false;
    const seen = new Set<string>();
    for (let next: string | undefined = key; next && !seen.has(next); next = this.findAction(next)?.nextActionKey) {
      if (next === target) return true;
      seen.add(next);
    }
    return false;
  }

  // States

  updateFightState(state: FightActionState, milliseconds?: number): void {
    this._fightState.updateState(state, milliseconds);
    if (milliseconds) this.ctl.atr.attend(this);
  }

  updateToFightState(state: FightActionState, milliseconds?: number): void {
    this._toFightState.updateState(state, milliseconds);
    if (milliseconds) this.ctl.atr.attend(this);
  }

  /** How it takes hits. */
  get fightState(): FightActionState {
    const own = Math.max(this._fightState.curState, this.tempState.state);
    return this.m_data ? this.m_data.buff.checkFightState(own) : own;
  }

  get toFightState(): FightActionState {
    const own = this._toFightState.curState;
    return this.m_data ? this.m_data.buff.checkToFightState(own) : own;
  }

  // Boxes

  updateHitRang(range: FightTriggerHitRange | undefined): void {
    this.body.replace(range);
  }

  updateToHitRang(range: FightTriggerHitRange | undefined): void {
    this._reach.replace(range);
  }

  /** The body, relative to the foot point of a thing that faces right. */
  getHitInfo(): FightTriggerHitRange | undefined {
    return this.body.range;
  }

  /** What the attack reaches, relative to the foot point of a thing that faces right. */
  getToHitInfo(): FightTriggerHitRange | undefined {
    return this._reach.range;
  }

  get isGlobalToHit(): boolean {
    return this._reach.range?.isGlobal ?? false;
  }

  /** On the map, or relative to the parent. Returns the same object each time: copy it to keep it. */
  getHitRect(): Rectangle {
    return this.body.place(this, this.boxScale);
  }

  getToHitRect(): Rectangle {
    return this._reach.place(this, this.boxScale);
  }

  getToHitRectByTohit(range: FightTriggerHitRange): Rectangle {
    return placeRange(range, this, this.boxScale, new Rectangle());
  }

  override hitStageInside(x: number, y: number): boolean {
    return this.getHitRect().contains(x, y);
  }

  /** By how much the boxes grow with the thing. */
  protected get boxScale(): number {
    return 1;
  }

  // Facing and size

  setToRight(isRight: boolean): void {
    this.toDir = isRight ? FightPlayerDirection.Right : FightPlayerDirection.Left;
  }

  get isRight(): boolean {
    return this.toDir === FightPlayerDirection.Right;
  }

  override getScaleRelative(): number {
    return this.scaleRelative;
  }

  /** Answers false when it has that scale. */
  updateAvatarScale(scale = 1): boolean {
    if (scale === this.scaleAvatar) return false;
    this.scaleAvatar = scale;
    return true;
  }

  // Looks

  refreshAvatar(): void {
    this.avatarVersion++;
  }

  updateWeaponEffect(): void {
    this.avatarVersion++;
  }

  hasShadow(): boolean {
    return false;
  }

  /** Whether it may be drawn half transparent. */
  get isAlpha(): boolean {
    return false;
  }

  /** Drawn half transparent. */
  get isFaded(): boolean {
    return this._isFaded;
  }

  updateAlpha(isFaded: boolean): boolean {
    if (isFaded === this._isFaded) return false;
    this._isFaded = isFaded;
    return true;
  }

  /** Where the name sits. */
  getNameDiffX(): number {
    return (this.m_actionInfo?.nameX ?? 0) * this.getScaleRelative();
  }

  getNameDiffY(): number {
    return (this.m_actionInfo?.nameY ?? 0) * this.getScaleRelative();
  }

  // Time

  /** Called once a frame while it has something to update. Answers whether it needs further steps. */
  step(now: number, speed: number): boolean {
    const elapsed = (now - this.curTime) * speed;
    this.curTime = now;
    this._toFightState.step(elapsed);
    this._fightState.step(elapsed);
    return this._toFightState.stateDelayNum + this._fightState.stateDelayNum > 0;
  }

  pause(): boolean {
    if (this.isPause) return false;
    this.isPause = true;
    return true;
  }

  resume(): boolean {
    if (!this.isPause) return false;
    this.isPause = false;
    return true;
  }

  updatePlaySpeed(_speed: number): void {}

  addEvents(): void {}

  delEvents(): void {}

  override updateRunMovieclip(): void {
    this.ctl.dpc.dispatch('Run', undefined, this, false);
  }

  override updateSteadyMovieclip(): void {
    this.ctl.dpc.dispatch('Steady', undefined, this, false);
  }

  /** Moves it there when its current action ends, but not when that is interrupted. */
  actionCompleteTeleporting(x: number): void {
    this._teleportX = x;
  }

  protected teleport(): void {
    if (this._teleportX === undefined) return;
    this.updateX(this._teleportX);
    this._teleportX = undefined;
  }

  override checkWalk(): boolean {
    return this.ctl.mapData?.checkWalkableByPix(this.x, this.getTargetY()) ?? true;
  }

  /** Its place from back to front. */
  get curDepth(): number {
    return Math.trunc(this.getTargetY());
  }

  /** The battle is over for it. */
  setFightResult(result: FightResultType): void {
    this._fightResult = result;
    this._comboEnd = CLOSED;
  }

  getFightResult(): FightResultType {
    return this._fightResult;
  }

  /** Leaves by an animation of its own and calls back when it is over. */
  delSpecial(onEnd: () => void): void {
    onEnd();
  }

  override clean(): void {
    this.m_data = this.m_actionData = this.m_actionInfo = undefined;
    this.actionType = FightActionType.None;
    this.deaType = DeaType.None;
    this._isFaded = this.hasCircle = this.isPause = false;
    this._teleportX = undefined;
    this.unLockAotuSteady = true;
    this._fightState.clean();
    this._toFightState.clean();
    this.curTime = this._curSkillID = this.enterType = this.hp = this.maxHp = 0;
    this.scaleAvatar = this.scaleRelative = 1;
    this._fightResult = FightResultType.None;
    this._comboEnd = CLOSED;
    this._autoNextSkill = undefined;
    this.body.clean();
    this._reach.clean();
    this.parent = undefined;
    this.toDir = FightPlayerDirection.Right;
    super.clean();
  }
}
