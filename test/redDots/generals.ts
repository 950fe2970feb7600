import { NewGeneralInfo } from '../../src/general/NewGeneralInfo';
import { GeneralMagicWeaponInfo } from '../../src/general_gear/divine_weapon/GeneralMagicWeaponInfo';
import { NewHandbookCardInfo } from '../../src/general_gear/handbook/NewHandbookCardInfo';
import { CardState } from '../../src/general_gear/handbook/NewHandbookConst';
import { NewHandbookTypeInfo } from '../../src/general_gear/handbook/NewHandbookTypeInfo';
import { MingjiangluInfo } from '../../src/general_gear/record/MingjiangluInfo';
import { GeneralGemItemData } from '../../src/general_growth/gem/GeneralGemItemData';
import { JxVO } from '../../src/general_growth/star/JxVO';
import type { Case } from './cases';

const price = (id: number) => [{ type: 1, id, count: 1 }];
const money = { id: 10 };
const otherMoney = { id: 11 };

/** Generals of these kinds, with the numbers from 1 on. */
function owned(...kinds: number[]): Map<number, NewGeneralInfo> {
  const generals = kinds.map((mPetId, index) =>
    Object.assign(new NewGeneralInfo(), { mPetDbid: index + 1, mPetId, mstar: 5 }),
  );
  return new Map(generals.map((general) => [general.mPetDbid, general]));
}
const oneGeneral = { mActGeneralList: owned(100), mBattleList: [0, 1, 0, 0, 0] };
const hadGenerals = (...kinds: number[]) => ({
  generalHandbookModel: { mGetRewardGeneralList: new Map(kinds.map((kind) => [kind, true])) },
});

const treasures = {
  baowuBaseConfig: {
    openId: 1,
    appraisalCost: { 2: price(10) },
    promotionCost: [[], price(10)],
    recastCost2: price(11),
  },
};
const treasure = { id: 172, otherdatas: { type02: { attrs: [{ type: 2, value: 5 }] } } };

const strengthening = { herostrengthenConfig: { 1: [{ strengthencost: price(10) }, { strengthencost: price(10) }] } };
const equipped = (strengthen: number) => ({
  heroEquipList: new Map([[7, [{}, { item: { id: 5, attrs: { strengthen } } }]]]),
});

const places = { petbaseConfig: { position1: 1, position2: 1 } };
const recommended = { PetRecommendationConfig: { 1: { id: 1, team: [100, 101], zhenying: 3 } } };

const attack = (value: number) => [{ type: 2, value }];
const gems = {
  AttrPowerConfig: { 2: { power: 100 } },
  baoshiBaseConfig: { openId: 1, NeedStars: [0, 5, 9] },
  baoshiListConfig: {
    361: { type: 1, quality: 1, atter1: attack(10) },
    362: { type: 2, quality: 1, atter1: attack(20) },
    363: { type: 3, quality: 1, atter1: attack(30) },
  },
  baoshiLevelUpConfig: { 1: [{}, { atter: attack(5) }] },
};
const wornGems = (...ids: number[]) => ({
  mGemItemData: new Map([[1, new Map(ids.map((id, index) => [index, new GeneralGemItemData(1, index + 1, id)]))]]),
});

const stars = {
  NewStarBaseConfig: { NeedStars: [3, 9, 9, 9, 9, 9] },
  NewStarAttrsConfig: { 141: [{ sort: 1, type: 5 }], 142: [{ sort: 2, type: 5 }] },
};
const wornStar = { allPosMap: new Map([[2, new Map([[1, JxVO.parse({ chiefstar: 141 })]])]]) };

const record = {
  petBiographyConfig: { 100: { quality: 4 } },
  PetMjConfig: { 4: { cost: 10 } },
  PetMjLvproConfig: { 4: [{ cost: 20 }, {}] },
};
const recorded = (state: object) => ({ _infos: new Map([[100, Object.assign(new MingjiangluInfo(100), state)]]) });

const handbook = {
  tujianSortConfig: { 1: { id: 1, sortid: 1 } },
  tujianListConfig: { 1: { id: 1, type: 1, quality: 1 }, 2: { id: 2, type: 1, quality: 1 } },
  tujianLvproConfig: { 0: { cost: price(10) }, 1: { cost: price(10) }, 2: {} },
  tujianBaseConfig: { maxLv: [1] },
  tujianMasterConfig: { 1: [{ totalStar: 2 }] },
};
const cards = (...stars: number[]) => ({
  newHandbookTypeArray: [new NewHandbookTypeInfo(1)],
  newHandbookCardMap: new Map(
    stars.map((starLv, at) => [
      at,
      Object.assign(new NewHandbookCardInfo(at + 1), { starLv, status: CardState.UNLOCK }),
    ]),
  ),
});

const weapon = Object.assign(new GeneralMagicWeaponInfo(100), { mSX: { level: 1, exp: 2 } });
const weapons = {
  petBiographyConfig: { 100: { quality: 4 } },
  generalWeaponBaseConfig: { openId: 1 },
  weaponStarConfig: { 4: { 1: [{}, {}, { cost: price(10) }] } },
};

export const generals: Case[] = [
  ['a treasure is not identified', 'HeroBwIdentify', treasures, {}, { id: 172 }, money],
  ['four of a quality are too few for the next', '', treasures, {}, treasure, treasure, treasure, treasure, money],
  ['five are enough', 'HeroBwUpQua', treasures, {}, treasure, treasure, treasure, treasure, treasure, money],
  [
    'the only treasure is worn, and can be recast in the second way',
    'HeroBwRecoin',
    treasures,
    { HeroTreasureModel: { heroTreaList: new Map([[7, [undefined, { itemid: 172 }]]]) } },
    otherMoney,
  ],
  [
    'a general of the battle line wears no treasure',
    'HeroTreaChange',
    treasures,
    { GeneralModel: oneGeneral },
    treasure,
  ],
  [
    'an assistant wears none',
    '',
    treasures,
    { GeneralModel: { mActGeneralList: owned(100), mSZAssistBattleList: [1] } },
    treasure,
  ],
  ['a piece can be strengthened', 'GeneralEquipStre', strengthening, { HeroEquipModel: equipped(0) }, money],
  ['it is at its last level', '', strengthening, { HeroEquipModel: equipped(1) }, money],
  [
    'an open place is empty',
    'PositionBattle',
    places,
    { GeneralModel: { mActGeneralList: owned(100, 101), mBattleList: [1, 0, 0, 0, 0] } },
  ],
  [
    'the other general is of the same kind',
    '',
    places,
    { GeneralModel: { mActGeneralList: owned(100, 100), mBattleList: [1, 0, 0, 0, 0] } },
  ],
  ['the trait of a camp is not rewarded yet', '', recommended, { actorModel: { level: 36 } }],
  ['it is', 'GeneralRecommend', recommended, { actorModel: { level: 37 } }],
  ['the player had a whole line-up', 'GeneralRecommend', recommended, { GeneralModel: hadGenerals(100, 101) }],
  [
    'the generals of a common skill were there',
    'GeneralCombSkill',
    { PetCombinationConfig: { 1: { id: 1, Combination: [100, 101], skill: [7] } } },
    {
      GeneralModel: {
        ...hadGenerals(100, 101),
        mGeneralCombSkillModel: { mUpSkillId2CfgIdMap: new Map([[7, 1]]) },
      },
    },
  ],
  ['a slot for gems is free', 'TagGeneralGem', gems, { GeneralModel: oneGeneral }, { id: 361 }],
  [
    'all open slots keep what they have',
    '',
    gems,
    { GeneralModel: oneGeneral, genGemModel: wornGems(361, 362) },
    { id: 361 },
    { id: 363 },
  ],
  [
    'the bag holds a better gem of a worn type',
    'TagGeneralGem',
    gems,
    { GeneralModel: oneGeneral, genGemModel: wornGems(361, 362) },
    { id: 361, attrs: { strengthen: 1 } },
  ],
  [
    'the open slot has its star, which none of the bag beats',
    '',
    stars,
    { GeneralModel: oneGeneral, JiangXingModel: wornStar },
    { id: 141 },
    { id: 142 },
  ],
  ['it is free', 'Star', stars, { GeneralModel: oneGeneral }, { id: 142 }],
  ['the record of a general can be activated', 'mjl', record, { MingjiangluModel: recorded({ mjNum: 10 }) }],
  ['it cannot rise yet', '', record, { MingjiangluModel: recorded({ mjNum: 10, act: true }) }],
  ['a card can gain a star', 'NewHandbook', handbook, { NewHandbookModel: cards(0, 1) }, money],
  ['all cards have the most stars of their quality', '', handbook, { NewHandbookModel: cards(1) }, money],
  ['together they have enough for the next level', 'NewHandbook', handbook, { NewHandbookModel: cards(1, 1) }],
  [
    'the weapon of a general who was there can gain a star',
    'GeneralHandbook MagicWeaponUpStar',
    weapons,
    {
      GeneralModel: hadGenerals(100),
      MagicWeaponModel: { mGeneralMagicWeaponInfoMap: new Map([[100, weapon]]), shownId: 100 },
    },
    money,
  ],
];
