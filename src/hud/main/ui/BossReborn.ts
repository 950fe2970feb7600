/*
 * Shows a banner with a countdown when the server's news of a public boss suits the player. The
 * message runs _tell, which decides whether to show it and starts the timer; _count then lowers
 * the number until the banner hides itself, and a tap on the button leads to the boss through
 * _join. Being closed and being hidden differ: the view stays open and listens while it is
 * invisible.
 */
import { ResDataPath } from '../../../assets/ResDataPath';
import { MonsterDataManager } from '../../../battle/records/MonsterDataManager';
import { Deblocking } from '../../../core/deblocking/Deblocking';
import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { BaseView } from '../../../ui/framework/BaseView';
import { whole } from '../../../ui/framework/skinParts';
import { classNamed } from '../../../ui/framework/windowClasses';
import { ViewIndexDef } from '../../../ui/navigation/constants/ViewIndexDef';
import { actorHeadIcon } from '../../../ui/widgets/heads/ActorHeadIcon';

const seconds = 5;

const BossRebornSkin = skin(
  'BossRebornSkin',
  { width: 520, height: 104, visible: false },
  image('slbg', { source: 'ui_hddj_bg2', ...whole }),
  actorHeadIcon('headIcon', { width: 84, height: 84, isCircle: true, left: 14, verticalCenter: 0 }),
  label('BossName', { look: 'heading', left: 112, right: 190, verticalCenter: 0 }),
  button('Go', { minWidth: 164, right: 14, verticalCenter: 0 }),
);

/** Calls the player for some seconds to a public boss that has just come back. */
export class BossReborn extends skinned(BaseView, BossRebornSkin) {
  private _rest = 0;
  private _level = 0;

  override OnOpen(): void {
    this.observe(MessageDef.PUBLIC_BOSS_REBORN, this._tell);
    this.AddClick(this.Go, this._join);
  }

  override OnClose(): void {
    this.visible = false;
  }

  private _tell(id: number | undefined, isShown: boolean): void {
    const boss =
      id && isShown ? MonsterDataManager.ins().GetMonInfo(GG.Config.PublicBossConfig[id]?.bossid ?? 0) : null;
    // The boss must not be above the player's level, no fight map may be in the way, and the
    // feature must be unlocked. A message without an id, or one that says the boss is not shown,
    // hides the banner as well.
    this.visible = Boolean(
      boss &&
        boss.level <= GG.actorModel.level &&
        !GG.getFightModel()?.isInMap() &&
        Deblocking.Check(DeblockingType.TYPE_45),
    );
    if (!boss || !this.visible) return;
    this._level = boss.level;
    this.headIcon.source = ResDataPath.GetPetHeadImgPath(boss.head ?? '');
    this.BossName.text = `${boss.name}  ${boss.level}级`;
    this._rest = seconds;
    this._writeRest();
    // One tick more than there are seconds: five ticks bring the number from 5 to 0, and the sixth
    // finds 0 and hides the banner.
    this.AddTimer(1000, seconds + 1, this._count);
  }

  private _count(): void {
    if (this._rest === 0) this.visible = false;
    else this._rest--;
    this._writeRest();
  }

  private _writeRest(): void {
    this.Go.label = `立即参与(${this._rest})`;
  }

  private _join(): void {
    this.visible = false;
    // The panel's class carries the level, so it has to be set before the guide leads there.
    classNamed('PublicBossPanel').goLevel = this._level;
    GG.ViewManager.Guide(ViewIndexDef.TYPE_1030);
  }
}

export const bossReborn = part(BossReborn);
