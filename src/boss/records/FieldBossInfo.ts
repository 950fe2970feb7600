import { GG } from '../../core/registry/GG';
import type { Sproto } from '../../net/schema';
import { UIHelper } from '../../ui/widgets/UIHelper';
import { FieldBossState } from '../constants/bosses';
import { bossWeight, type IBossInfo } from './bossOrder';

/** A boss who comes each half hour and escapes if nobody beats him. */
export class FieldBossInfo implements IBossInfo {
  hp = 0;
  status = FieldBossState.DEAD;
  ownerId = 0;
  /** The last who beat him. */
  ownerName = '';
  ownerGuildName = '';
  ownerHeadId = UIHelper.DEFUALT_HEAD_ID;
  leftTime = 0;
  ownerInfo: Sproto['field_boss_killer'] | undefined;
  hurtList: Sproto['boss_damage'][] = [];
  myRank = 0;

  constructor(
    readonly id: number,
    /** The player's level from which on he can be fought. */
    readonly level: number,
  ) {}

  get isDie(): boolean {
    return this.status === FieldBossState.DEAD;
  }

  get Weight(): number {
    return bossWeight(this.id, this.level, this.isDie);
  }

  IsClose(): boolean {
    return this.status === FieldBossState.CLOSE;
  }

  GetConfig() {
    return Object.values(GG.Config.FieldBossConfig ?? {}).find((row) => row?.fbid === this.id);
  }

  /** Closed outside of his times, whatever the last message said. */
  GetState(): FieldBossState {
    if (!GG.BossModel.IsChallengeTime()) return FieldBossState.CLOSE;
    return this.isDie ? FieldBossState.DEAD : FieldBossState.OPEN;
  }

  parser({ id, hp = 0, status = 0 }: Sproto['field_boss_info']): void {
    if (id === this.id) Object.assign(this, { hp, status });
  }

  /** Heads are numbered by occupation and sex: 10 is the first occupation's man. */
  parser1({ name = '', job = 0, sex = 0 }: Sproto['field_boss_killer']): void {
    this.ownerName = name;
    this.ownerHeadId = Number(`${job}${sex}`);
  }
}
