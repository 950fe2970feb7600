import { ResDataPath } from '../../assets/ResDataPath';
import { rowsOf } from '../../config/tables';
import { GG } from '../../core/registry/GG';
import { FightGodWeapon, RoleShowType } from '../constants/things';

/** The light of a weapon at a level. The weapons of players are skins with one light each. */
function findLight(weapon: number, isPlayer: boolean, level: number | undefined): string | undefined {
  if (!weapon) return undefined;
  if (isPlayer) return GG.Config.WeaponGodSkinConfig[weapon]?.pid;
  const rows = GG.Config.weaponShowConfig[weapon];
  let light = rows?.[0]?.light;
  for (const row of rows ?? []) if (level !== undefined && row.needLevel <= level) light = row.light;
  return light;
}

/** The avatar of a player. Only a `ride` shows the fashion. */
export function findBody(sex: number, fashion: number, ride: number): number | undefined {
  if (fashion && ride) return rowsOf(GG.Config.FashionSkinConfig[fashion]).find((row) => row.sex === sex)?.pid;
  const row = GG.Config.playerBiographyConfig[sex];
  return ride ? row?.actionid : row?.stanceactionid;
}

/** What a thing wears. */
export class AvatarInfo {
  isPlayer = false;
  sex = 0;
  Ride = 0;
  /** Avatar of the ride; 0 without one. */
  rideSkin = 0;
  Fashion = 0;
  Title = 0;
  Halo = 0;
  Guard = 0;
  SkinRef = 0;
  Formation = 0;
  Weapon = 0;
  godLv: number | undefined;
  /** The soul whose shape it has taken; it hides ride, weapon and fashion. */
  soulAvatarId: string | undefined;

  static create(): AvatarInfo {
    return new AvatarInfo();
  }

  /** Comes before `init`: only players show the weapon that is in their list. */
  setDefault(isPlayer: boolean, sex: number): void {
    this.isPlayer = isPlayer;
    this.sex = sex;
    this.updateRide(this.Ride);
  }

  init(shows: readonly number[] | undefined, godKind?: number, godLevel?: number): void {
    if (shows) {
      const read = (type: RoleShowType) => shows[type] || 0;
      this.updateRide(read(RoleShowType.Ride));
      this.Fashion = read(RoleShowType.Fashion);
      this.Title = read(RoleShowType.Title);
      this.Halo = read(RoleShowType.Halo);
      this.Guard = read(RoleShowType.Guard);
      this.SkinRef = read(RoleShowType.SkinRef);
      this.Formation = read(RoleShowType.Formation);
      if (this.isPlayer) this.Weapon = read(RoleShowType.God);
    }
    if (!godKind) return;
    this.godLv = godLevel;
    this.Weapon = godKind;
  }

  updateRide(ride: number): void {
    this.Ride = ride;
    this.rideSkin = (ride && GG.Config.RideBasicsConfig[ride]?.mountsmod) || 0;
  }

  updateWeapon(weapon: number): void {
    this.Weapon = weapon;
  }

  setSoulAvatarId(id: string | undefined): void {
    this.soulAvatarId = id;
  }

  getRide(): number {
    return this.rideSkin;
  }

  /** The element of the weapon. The glow of today's weapons has none, so every hit is an ordinary one. */
  getWGT(): FightGodWeapon {
    return FightGodWeapon.None;
  }

  /** Whether hits show the effect of that element. */
  hasGodHitEft(): boolean {
    return this.getWGT() > FightGodWeapon.None && !this.soulAvatarId;
  }

  getSkinRef(): number {
    return this.SkinRef;
  }

  getFormation(): number {
    return this.Formation;
  }

  hasRide(): boolean {
    return !this.soulAvatarId && this.rideSkin > 0;
  }

  hasWeapon(): boolean {
    return !this.soulAvatarId && this.Weapon > 0;
  }

  hasFashion(): boolean {
    return !this.soulAvatarId && this.Fashion > 0;
  }

  hasSkinRef(): boolean {
    return this.SkinRef > 0;
  }

  /** The avatar to show; players have one of their own. */
  getAvatar(defaultId: string | undefined): string | undefined {
    if (!this.isPlayer) return defaultId;
    if (this.soulAvatarId) return this.soulAvatarId;
    const skin = findBody(this.sex, this.Fashion, this.Ride);
    return skin === undefined ? undefined : String(skin);
  }

  /** The clip of the weapon's light; nothing without one. */
  getWeaponEffect(res: string, index: number, level?: number): string | undefined {
    return AvatarInfo.getWeaponEffect(res, this.Weapon, index, this.isPlayer, level);
  }

  getSkinRefEft(res: string): string | undefined {
    return AvatarInfo.getSelfEffect(res, this.SkinRef);
  }

  static getWeaponEffect(
    res: string,
    weapon: number,
    index: number,
    isPlayer: boolean,
    level?: number,
  ): string | undefined {
    const light = findLight(weapon, isPlayer, level);
    return light ? ResDataPath.GetWeaponEffect(res, index ? `${light}_${index}` : light) : undefined;
  }

  static getSelfEffect(res: string, skinRef: number): string | undefined {
    const light = findLight(skinRef, false, undefined);
    return light ? ResDataPath.GetSelfEft(res, light) : undefined;
  }

  static getWeaponCSEffect(_res: string, spotSkin: string | number): string {
    return ResDataPath.GetWeaponCSEffect(spotSkin);
  }
}
