// Which models a file reaches through the registry, as `GG.MailModel`: that is as good as an import of them.
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

/**
 * What may be asked from below all the same: in which folders, and which members. Battles are nowhere here: they are told
 * what they need (`src/battle/contracts.ts`).
 */
const exceptions = [
  // Anyone opens windows by name, and tells the player something.
  ['core ui scene fight', 'ViewManager UserTips'],
  // The player: himself, his goods, his stage and his generals; and the battle that he is in.
  ['core ui scene fight', 'actorModel UserBag UserFb GeneralModel FightModel getFightModel'],
  // Functions open with what features count, ways lead into features, and shared parts show their state.
  ['core/deblocking ui/navigation shared', 'any'],
  // Agreed helpers, the sign-in, and statistics.
  ['core', 'ActivityKaiFuModel InviteFriendModel RechargeModel UserTask'],
  // Tips lead on to a purchase; goods show their marks, and prices what is free.
  ['ui', 'DailyModel ExchangeModel FuliModel HeroTreasureModel ShopManage genGemModel'],
  // Maps greet new players, and show a statue of the strongest.
  ['scene', 'GameLogic PlayerInfoModel RankingModel'],
  // Each kind of battle has its own result, and the battle screen has buttons of features.
  [
    'fight',
    'Arena ArenaWorldModel BoPvPModel BossModel ExpFbModel GGZJModel SCYWModel ZhuanZhiTowerModel bookTowerModel',
  ],
  ['fight', 'BaGuaPModel DispatchModel GuideUtil RechargeModel'],
].map((lists) => lists.map((list) => list.split(' ')));

const isExcepted = (file, member) =>
  exceptions.some(
    ([folders, members]) =>
      folders.some((folder) => file.startsWith(`src/${folder}/`)) &&
      (members.includes('any') || members.includes(member)),
  );

/** The folder of each member, as the folders' own lists (`src/<folder>/models.ts`) name it. */
function findOwners(source) {
  const owners = new Map(['FightModel', 'getFightModel'].map((member) => [member, 'src/fight/']));
  for (const folder of readdirSync(source)) {
    const list = join(source, folder, 'models.ts');
    if (!existsSync(list)) continue;
    const exported = readFileSync(list, 'utf8').matchAll(/^export \{ (?:\w+ as )?(\w+) \}/gm);
    for (const [, member] of exported) owners.set(member, `src/${folder}/`);
  }
  return owners;
}

/** Answers, for a file and its text, the members that it reaches and may not, with their folders. */
export function registryChecker(source, rankOf) {
  const owners = findOwners(source);
  return (file, text) => {
    const named = [...text.matchAll(/\bGG\.(\w+)/g)].map(([, member]) => member);
    const taken = [...text.matchAll(/\{([^{}]*)\} = GG;/g)].flatMap(
      ([, list]) => list.match(/\w+(?=\s*[,:]|\s*$)/g) ?? [],
    );
    return [...new Set([...named, ...taken])]
      .filter((member) => owners.has(member) && rankOf(owners.get(member)) > rankOf(file) && !isExcepted(file, member))
      .map((member) => `GG.${member} of ${owners.get(member)}`);
  };
}
