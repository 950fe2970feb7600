import { FightResultType } from '../../battle/constants/battle';
import type { SCEntityDamage } from '../../battle/hits/SCEntityDamage';
import { SkillsConfig } from '../../battle/skills/SkillsConfig';
import type { ThingViewBase } from '../../battle/things/ThingViewBase';
import { LocationProperty } from '../../core/host/LocationProperty';
import { GG } from '../../core/registry/GG';
import type { Container } from '../../engine/display/Container';
import type { PointLike } from '../../engine/display/geometry';
import { clock } from '../../engine/time/clock';
import { BuffHurtItem } from './BuffHurtItem';
import { ElementHurtItem } from './ElementHurtItem';
import { fly, type Pace } from './Flight';
import { LandingPlaces } from './LandingPlaces';
import { type HurtLook, NormalHurtItem } from './NormalHurtItem';

const plainPace: Pace = { rise: 180, stand: 50, shrink: 100, fade: 100 };
const boxPace: Pace = { rise: 220, stand: 100, shrink: 200, fade: 250 };
const lateBoxPace: Pace = { ...boxPace, rise: 200 };
const BOX_PEAK = 1.25;
/** Pixels above the head at which a number ends: this, plus up to as much again at random. */
const HEIGHT = 80;
const BOX_WIDTH = 100;
const BOX_LEFT = 140;
/** Room of a box at its largest, and height of the digits. */
const BOX_PLACE = { width: 260, height: 110 };
const LINE = 34;

/** How long a number is in the air, and how numbers that come together follow each other. */
const IN_FLIGHT = 430;
const BOX_IN_FLIGHT = 770;
const GAP = 80;
const LONGEST_WAIT = 120;

/** Not from the seeded numbers: a battle goes the same way whether it is seen or not. */
const scatter = () => Math.random();

const origin: Readonly<PointLike> = { x: 0, y: 0 };

const headOf = (target: ThingViewBase, beside: Readonly<PointLike> = origin): PointLike => ({
  x: target.mapX + beside.x,
  y: target.mapY + beside.y - (target.getHitInfo()?.rect.height ?? 0),
});

/** The numbers that rise on one map. Whoever is hurt may be drawn beside the place where he is. */
export class SceneEffect {
  /** Time until which the numbers so far are shown, by which simultaneous ones are delayed. */
  private targetTime = 0;
  private readonly _places = new LandingPlaces();

  /** One number for one damage; only battles show them. */
  HurtEffect(record: SCEntityDamage, layer: Container, target: ThingViewBase, beside?: PointLike): void {
    if (LocationProperty.NotHideHurtNum() || GG.getFightModel()?.getFightState() !== FightResultType.Fighting) return;
    const { type, skill } = record;
    const head = headOf(target, beside);
    if (ElementHurtItem.IsElenmentHurt(type)) {
      this._showText(ElementHurtItem.GetElementText(type, record.dramage), layer, head);
    } else if (BuffHurtItem.IsBuffHurt(type) && skill && !SkillsConfig.IsNorAttackSkill(skill)) {
      this._showBox(record, layer, head, target.data?.isSelf ? -BOX_WIDTH : BOX_WIDTH);
    } else this._showText(NormalHurtItem.GetHurtTypeText(record), layer, head);
  }

  /** The target takes hits without reacting for a while. */
  ProtectEffect(layer: Container, target: ThingViewBase, beside?: PointLike): void {
    this._showText({ font: 'ui_pz_lianjibaohu_fnt', text: '连击保护', peak: 1.2 }, layer, headOf(target, beside));
  }

  private _showText(look: HurtLook | undefined, layer: Container, head: PointLike): void {
    const label = look && NormalHurtItem.create(look.font, look.text);
    if (!label) return;
    layer.addChild(label);
    // It grows around its middle.
    label.anchorOffsetX = label.textWidth / 2;
    label.anchorOffsetY = label.textHeight / 2;
    const { x } = head;
    const y = head.y + label.anchorOffsetY;
    const wait = this._queue();
    if (!wait) this.targetTime = clock.now + IN_FLIGHT - 50;
    const start = clock.now + wait;
    const to = { x, y: Math.trunc(y - HEIGHT - HEIGHT * scatter()) };
    const rise = this._places.take(to, label.textWidth * look.peak, LINE * look.peak, start + IN_FLIGHT);
    const onEnd = () => NormalHurtItem.release(look.font, label);
    fly({
      shown: label,
      start,
      pace: plainPace,
      peak: look.peak,
      onEnd,
      fromX: x,
      fromY: y - rise,
      toX: x,
      toY: to.y - rise,
    });
  }

  /** The box flies off to that side. */
  private _showBox(record: SCEntityDamage, layer: Container, head: PointLike, side: number): void {
    const { style, text } = BuffHurtItem.GetHurtTypeText(record);
    const box = BuffHurtItem.Create(record.skill, style, text);
    if (!box) return;
    layer.addChild(box);
    const [x, y] = [head.x - BOX_LEFT, head.y];
    const wait = this._queue();
    const start = clock.now + wait;
    const to = { x: x + side - BOX_WIDTH * scatter(), y: y - HEIGHT - HEIGHT * scatter() };
    const { width, height } = BOX_PLACE;
    const middle = { x: to.x + width / 2, y: to.y + height / 2 };
    const rise = this._places.take(middle, width, height, start + BOX_IN_FLIGHT);
    fly({
      shown: box,
      start,
      pace: wait ? lateBoxPace : boxPace,
      peak: BOX_PEAK,
      fromX: x,
      fromY: y - rise,
      onEnd: () => box.release(),
      toX: Math.trunc(to.x),
      toY: Math.trunc(to.y - rise),
    });
  }

  /** Delay of the next number, so that simultaneous ones do not overlap. */
  private _queue(): number {
    const ahead = this.targetTime + GAP - clock.now - IN_FLIGHT;
    if (ahead < 0) return 0;
    const wait = ahead % LONGEST_WAIT;
    this.targetTime = clock.now + IN_FLIGHT + wait;
    return wait;
  }
}
