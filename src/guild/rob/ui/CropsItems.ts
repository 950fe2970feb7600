/*
 * Draws one row of the team list, with the team's name, grain and power. The player's own team
 * shows a badge, while other teams show two blades that a repeating timer swings together. The
 * timer and the tweens run outside the row, so it has to stop them itself when its events are
 * removed.
 */
import { CommonUtils } from '../../../core/helpers/CommonUtils';
import { MathUtils } from '../../../core/helpers/MathUtils';
import { GG } from '../../../core/registry/GG';
import { TimerManager } from '../../../core/timer/TimerManager';
import { Ease } from '../../../engine/time/ease';
import { Tween } from '../../../engine/time/tween';
import { group } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import type { Sproto } from '../../../net/schema';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import { UIHelper } from '../../../ui/widgets/UIHelper';

const line = { wordWrap: false } as const;
/** Each turn of the blades takes half of it. */
const clashEvery = 1000;
/**
 * In degrees. The blades rest at -60 and 60 and meet at 0.
 */
const openAngle = 60;
/** Teams that hide their power are said to have some other one below this. */
const unknownPower = 100_000_000;
/** It turns about its hilt. */
const blade = { source: 'ui_dl_dao', width: 28, height: 84, anchorOffsetX: 14, anchorOffsetY: 76, y: 100 } as const;

const CropsItemSkin = skin(
  'CropsItemSkin',
  { width: 672, height: 144 },
  image('imgBg', { source: pictures.row, ...whole }),
  image({ source: 'ui_dl_liangcang', x: 20, width: 100, height: 100, verticalCenter: 0 }),
  label('lbName', { look: 'heading', x: 140, y: 22, ...line }),
  label('lbGrain', { x: 140, y: 64, ...line }),
  label('lbPower', { x: 140, y: 98, ...line }),
  group(
    'fight',
    { right: 20, width: 150, height: 120, verticalCenter: 0 },
    image('bladeL', { ...blade, x: 64, rotation: -openAngle }),
    image('bladeR', { ...blade, x: 86, rotation: openAngle }),
    group('effect', { x: 45, y: 10, width: 60, height: 60 }),
  ),
  image('own', { source: 'ui_dl_wofang', right: 40, width: 110, height: 56, verticalCenter: 0 }),
);

/** A team and its grain. Blades clash where it can be robbed. */
export class CropsItems extends skinned(ItemRenderer<Sproto['teamrob_team']>, CropsItemSkin) {
  /**
   * Drawn once for each row object, so the shown figure doesn't jump whenever the data changes. It
   * belongs to the row, not to the team.
   */
  private readonly _rumour = MathUtils.limitInteger(0, unknownPower);

  protected override addEvents(): void {
    TimerManager.ins().doTimer(clashEvery, 0, this._clash, this);
  }

  protected override delEvents(): void {
    // Needs the same method and object that were given to doTimer. Without this the timer would go
    // on calling a row that is no longer in use.
    TimerManager.ins().remove(this._clash, this);
    for (const one of [this.bladeL, this.bladeR]) Tween.removeTweens(one);
  }

  protected override dataChanged(): void {
    const { teamid, name = '', score = 0, power } = this.data;
    // While the own team isn't known yet, a team with an id counts as a foreign one.
    const isOwn = teamid === GG.GangModel.cropsTeamRob?.teamid;
    this.own.visible = isOwn;
    this.fight.visible = !isOwn;
    this.lbName.text = name;
    this.lbGrain.text = `粮草：${score}`;
    // A power of 0 is treated like a missing one, and both show the made-up figure.
    this.lbPower.text = `战力：${CommonUtils.overLength(power || this._rumour)}`;
  }

  private _clash(): void {
    // The timer also runs for the player's own team, whose blades are hidden, so there is nothing
    // to move.
    if (!this.fight.visible) return;
    // Half a second to the middle and half a second back make up the 1000 ms between two calls, so
    // each swing ends as the next begins.
    const turn = (target: object, rotation: number) =>
      Tween.get(target)
        .to({ rotation: 0 }, clashEvery / 2, Ease.circOut)
        .to({ rotation }, clashEvery / 2, Ease.circOut);
    turn(this.bladeL, -openAngle);
    turn(this.bladeR, openAngle);
    UIHelper.PlayEff(this.effect, 'ui_ch_icon_jtdl');
  }
}
