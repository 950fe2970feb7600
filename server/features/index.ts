import type { Feature } from '../game/feature';
import { achievements } from './achievements';
import { activities } from './activities';
import { activityMaps } from './activityMaps';
import { actor } from './actor';
import { appearance } from './appearance';
import { arena } from './arena';
import { auction } from './auction';
import { items } from './bag';
import { battlePass } from './battlePass';
import { bosses } from './bosses';
import { cards } from './cards';
import { castleBattle } from './castles';
import { chat } from './chat';
import { city } from './city';
import { classChange } from './classChange';
import { clock } from './clock';
import { conquest } from './conquest';
import { crafts } from './crafts';
import { crossTeams } from './crossTeams';
import { dailyPlay } from './daily';
import { deity } from './deity';
import { generalWeapons } from './divineWeapons';
import { dailyDungeons } from './dungeons/daily';
import { events } from './dungeons/events';
import { ladders } from './dungeons/ladders';
import { passes } from './dungeons/passes';
import { generalsErrands } from './errands';
import { escorts } from './escort';
import { firstBattle, firstBattleNotice } from './firstBattle';
import { forge } from './forge';
import { friends } from './friends';
import { groupBuys } from './funds/groupBuys';
import { growthFunds } from './funds/growthFund';
import { monthFund } from './funds/monthFund';
import { generals } from './generals';
import { giftOffering } from './giftOffers';
import { giftPacks } from './giftPacks';
import { goldTrees } from './goldTree';
import { bagua } from './growths/bagua';
import { books } from './growths/books';
import { godSoldier, guard } from './growths/companions';
import { halo } from './growths/halo';
import { pills } from './growths/pills';
import { formation, ride } from './growths/steeds';
import { guilds } from './guild';
import { guildTeams } from './guildTeams';
import { guildWar } from './guildWar';
import { handbook } from './handbook';
import { headFrames } from './headFrames';
import { hostRewards } from './host';
import { idleIncome } from './income';
import { invasion } from './invasion';
import { login } from './login';
import { loginGold } from './loginGold';
import { luckCircle } from './lottery/circle';
import { heldPrizes } from './lottery/held';
import { turntables } from './lottery/turntables';
import { mail } from './mail';
import { newcomers } from './newcomers';
import { notices } from './notices';
import { onlineRewards } from './onlineRewards';
import { openServer } from './openServer';
import { ordering } from './orders';
import { people } from './people';
import { placesGear } from './placeGear';
import { posters } from './posters';
import { practice } from './practice';
import { privileges } from './privileges';
import { quests } from './quests';
import { quiz } from './quiz';
import { raid } from './raid';
import { rechargeRewards } from './rechargeRewards';
import { recharging } from './recharges';
import { records } from './records';
import { recruiting } from './recruiting';
import { refundGifts } from './refundGifts';
import { role } from './role';
import { schedule } from './schedule';
import { seasonLadder } from './seasonLadder';
import { sevenDays } from './sevenDays';
import { shieldGifts } from './shieldGifts';
import { shops } from './shops';
import { souls } from './souls';
import { sparring } from './sparring';
import { stage } from './stage';
import { stageGifts } from './stageGifts';
import { stars } from './stars';
import { quickSweeps } from './sweeps';
import { swords } from './swords';
import { taskEvents } from './taskEvents';
import { team } from './team';
import { tenDraws } from './tenDraws';
import { tournament } from './tournament';
import { vip } from './vip';
import { welfare } from './welfare';
import { worldArena } from './worldArena';
import { worldBoss } from './worldBoss';

/** In the order in which a role's state is sent when it enters: the clock first, then what the player has, the
 * stage that opens the scene, and where else he was. */
export const features: readonly Feature[] = [
  login,
  firstBattleNotice,
  clock,
  actor,
  items,
  role,
  appearance,
  headFrames,
  ride,
  godSoldier,
  halo,
  guard,
  formation,
  pills,
  bagua,
  books,
  cards,
  crafts,
  forge,
  deity,
  ...generals,
  placesGear,
  generalWeapons,
  stars,
  souls,
  swords,
  handbook,
  classChange,
  recruiting,
  tenDraws,
  ...shops,
  turntables,
  luckCircle,
  heldPrizes,
  notices,
  records,
  posters,
  people,
  chat,
  recharging,
  giftOffering,
  ...giftPacks,
  ordering,
  shieldGifts,
  ...rechargeRewards,
  // A guild adds events of its own to it.
  schedule,
  ...guilds,
  mail,
  auction,
  // Friends see when somebody left, which his guild has noted.
  friends,
  privileges,
  vip,
  idleIncome,
  quickSweeps,
  generalsErrands,
  raid,
  // Gives what earlier battles have left first, so it must come after them.
  firstBattle,
  team,
  arena,
  seasonLadder,
  escorts,
  ...dailyDungeons,
  ...bosses,
  ...dailyPlay,
  battlePass,
  ...taskEvents,
  sevenDays,
  ...ladders,
  ...events,
  ...passes,
  conquest,
  castleBattle,
  city,
  crossTeams,
  guildTeams,
  guildWar,
  quiz,
  worldArena,
  worldBoss,
  invasion,
  sparring,
  tournament,
  activities,
  ...openServer,
  ...welfare,
  groupBuys,
  growthFunds,
  monthFund,
  goldTrees,
  loginGold,
  stageGifts,
  refundGifts,
  onlineRewards,
  practice,
  newcomers,
  quests,
  achievements,
  stage,
  activityMaps,
  ...hostRewards,
];
