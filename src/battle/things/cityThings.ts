import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import type { FightInfo } from '../actions/FightInfo';
import { ActionKey } from '../constants/actions';
import { SceneViewType } from '../constants/kinds';
import { SCActivityMapPlayerStatus, ThingType } from '../constants/things';
import type { FightAvatarViewBase } from './FightAvatarViewBase';
import { PersonView } from './PersonView';

/** A thing of an activity map that the server gives a status. */
export interface IActivityEntity {
  updateStatus(): void;
}

export class NpcView extends PersonView {
  override get type(): ThingType {
    return ThingType.Npc;
  }

  getNickName(): string {
    return this.data?.source?.npcname ?? '';
  }
}

/** A player in the main city. */
export class PlayerCityView extends NpcView {
  override get type(): ThingType {
    return ThingType.PlayerCity;
  }

  override getNickName(): string {
    return this.data?.source?.shows?.name ?? '';
  }

  override isCircle(): boolean {
    return this.data?.isSelf ?? false;
  }

  override moveRoadsOver(): void {
    super.moveRoadsOver();
    if (this.ctl.getType === SceneViewType.City) GG.MessageCenter.dispatch(MessageDef.CITY_GENERAL_MOVE_ROADS_OVER);
  }
}

/** The statue of a top player. It stands still. */
export class PlayerCityMaxView extends PlayerCityView {
  override get type(): ThingType {
    return ThingType.PlayerCityMax;
  }

  override initData(actionSet: FightInfo): void {
    super.initData(actionSet);
    this.ctl.clock.remove(this.player);
    this.rideView?.pause();
  }

  override isCircle(): boolean {
    return false;
  }
}

function followStatus(thing: FightAvatarViewBase): void {
  thing.avatarVersion++;
  thing.dropPath();
  if (thing.data?.source?.status === SCActivityMapPlayerStatus.Dea) thing.fightResult(false);
  else thing.steady();
}

/** A player on an activity map. */
export class PlayerActivityView extends PlayerCityView implements IActivityEntity {
  override get type(): ThingType {
    return ThingType.PlayerActivity;
  }

  updateStatus(): void {
    followStatus(this);
  }

  override moveRoadsOver(): void {
    super.moveRoadsOver();
    GG.MessageCenter.dispatch(MessageDef.GANG_GENERAL_MOVE_ROADS_OVER);
  }
}

/** A monster or boss of an activity map. Arrived, it strikes without end at what it went for. */
export class ActivitySpecialView extends PersonView implements IActivityEntity {
  override get type(): ThingType {
    return ThingType.ActivityEntity;
  }

  getNickName(): string {
    return this.data?.source?.name ?? '';
  }

  updateStatus(): void {
    followStatus(this);
  }

  override updateSteadyMovieclip(): void {
    this.attackLoop(ActionKey.AttackNormal);
    this.setToRight(this.x < (this.data?.param?.x ?? 0));
  }
}
