import type { Attribute } from '../../core/attr/AttributeData';
import { Checker } from '../../core/checks/Checker';
import { MessageDef } from '../../core/events/MessageDef';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import type { Sproto } from '../../net/schema';
import type { GrowthBaseRow } from '../tables';
import type { GrowthLevels } from './GrowthLevels';
import type { GrowthSkins } from './GrowthSkins';

interface Events {
  init: MessageDef;
  activated: MessageDef;
  worn: MessageDef;
  star: MessageDef;
}

/** What rides and formations have in common: the server tells of their skins in the same words. */
export abstract class SteedModel extends BaseSystem {
  /** What the player shows; 0 for nothing. */
  ridingId = 0;
  abstract readonly skins: GrowthSkins;
  abstract readonly levels: GrowthLevels;
  protected abstract readonly events: Events;

  abstract SendSkinActive(skin: number): void;
  abstract SendHorseRide(skin: number): void;
  abstract SendRideSkinUpStar(skin: number): void;

  get allRideSkinList(): readonly number[] {
    return this.skins.listed;
  }

  get mRideSkinActList(): readonly number[] {
    return this.skins.owned;
  }

  CheckRideSkinIsAct(skin: number): boolean {
    return this.skins.isOwned(skin);
  }

  GetRideSkinStarLv(skin: number): number {
    return this.skins.starOf(skin);
  }

  CheckSkinStarIsMax(skin: number): boolean {
    return this.skins.isAtTop(skin);
  }

  GetRideSkinAttr(skin: number, star?: number): Attribute[] {
    return this.skins.attributesOf(skin, star);
  }

  /** What a skin adds, as rich text. */
  GetRideSkinAddiText(skin: number, factor?: number): string {
    return this.skins.bonusText(skin, factor);
  }

  GetRideSkinPower(skin: number): number {
    return this.skins.powerOf(skin);
  }

  GetActRideSkinPower(): number {
    return this.skins.totalPower();
  }

  CheckIsCanActive(skin: number): boolean {
    return this.skins.canActivate(skin);
  }

  CheckSkinRedPoint(skin: number): boolean {
    return this.skins.isWaiting(skin);
  }

  /** The stage. */
  GetRideSumLevel(): number {
    return this.levels.stage;
  }

  // What the player can do for it now

  CheckAnyCanUpLv(): boolean {
    return Checker.Datas(this.levels.cost, false);
  }

  CheckIsHasEquip(): boolean {
    return this.levels.hasBetterPiece();
  }

  CheckAnySKillCanUp(): boolean {
    return this.levels.canRaiseAnySkill();
  }

  CheckIsHasAttrDan(): boolean {
    return this.levels.canUseElixir();
  }

  CheckAnyCanActive(): boolean {
    return this.skins.isAnyWaiting();
  }

  /** What the system gives to the generals. */
  GetAdditionAttr(): Attribute[] {
    return this.skins.additions();
  }

  protected takeAll(push: Sproto['sc_ride_init_data_request']): void {
    const { adornId = 0, skinList = [], skinData, level, levelupnum, skillList, equipList, drugNum } = push;
    this.levels.take({
      stage: level,
      progress: levelupnum,
      skills: skillList,
      pieces: equipList,
      elixirs: drugNum,
    });
    this.ridingId = adornId;
    this.skins.reset(skinData, skinList);
    GG.MessageCenter.dispatch(this.events.init);
  }

  /** The server puts on what was just activated. */
  protected takeActivated({ skinList = [], adornId }: Sproto['sc_ride_activeskin_request']): void {
    this.skins.owned = skinList;
    if (!adornId) return;
    GG.MessageCenter.dispatch(this.events.activated);
    this.takeWorn({ adornId });
  }

  protected takeWorn({ adornId }: Sproto['sc_ride_adornskin_request']): void {
    if (!adornId) return;
    this.ridingId = adornId;
    GG.MessageCenter.dispatch(this.events.worn);
    GG.MessageCenter.dispatch(MessageDef.FIGHT_PLAYER_AVATAR_CHANGE);
  }

  protected takeStar({ skin }: Sproto['sc_ride_skin_update_request']): void {
    if (!skin) return;
    this.skins.setStar(skin);
    GG.MessageCenter.dispatch(this.events.star);
  }
}

/** Their skills open in the order of the slots, however the table lists the stages. */
export const inOrder = (base: GrowthBaseRow | undefined): GrowthBaseRow => ({
  ...base,
  openskilllv: [...(base?.openskilllv ?? [])].sort((a, b) => a - b),
});
