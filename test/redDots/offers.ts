import { ActivityBaseData } from '../../src/activity/data/ActivityBaseData';
import { DeityEquipData } from '../../src/actor/DeityEquipData';
import { GameServer } from '../../src/core/time/GameServer';
import { NewDunShuInfo } from '../../src/role_growth/dunshu/NewDunShuInfo';
import { ItemBaseData } from '../../src/shared/items/ItemBaseData';
import type { Case } from './cases';

const price = [{ type: 1, id: 10, count: 1 }];
const money = { id: 10 };

const errands = { TaskDispatchConfig: { 7: { cost: 30 } } };
const powerTargets = { ActivityType20Config: { 4: [{ Id: 4, index: 1, value: 100 }] } };
const activity = (id: number, type: number, record: number[] | number) => ({
  m_activityData: new Map([[id, Object.assign(new ActivityBaseData(), { id, type, record, openState: 1 })]]),
});

const recharges = {
  FirstRechargeBaseConfig: { overday1: 5, overday2: 8 },
  FirstRechargeConfig: { 1: { id: 1, recharge: 60 } },
  EverRechargeConfig: { 1: { id: 1, day: 2 } },
};
const recharged = { RechargeModel: { hlczRecharge: 60 }, FuliModel: { FuliData: { rechargedaycnt: 2 } } };

const deity = {
  DeityComposeConfig: { 1: { cost: price } },
  DeityAwakeConfig: { 55: { attrpower: 56, cost: price } },
  DeitySpiritConfig: { 0: [{}, { cost: price }, {}] },
};
/** A piece in the first slot; the second is empty where there is one. */
function worn(configID: number, injectLevel: number, slots = 1) {
  const piece = Object.assign(new ItemBaseData(), { configID, itemConfig: { quality: 5 } });
  const data = Object.assign(new DeityEquipData(), { item: piece, injectLevel });
  return { mDeityEquipList: [data, new DeityEquipData()].slice(0, slots) };
}

const bookTables = {
  newdunshuListConfig: { 1: { quality: 2, actreward: price }, 2: { quality: 2, actreward: price } },
  newdunshuLvproConfig: { 1: [{ cost: price }, {}] },
  newdunshuZhulingConfig: { 1: [{ cost: price }] },
};
function library(refineLv: number, used: object[]) {
  const books = [1, 2].map((id) => Object.assign(new NewDunShuInfo(), { id, refineLv }));
  return { mNewDunShuList: new Map(books.map((book) => [book.id, book])), mEquiplist: used };
}

const friends = { InvitationDailyConfig: { 1: { index: 1 } } };
const levels = { ArtifactTypeConfig: { 1: { type: 1 }, 2: { type: 2 } } };
const vip = (active: boolean, ...status: number[]) => ({
  dataList: new Map([
    [1, { active: true, targets: [{ id: 1, status: 3 }] }],
    [2, { active, targets: status.map((one, id) => ({ id, status: one })) }],
  ]),
});
const packs = {
  ChongZhiStoreListConfig: Object.fromEntries([0, 1, 2].map((index) => [index, { index, limit: index, gold: price }])),
};
const gifts = { VipConfig: { 1: { id: 1 }, 2: { id: 2 } } };

export const offers: Case[] = [
  [
    'an errand ends now',
    'HeroDispatch',
    errands,
    { DispatchModel: { taskList: [{ taskId: 7, status: 1, finishTime: GameServer.serverTime }] } },
  ],
  [
    'the power is just reached',
    'KaiFuPower',
    powerTargets,
    { actorModel: { _power: 100 }, ActivityKaiFuModel: activity(4, 20, 0) },
  ],
  [
    'its reward was taken',
    '',
    powerTargets,
    { actorModel: { _power: 100 }, ActivityKaiFuModel: activity(4, 20, 0b10) },
  ],
  [
    'enough have bought together',
    'KaiFuTeamBuy',
    { ActivityType21Config: { 1: [{ Id: 1, index: 1 }] } },
    { ActivityKaiFuModel: activity(1, 21, [3]) },
  ],
  [
    'there are rewards for recharging',
    'Firstcharge LianXu TotalRecharge DailyRank',
    recharges,
    { ...recharged, openDay: 4 },
  ],
  [
    'only those for the whole sum are left',
    'Firstcharge TotalRecharge DailyRank',
    recharges,
    { ...recharged, openDay: 5 },
  ],
  ['the pages for them are gone', 'TotalRecharge', recharges, { ...recharged, openDay: 8 }],
  ['an empty slot can get its first deity piece', 'NewDeityEquip', deity, { DeityEquipModel: worn(57, 0, 2) }, money],
  ['a deity piece can awake', 'NewDeityEquip', deity, { DeityEquipModel: worn(55, 0) }, money],
  ['its spirit can rise', 'NewDeityEquip', deity, { DeityEquipModel: worn(57, 1) }, money],
  ['its spirit is at the top', '', deity, { DeityEquipModel: worn(57, 2) }, money],
  ['a book can be had', 'NewDunShuSre', bookTables, {}, money],
  ['one of two books is not used', 'NewDunShu', bookTables, { NewDunShuModel: library(1, [{}]) }],
  ['a book can be refined', 'NewDunShuRefine', bookTables, { NewDunShuModel: library(0, [{}, {}]) }, money],
  [
    'it is refined, and can be infused',
    'NewDunShuZhuLing',
    bookTables,
    { NewDunShuModel: library(1, [{}, {}]) },
    money,
  ],
  ['the first friend has earned a reward', 'InviteFriend', {}, { InviteFriendModel: { firstAwardState: 3 } }],
  ['others wait until it is taken', '', friends, { InviteFriendModel: { firstAwardState: 0, dailyCnt: 1 } }],
  ['now they do not', 'InviteFriend', friends, { InviteFriendModel: { firstAwardState: 2, dailyCnt: 1 } }],
  [
    'a friend has reached a level once more',
    'InviteFriend',
    {},
    { InviteFriendModel: { firstAwardState: 4, targetaward: new Map([[1, { count: 2, award: 1 }]]) } },
  ],
  [
    'the platform pays for a link on the desktop',
    'DesktopAdded',
    {},
    {
      PlatformAwardModel: {
        mAwardStateMap: new Map([
          [1, 2],
          [2, 1],
        ]),
      },
    },
  ],
  [
    'a challenge of the red cliff is left',
    'RedCliff',
    { HundredBattleConfig: { challengetime: 5 } },
    { RedCliffModel: { challengeTimes: 4 } },
  ],
  ['none is', '', { HundredBattleConfig: { challengetime: 5 } }, { RedCliffModel: { challengeTimes: 5 } }],
  ['a target of the next VIP level is reached', 'VIP', levels, { goldSystemModel: vip(false, 1, 2) }],
  ['all were taken, so the level can be activated', 'VIP', levels, { goldSystemModel: vip(false, 3, 3) }],
  ['it is active', '', levels, { goldSystemModel: vip(true, 3, 3) }],
  ['the reward of the VIP level waits', 'VIPPreview', {}, { vip: { lv: 1, otherreward: 1 } }],
  ['a gift of the level was not bought', 'VIPPreview', gifts, { vip: { lv: 2, vipBuyGiftState: 0b10 } }],
  ['the next one is for a higher level', '', gifts, { vip: { lv: 1, vipBuyGiftState: 0b10 } }],
  ["today's gift for a privilege waits", 'SpecGifg', {}, { VipModel: { isGetDailyReward: false } }],
  ['a pack of the own nobility level is left', 'CashRechargeShop', packs, { actorModel: { mNobilityLv: 1 } }, money],
  ['only those of higher levels are', '', packs, { actorModel: { mNobilityLv: 0 } }, money],
];
