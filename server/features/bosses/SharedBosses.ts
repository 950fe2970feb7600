/*
 * Runs bosses whose life is shared by the players of one server, or by those of all servers under
 * a single group. A challenge joins the battle at a boss or opens one, the battle reports damage
 * and its end through callbacks, and settling writes the result back and hands out rewards. The
 * tick carries life over during battles, lets bots strike and brings beaten bosses back. What
 * lasts is the KeptBoss data of the world; the SharedBossState objects are built around it on
 * first use. BossPlay supplies messages, rewards and rules of the particular kind.
 */
import type { SharedBoss } from '../../../sample/dungeons/bosses';
import type { FightType } from '../../../src/battle/constants/FightType';
import type { ChallengeShop } from '../../../src/boss/tables';
import type { RewardEntry } from '../../../src/core/helpers/Util';
import type { Sproto } from '../../../src/net/schema';
import type { GuideIndexDef } from '../../../src/ui/navigation/constants/GuideIndexDef';
import { enterDungeon } from '../../battle/dungeon';
import { enterBattle, refuseFighters } from '../../battle/hall';
import type { GameServer } from '../../game/GameServer';
import { type Player, perServer, perWorld } from '../../game/Player';
import { pay } from '../../goods/trade';
import { levelOf } from '../character';
import { noteDeed } from '../deeds';
import { refuseLocked } from '../functions';
import { deliver } from '../mail/deliver';
import { powerOf } from '../strength';
import { Challenges } from './challenges';
import { letRivalsFight, seedPast } from './rivals';
import { endurance, type KeptBoss, newBoss, SharedBossState } from './SharedBossState';

/** Seconds for which a beaten boss stays away. */
const absence = 600;
const fightSeconds = 600;
const shownPlaces = 50;
/**
 * The group under which shared bosses are stored; otherwise the group is the player's server id.
 */
const everywhere = 0;

/** What public and cross-server bosses differ in. */
export interface BossPlay {
  /**
   * Part of the key under which the bosses' state is kept, so two kinds need different names.
   */
  name: string;
  bosses: readonly SharedBoss[];
  shop: ChallengeShop;
  theFunction: number;
  type: FightType;
  /** Whether all servers fight the same ones. */
  isShared: boolean;
  tellList(player: Player, bossInfos: Sproto['public_boss_info'][]): void;
  tellOne(player: Player, bossInfo: Sproto['public_boss_info']): void;
  tellCounts(player: Player, counts: ReturnType<Challenges['of']>): void;
  /**
   * A rank of 0 stands for a player who has dealt no damage.
   */
  tellRecord(player: Player, record: { attackinfos: Sproto['boss_damage'][]; injure: number; rank: number }): void;
  tellDeath(player: Player): void;
  /** For whoever has this place in the damage when the boss falls. */
  rewardsOf(boss: SharedBoss, place: number): RewardEntry[];
  /** Whether those get them, too, who have gone before. */
  paysAbsent: boolean;
  /** The goal of quests for which a fight counts. */
  deed?: GuideIndexDef;
}

/** Bosses whose life everybody takes together. Who fights the same one at the same time stands in the same battle. */
export class SharedBosses {
  readonly challenges: Challenges;
  private readonly _groups = perServer(() => new Map<number, SharedBossState[]>());
  /** By group and boss. */
  private readonly _kept: (server: GameServer) => Record<number, Record<number, KeptBoss>>;

  constructor(private readonly _play: BossPlay) {
    this._kept = perWorld(`${_play.name}States`, () => ({}));
    this.challenges = new Challenges(_play.name, _play.shop);
  }

  /**
   * Everything that can refuse on account of the player's state, lock or level comes before a
   * challenge is used. A revival takes its own way through payment and does not call use.
   */
  challenge(player: Player, id: number, revives = false): void {
    const state = this.find(player, id);
    refuseFighters(player);
    refuseLocked(player, this._play.theFunction);
    if (levelOf(player.actor) < state.boss.level) player.refuse('等级不足');
    if (revives) this._revive(player, state);
    else if (state.isDead) {
      // Returning here leaves the player's challenges untouched, since use comes in the branch
      // after this.
      this._play.tellDeath(player);
      return;
    } else this.challenges.use(player);
    this.tellCounts(player);
    this._fight(player, state);
  }

  buy(player: Player): void {
    refuseLocked(player, this._play.theFunction);
    this.challenges.recover(player);
    this.challenges.buy(player);
    this.tellCounts(player);
  }

  tellRecord(player: Player, state: SharedBossState): void {
    const { damages } = state;
    // Searched in the full list, so somebody in place 73 learns his rank although 50 rows are
    // sent. Without damage the index is -1, which gives rank 0 and an injure of 0.
    const at = damages.findIndex(({ id }) => id === player.actor.id);
    const attackinfos = damages.slice(0, shownPlaces).map(({ name, injure }) => ({ name, injure }));
    this._play.tellRecord(player, { attackinfos, injure: damages[at]?.injure ?? 0, rank: at + 1 });
  }

  tellCounts(player: Player): void {
    this._play.tellCounts(player, this.challenges.of(player));
  }

  tellAll(player: Player): void {
    this.challenges.recover(player);
    this._play.tellList(
      player,
      this._statesOf(player).map(({ info }) => info),
    );
    this.tellCounts(player);
  }

  tick(server: GameServer): void {
    for (const player of server.playing) if (this.challenges.recover(player)) this.tellCounts(player);
    for (const [group, states] of this._groups(server)) {
      // Groups with nobody playing stand still. A boss whose time has passed meanwhile comes back
      // on the first tick that finds a player, as the time is compared with "not later than now".
      if (this._playersOf(server, group).length) for (const state of states) this._live(server, group, state);
    }
  }

  find(player: Player, id: number): SharedBossState {
    return this._statesOf(player).find(({ boss }) => boss.id === id) ?? player.refuse('没有这个首领');
  }

  /**
   * Refusals come before the payment, and the payment before the revival is counted. The boss must
   * be back before _fight runs, because a new battle starts from the life kept for him.
   */
  private _revive(player: Player, state: SharedBossState): void {
    if (!state.isDead) player.refuse('首领已经复活');
    this.challenges.refuseRevival(player);
    pay(player, [state.boss.price]);
    this.challenges.countRevival(player);
    // He has paid for this fight, too.
    this.challenges.stake(player);
    this._comeBack(player.server, this._groupOf(player), state);
  }

  private _fight(player: Player, state: SharedBossState): void {
    const { boss, battle, kept } = state;
    const { server } = player;
    const group = this._groupOf(player);
    // Has to happen before the first blow: note looks up the fighter's name among those admitted.
    state.admit(player.actor.id, this._nameOf(player.actor.name, player.serverId));
    // Later fighters join the battle that the first one opened, so its callbacks serve them too
    // and work with the member they are given, not with the player who began.
    if (battle) enterBattle(player, battle);
    else
      state.begin(
        enterDungeon(player, {
          type: this._play.type,
          instance: boss.instance,
          scene: boss.ground,
          seconds: fightSeconds,
          foes: [{ monsters: [boss.monster], power: boss.power, level: boss.level, endurance }],
          life: kept.life,
          dealt: (id, damage) => state.note(id, damage),
          cancel: (member) => {
            this.tellCounts(member);
            this._settle(member, false, state);
          },
          // Everyone who has hurt him counts as a winner.
          end: (member, isWin) => ({ result: 1, rewards: this._end(member, isWin, state) }),
        }),
      );
    // The number of fighters has changed, which is part of what the group sees.
    this._tellOne(server, group, state);
  }

  /** Called once for each player. */
  private _end(member: Player, isWin: boolean, state: SharedBossState): RewardEntry[] {
    if (this._play.deed) noteDeed(member, this._play.deed);
    // Comes before the killer is read, as the first member's call is the one that settles the
    // battle and records him. Calls for the other members find it settled and go straight to their
    // rewards.
    this._settle(member, isWin, state);
    const { boss, damages, kept } = state;
    this.tellRecord(member, state);
    if (!isWin) return boss.consolation;
    // Places count from 1, so index 2 is place 3; whoever is missing from the damages gets place
    // 0.
    const place = damages.findIndex(({ id }) => id === member.actor.id) + 1;
    return [...this._play.rewardsOf(boss, place), ...(kept.killer === member.actor.id ? boss.lastBlow : [])];
  }

  /** What the battle has cost the boss stays, once nobody fights any more. */
  private _settle(member: Player, isWin: boolean, state: SharedBossState): void {
    const { battle } = state;
    // Goes on when the last member has left or the battle is over. If one of three leaves, the two
    // others fight on and nothing is settled; a battle already settled is gone from the state.
    if (!battle || (battle.members.size && !battle.isOver)) return;
    const server = member.server.present;
    const members = [...battle.members];
    // Whoever has dealt the most in this battle, among those still in it, is taken as the killer.
    // The ranking may differ, because it adds up everything since the boss last came.
    const [killer] = members.sort((one, other) => battle.damageOf(other.actor.id) - battle.damageOf(one.actor.id));
    // Takes over the remaining life and lets go of the battle. After a defeat that is all, and the
    // next battle starts from this life; after a win, die sets it to 0.
    state.settle();
    if (isWin && killer) {
      const { actor, serverId } = killer;
      const kill = { killtime: server.time, name: this._nameOf(actor.name, serverId), power: powerOf(actor) };
      // At server second 1000 this makes him return at 1600.
      state.die(server.time + absence, actor.id, kill);
      if (this._play.paysAbsent) this._payAbsent(server, state, members);
    }
    this._tellOne(server, this._groupOf(member), state);
  }

  private _payAbsent(server: GameServer, { boss, damages }: SharedBossState, present: readonly Player[]): void {
    // The damages outlast his death and are cleared when he comes back. Places are taken from the
    // full list, so skipping someone does not move the others up.
    for (const [index, { id }] of damages.entries()) {
      const actor = server.world.findActor(id);
      // Ids without an actor get nothing by mail, and those present are paid by _end.
      if (!actor || present.some((player) => player.actor === actor)) continue;
      const rewards = this._play.rewardsOf(boss, index + 1);
      const text = `您参与讨伐的首领已被击败，您的伤害排名为第${index + 1}名，奖励请查收。`;
      deliver(server, actor, { title: '讨伐首领奖励', text, rewards });
    }
  }

  private _comeBack(server: GameServer, group: number, state: SharedBossState): void {
    state.comeBack();
    this._tellOne(server, group, state, true);
  }

  /** Called with every tick. */
  private _live(server: GameServer, group: number, state: SharedBossState): void {
    if (state.isDead) {
      if (state.kept.rebornAt <= server.time) this._comeBack(server, group, state);
      return;
    }
    // Both steps are run before the test below, so bots get their turn even when the battle has
    // already cost him life.
    const hasLost = state.follow();
    for (const member of state.battle?.members ?? []) this.tellRecord(member, state);
    const haveFought = letRivalsFight(state, server.time, (name) => this._nameOf(name, 2));
    // Life is shown in whole percent, rounded up: a battle that brings it from 80 to 79.4 still
    // shows 80 and is no reason to tell the group.
    if (hasLost || haveFought) this._tellOne(server, group, state);
  }

  private _tellOne(server: GameServer, group: number, { info }: SharedBossState, reborn = false): void {
    for (const player of this._playersOf(server, group))
      this._play.tellOne(player, reborn ? { ...info, reborn } : info);
  }

  /** Where players of several servers meet, each name says where he comes from. */
  private _nameOf(name: string, serverId: number): string {
    return this._play.isShared ? `[s${serverId}]${name}` : name;
  }

  private _groupOf({ serverId }: Player): number {
    return this._play.isShared ? everywhere : serverId;
  }

  /**
   * The playing list may hold players of different server ids, so those of other groups are left
   * out; for shared bosses everybody belongs.
   */
  private _playersOf(server: GameServer, group: number): Player[] {
    return server.playing.filter((player) => this._groupOf(player) === group);
  }

  private _statesOf(player: Player): SharedBossState[] {
    const { server } = player;
    const groups = this._groups(server);
    const group = this._groupOf(player);
    const known = groups.get(group);
    if (known) return known;
    const all = this._kept(server);
    // Must be read before the next line creates the entry. A group that was kept from before has a
    // real past and is not given an invented one.
    const isNew = !all[group];
    const kept = (all[group] ??= {});
    // Each state works on the kept object itself, so its changes reach the world's data without
    // copying. A boss added to the list later starts as a new one.
    const states = this._play.bosses.map((boss) => new SharedBossState(boss, (kept[boss.id] ??= newBoss())));
    groups.set(group, states);
    if (isNew) for (const state of states) seedPast(state, server.time, (name) => this._nameOf(name, 2));
    return states;
  }
}
