/*
 * Shows a boss with his picture, name, level, special attributes and one of two bars.
 * updateCurFightBoss fills the whole view from a fighter, and setBossValue then moves the bar
 * after each change of life. Both ask _countsHurt first, which chooses between remaining life and
 * the damage summed up in a NightBoss fight. That sum outlives a reopening of the view and starts
 * again when the battle's begin time changes.
 */
import { FightType } from '../../../battle/constants/FightType';
import { AttributeType } from '../../../battle/constants/things';
import { MonsterDataManager } from '../../../battle/records/MonsterDataManager';
import type { ThingInfo } from '../../../battle/records/ThingInfo';
import type { Attribute } from '../../../core/attr/AttributeData';
import { GG } from '../../../core/registry/GG';
import { StringUtils } from '../../../core/text/StringUtils';
import { group } from '../../../engine/ui/Group';
import { progressBar } from '../../../engine/ui/ProgressBar';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { BaseView } from '../../../ui/framework/BaseView';
import { whole } from '../../../ui/framework/skinParts';
import { bossProgressBar } from '../../../ui/widgets/bars/BossProgressBar';
import { shortLife } from '../../../ui/widgets/bars/shortLife';
import { actorHeadIcon } from '../../../ui/widgets/heads/ActorHeadIcon';
import { armorBar, headRing, jobMark, nameLabel } from './headParts';
import { enemyHead, jobPicture, levelText } from './headPicture';
import { showSpecialAttributes } from './specialAttributes';

const FubenBossSkin = skin(
  'FubenBossSkin',
  { width: 396, height: 130, touchThrough: true },
  actorHeadIcon('adIconImage', { width: 84, height: 84, isCircle: true, right: 0 }),
  headRing({ right: -5, top: -5 }),
  jobMark('adJobImage', { left: 306, top: 56 }),
  nameLabel('adNameLabel', { right: 94, top: 4 }),
  label('adLvLabel', { look: 'number', left: 4, top: 6, wordWrap: false }),
  bossProgressBar('adHPBar', { left: 0, right: 92, top: 30, height: 32, labelFunction: shortLife }),
  progressBar('upHPBar', { left: 0, right: 92, top: 30, height: 32, maximum: 10_000_000 }),
  armorBar('barBossDomineer', { left: 40, right: 92, top: 65 }),
  label('labBossSpeAttr0', { look: 'number', left: 4, top: 84, wordWrap: false }),
  label('labBossSpeAttr1', { look: 'number', left: 4, top: 106, wordWrap: false }),
  group(
    { right: 20, top: 86, width: 44, height: 44 },
    image('btnBossShowAttr', { source: 'ui_btn_help', touchEnabled: true, ...whole }),
  ),
);

/** The boss whom the player faces: his life in layers, or what was taken from one who never falls. */
export class FubenBossView extends skinned(BaseView, FubenBossSkin) {
  /**
   * Replaced with each boss shown. The click handler reads it when clicked, so the window gets the
   * present list.
   */
  specAttrs: Attribute[] = [];
  /** What the player's side took from a boss of the night, in the battle that began then. */
  allhurt = 0;
  /**
   * The begin time of the battle to which allhurt belongs.
   */
  beginTime = 0;
  /**
   * Handler of the boss for whom the bar was last divided into layers; cleared on opening, so that
   * the bar is set up again.
   */
  private _boss = 0;

  override OnOpen(): void {
    this.AddClick(this.btnBossShowAttr, () => GG.ViewManager.open('FightShowAttrsWin', this.specAttrs));
    this._boss = 0;
    this.visible = false;
  }

  updateCurFightBoss(thing: ThingInfo): void {
    const { param } = thing;
    this.visible = true;
    this.adIconImage.source = enemyHead(thing);
    this.adJobImage.source = jobPicture(param?.atttype);
    this.adLvLabel.text = levelText(param?.level);
    this.adNameLabel.text = StringUtils.shorten(param?.name);
    const labels = [this.labBossSpeAttr0, this.labBossSpeAttr1];
    this.specAttrs = showSpecialAttributes(thing, labels, this.btnBossShowAttr.parent!);
    if (this._countsHurt()) this._beginCount();
    else this._showLife(thing);
  }

  /** He was hit, or healed, and has so much life now. */
  setBossValue(damage: number, life: number): void {
    if (!this._countsHurt()) {
      this.adHPBar.value = life;
      return;
    }
    // Lost life comes as a negative number: -500 adds 500 to the sum, while healing adds nothing.
    if (damage < 0) this.allhurt -= damage;
    this.upHPBar.value = this.allhurt;
  }

  /**
   * Also switches the two bars, which lie in the same place, so asking the question keeps just the
   * right one visible.
   */
  private _countsHurt(): boolean {
    const counts = GG.getFightModel()?.getFightType() === FightType.NightBoss;
    this.upHPBar.visible = counts;
    this.adHPBar.visible = !counts;
    return counts;
  }

  private _beginCount(): void {
    const begin = GG.getFightModel()?.fightInfo?.begintime ?? 0;
    // An unchanged begin time means the same battle, and the sum goes on. A missing one counts as
    // 0, equal to the initial value.
    if (begin === this.beginTime) return;
    this.beginTime = begin;
    this.allhurt = this.upHPBar.value = 0;
  }

  private _showLife(thing: ThingInfo): void {
    const { adHPBar: bar } = this;
    bar.maximum = thing.getAttr(AttributeType.atMaxHP);
    bar.value = Math.max(0, thing.getAttr(AttributeType.atHP));
    // Later updates of the same boss end here, with maximum and value already set and the layers
    // left as they are.
    if (thing.handler === this._boss) return;
    this._boss = thing.handler;
    // An unknown monster, or one whose HPquantity is missing or 0, gets a single layer.
    bar.changeBarNum(MonsterDataManager.ins().GetMonInfo(thing.source?.monid ?? 0)?.HPquantity || 1);
    bar.init();
  }
}

export const fubenBossView = part(FubenBossView);
