/*
 * Keeps pictures, life and armour of both sides in step with the fight model. Life is asked of
 * FightModelUtil by camp and player, except for a boss, whose own attributes count. showOwn and
 * showEnemy redraw a side, hurt moves just the life after a hit, and armour is drawn by showArmor
 * alone. The bars are reused from battle to battle, so reset has to run before a new one is shown.
 */
import { ResDataPath } from '../../../assets/ResDataPath';
import { FightType } from '../../../battle/constants/FightType';
import { AttributeType, ThingType } from '../../../battle/constants/things';
import type { ThingInfo } from '../../../battle/records/ThingInfo';
import type { Attribute } from '../../../core/attr/AttributeData';
import { StringUtils } from '../../../core/text/StringUtils';
import { Tween } from '../../../engine/time/tween';
import type { ProgressBar } from '../../../engine/ui/ProgressBar';
import type { Sproto } from '../../../net/schema';
import { TweenUtil } from '../../../ui/widgets/bars/TweenUtil';
import type { FightModel } from '../../model/FightModel';
import { FightModelUtil } from '../../model/FightModelUtil';
import type { FubenTopParts } from './FubenTopSkin';
import { enemyHead, jobPicture, levelText } from './headPicture';
import { showSpecialAttributes } from './specialAttributes';

/**
 * Handed to TweenUtil for armour; the life bars go without and take its default.
 */
const ARMOR_TIME = 300;

/** The heads of both sides with their life and armour, as the battle screen shows them. */
export class SideHeads {
  /** Attributes of the player whom one faces. */
  specAttrs: Attribute[] = [];
  private readonly _util: FightModelUtil;

  constructor(
    private readonly _parts: FubenTopParts,
    private readonly _fight: FightModel,
  ) {
    this._util = new FightModelUtil(_fight);
  }

  showOwn(): void {
    const { _fight: fight, _parts: parts } = this;
    const isInTurns = fight.getFightType() === FightType.SiShuiGuan;
    // In SiShuiGuan the head is that of the main general, in other battles that of the main
    // player.
    const thing = fight.findDataByID(isInTurns ? fight.getMainGeneral() : fight.getMainPlayer());
    if (!thing) return;
    this._showLife(parts.barActorHP, thing);
    const { source, param } = thing;
    parts.txtMainPetLv.text = levelText(source?.shows?.level);
    parts.imActorIcon.source = ResDataPath.GetPetHeadImgPath(param?.icon ?? '');
    parts.imActorJob.source = jobPicture(param?.atttype);
    parts.lbActorName.text = StringUtils.shorten(source?.shows?.name);
    this._showFirstArmor(thing);
  }

  /** Without an argument, shows the leader of the other side. */
  showEnemy(thing = this._fight.bossInfo): void {
    if (!thing) return;
    // A boss has a view of his own, while players and generals share the group on the right.
    if (thing.type === ThingType.Boss) this._parts.bossView.updateCurFightBoss(thing);
    else if (thing.type === ThingType.Player || thing.type === ThingType.General) this._showEnemyPlayer(thing);
    this._showFirstArmor(thing);
  }

  /** Updates a fighter whose head is always shown. */
  showSpecial(handler: number): void {
    const thing = this._fight.findDataByID(handler);
    const isPlayer = thing?.type === ThingType.Player;
    // A player of one's own camp redraws the own head; any other player, or a boss, is shown as
    // the enemy. A general or an unknown handler changes nothing.
    if (isPlayer && thing.realCamp === this._fight.getCamp()) this.showOwn();
    else if (isPlayer || thing?.type === ThingType.Boss) this.showEnemy(thing);
  }

  hurt({ target = 0, damage = 0 }: Sproto['sc_scene_entity_damage_request']): void {
    const { _fight: fight, _parts: parts } = this;
    const thing = fight.findDataByID(target);
    if (!thing) return;
    // Compared by identity, so a hit on some other enemy leaves the bar alone.
    if (thing === fight.bossInfo) {
      if (thing.type === ThingType.Boss) parts.bossView.setBossValue(damage, thing.getAttr(AttributeType.atHP));
      else {
        // A tween still running would overwrite the value set on the next line.
        Tween.removeTweens(parts.bossHpBar);
        parts.bossHpBar.value = this._util.getHpByCamp(thing.realCamp, thing.playerID);
      }
    } else if (fight.hasGeneral(target)) {
      // The bar runs to what the side has left, not to the life of the general who was hit.
      TweenUtil.tween(parts.barActorHP, this._util.getHpByCamp(thing.realCamp, thing.playerID));
    }
  }

  showArmor(handler: number): void {
    const thing = this._fight.findDataByID(handler);
    // Fighters who have left, and those without a bar on this screen, are passed over.
    const bar = thing && !thing.isLeave && this._armorBarOf(thing);
    if (!bar) return;
    const { superarmor = 0, maxarmor = 0 } = thing.source ?? {};
    bar.visible = maxarmor > 0;
    // Besides scaling the bar, this marks the armour as shown, which _showFirstArmor checks.
    bar.maximum = maxarmor;
    TweenUtil.tween(bar, superarmor, ARMOR_TIME);
  }

  /** Another battle: nobody's armour is known. */
  reset(): void {
    const { barActorDomineer, barEnemyDomineer, bossView } = this._parts;
    for (const bar of [barActorDomineer, barEnemyDomineer, bossView.barBossDomineer]) {
      bar.visible = false;
      // With 0 here, the first fighter who has armour differs from the bar and is shown.
      bar.maximum = 0;
    }
  }

  /** No event comes for armour that a fighter has from the start. */
  private _showFirstArmor(thing: ThingInfo): void {
    const maximum = thing.source?.maxarmor ?? 0;
    // A bar at 0 and a maxarmor of 500 differ, so the armour is shown. The next call finds 500 and
    // leaves the bar to the events.
    if (maximum > 0 && this._armorBarOf(thing)?.maximum !== maximum) this.showArmor(thing.handler);
  }

  private _armorBarOf({ handler, type }: ThingInfo): ProgressBar | undefined {
    const { _fight: fight, _parts: parts } = this;
    if (type === ThingType.Boss) return parts.bossView.barBossDomineer;
    // The player and his main general share one bar; on the other side just the enemy player has
    // one.
    if (handler === fight.getMainPlayer() || handler === fight.getMainGeneral()) return parts.barActorDomineer;
    return handler === fight.getEnemyPlayer() ? parts.barEnemyDomineer : undefined;
  }

  /** Name and picture stay those of the first enemy player; the life is that of the given one's side. */
  private _showEnemyPlayer(thing: ThingInfo): void {
    const { _fight: fight, _parts: parts } = this;
    const player = fight.findDataByID(fight.getEnemyPlayer());
    if (player && !parts.gpBossRight.visible) {
      parts.gpBossRight.visible = true;
      parts.txtMainBossLv.text = levelText(player.source?.shows?.level);
      parts.lbBossName.text = StringUtils.shorten(player.source?.shows?.name);
      parts.imBossIcon.source = enemyHead(player);
      const labels = [parts.labPlayerSpeAttr0, parts.labPlayerSpeAttr1];
      this.specAttrs = showSpecialAttributes(player, labels, parts.btnPlayerShowAttr.parent!);
    }
    this._showLife(parts.bossHpBar, thing);
  }

  private _showLife(bar: ProgressBar, { realCamp, playerID }: ThingInfo): void {
    // The maximum comes first, so that the new life is measured on its own scale and not on that
    // of the fighter before.
    bar.maximum = this._util.getAllHpByCamp(realCamp, playerID);
    TweenUtil.tween(bar, this._util.getHpByCamp(realCamp, playerID));
  }
}
