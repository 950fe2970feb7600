/*
 * Pairs shared parts of windows with a title and the values that fill them, grouped under
 * headings. `show` only stores part and fill function; the window is made and filled when
 * `build()` is called. The gallery also reads this source as text and matches snippets to examples
 * by position, so each `show(` of the table must start a line with exactly four spaces, its title
 * in single quotes. It finds file names through imports that stand on one line. fillArmy has to
 * run before anything that asks for the player's generals is built.
 */
import { AttributeType } from '../../src/battle/constants/things';
import { GG } from '../../src/core/registry/GG';
import { GameServer } from '../../src/core/time/GameServer';
import { button } from '../../src/engine/ui/Button';
import { group, row } from '../../src/engine/ui/Group';
import { gridList, rowList } from '../../src/engine/ui/List';
import { progressBar } from '../../src/engine/ui/ProgressBar';
import { label } from '../../src/engine/ui/parts';
import { fbRankCom } from '../../src/fb/daily/ui/FBRankCom';
import { packContents } from '../../src/items/ui/PackContents';
import { chooseCount } from '../../src/items/ui/use/ChooseCount';
import { placeRows } from '../../src/shared/formation/PlaceRows';
import { generalCaption } from '../../src/shared/general/GeneralCaption';
import { generalShowPanel } from '../../src/shared/general/GeneralShowPanel';
import { generalSkillIconItem } from '../../src/shared/general/GeneralSkillIconItem';
import { stepBox } from '../../src/shared/growth/StepBox';
import { playerHeadItem } from '../../src/shared/player/PlayerHeadItem';
import { chatInputView } from '../../src/social/chat/ui/ChatInputView';
import { chatLabel } from '../../src/social/chat/ui/ChatLabel';
import { powerLabel } from '../../src/ui/widgets/attr/PowerLabel';
import { barMore } from '../../src/ui/widgets/bars/BarMore';
import { bossProgressBar } from '../../src/ui/widgets/bars/BossProgressBar';
import { circleProgressBar } from '../../src/ui/widgets/bars/CircleProgressBar';
import { multiProgressBar } from '../../src/ui/widgets/bars/MultiProgressBar';
import { actorHeadIcon } from '../../src/ui/widgets/heads/ActorHeadIcon';
import { comHeroHeadIcon, comHeroHeadIconNotName } from '../../src/ui/widgets/heads/ComHeroHeadIcon';
import { generalStarLevel } from '../../src/ui/widgets/heads/GeneralStarLevel';
import { itemBase } from '../../src/ui/widgets/item/ItemBase';
import { ItemBaseNotName, itemBaseNotName } from '../../src/ui/widgets/item/itemVariants';
import { pageButton } from '../../src/ui/widgets/lists/PageButton';
import { consumeItem } from '../../src/ui/widgets/price/ConsumeItem';
import { consumeLabel } from '../../src/ui/widgets/price/ConsumeLabel';
import { consumeTwoLabel } from '../../src/ui/widgets/price/ConsumeTwoLabel';
import { gainLabel } from '../../src/ui/widgets/price/GainLabel';
import { priceIcon } from '../../src/ui/widgets/price/PriceIcon';
import { CommonSkillPathType, commonSkill } from '../../src/ui/widgets/small/CommonSkill';
import { dottedButton, entryButton } from '../../src/ui/widgets/small/dottedButtons';
import { loopingEffect } from '../../src/ui/widgets/small/LoopingEffect';
import { priceButton } from '../../src/ui/widgets/small/PriceButton';
import { panel } from '../../src/ui/widgets/small/panel';
import { commonHorizontalStar, commonStarLevelItem } from '../../src/ui/widgets/small/pictureRows';
import { rankBadge } from '../../src/ui/widgets/small/RankBadge';
import { sideButton } from '../../src/ui/widgets/small/sideButton';
import { cmLabel, commonBotton, commonBotton2, commonGetWay } from '../../src/ui/widgets/small/titled';
import { yesNoButtons } from '../../src/ui/widgets/small/yesNoButtons';
import { autoDoCheckBox } from '../../src/ui/widgets/timing/AutoDoCheckBox';
import { durationLabel } from '../../src/ui/widgets/timing/DurationLabel';
import { UIHelper } from '../../src/ui/widgets/UIHelper';
import { type Example, show } from './example';

/**
 * This object and `stone` are handed to several examples as they are, without a copy, so a change
 * to one of them would show up wherever it is used.
 */
const cost = { type: 0, id: 2, count: 300 };
const stone = { type: 1, id: 200_001, count: 5 };
/**
 * One price and three items, with counts from 1 to 300. The line with arrows gets the list twice
 * over, which makes eight entries out of the same four objects.
 */
const rewards = [cost, stone, { type: 1, id: 200_011, count: 1 }, { type: 1, id: 200_013, count: 20 }];

/** The player's own generals have the numbers 1 to 5. */
export function fillArmy(): void {
  // Number and star both follow from the position: the first is number 1 with star 3, the last,
  // 1401, is number 5 with star 7. All have level 45.
  const list = [1101, 1102, 1201, 1301, 1401].map((petid, at) => ({ dbid: at + 1, petid, level: 45, star: 3 + at }));
  // Bracket notation lets TypeScript accept a member that is not public. The numbers in `outbound`
  // are the `dbid` values from the list above, so the two must be kept in step.
  GG.GeneralModel['_init']({ list, outbound: [1, 2, 3, 4, 5], petMaxCount: 100 });
}

/**
 * A function and not a constant, because the gallery loads this module before the game has
 * started. The lookup has to wait until an example is built, after fillArmy. The `!` relies on
 * number 1 being in the list.
 */
const myGeneral = () => GG.GeneralModel.GetActPetInfo(1)!;
/**
 * For callbacks that must be given but have nothing to do here.
 */
const tap = () => {};
/**
 * A fixed answer, so the check box that asks for it needs no state of the game.
 */
const count = () => 1;

/** By the headings of ready.md. What stands within `show(...)` is also the text under the picture. */
export const examples: Record<string, Example[]> = {
  'Items and costs': [
    show(
      'an item, a reward or a cost: an entry, something of the bag, or an id; a tap describes it',
      itemBase('item'),
      (win) => (win.item.data = stone),
    ),
    show('without its name', itemBaseNotName('item'), (win) => (win.item.data = stone)),
    show('a row of them', rowList('list', { itemRenderer: ItemBaseNotName, gap: 8 }), (win) => {
      // The list takes the plain array here, while WidgetsWin wraps its entries in an
      // ArrayCollection.
      win.list.dataProvider = rewards;
    }),
    show('a grid of them', gridList('list', { itemRenderer: ItemBaseNotName, columns: 2, gap: 8 }), (win) => {
      // Four rewards in two columns fill two rows.
      win.list.dataProvider = rewards;
    }),
    show('a line of them with arrows', packContents('contents'), (win) => win.contents.show([...rewards, ...rewards])),
    show('a price; `setMyCount(owned, true)` colours it', priceIcon('price'), (win) => win.price.setCost(cost)),
    show('a price on a button', priceButton('btnBuy'), (win) => win.btnBuy.SetPriceOrName(cost, '招募')),
    show('a cost with what the player has', consumeLabel('cost'), (win) => win.cost.SetCost(stone)),
    show('the same with an icon', consumeItem('cost'), (win) => win.cost.SetCost(stone)),
    show('two costs', consumeTwoLabel('costs'), (win) => win.costs.Set([cost, stone])),
    show('where it can be had', gainLabel('way'), (win) => win.way.SetId(stone.id)),
    show('how many of it, as `count` says', chooseCount('choice'), (win) => win.choice.setMost(20)),
  ],
  'Numbers, times, texts': [
    show('a countdown; `SetCallbackFunc` hears of its end', durationLabel('time'), (win) =>
      win.time.SetEndTime(GameServer.serverTime + 3725),
    ),
    show('what players wrote, with faces', group({ width: 300 }, chatLabel('text', { width: 300 })), (win) => {
      // The label sits inside a group, yet it is reached as `win.text`: named parts become fields
      // of the window at any depth. The `[a]` is there for the faces of the title.
      win.text.text = '哪位豪杰愿同往？[a]';
    }),
    show(
      'where they write it; `SetCallback` hears of it',
      group({ width: 660, height: 80 }, chatInputView('input', { left: 0, right: 0, bottom: 0 })),
    ),
    show('small text', cmLabel({ text: '小字' })),
  ],
  Lists: [
    show('pages', pageButton('pages'), (win) => {
      // Page first, then the number of pages, in the same order as in WidgetsWin; this makes it
      // page 1 of 5.
      win.pages.setPage(1);
      win.pages.setMax(5);
    }),
    show(
      'scroll arrows',
      row(
        { gap: 8 },
        button('btnLeft', { skinName: 'LeftButtonSkin' }),
        button('btnRight', { skinName: 'RightButtonSkin' }),
        button('btnUp', { skinName: 'UpButtonSkin' }),
        button('btnDown', { skinName: 'DownButtonSkin' }),
      ),
    ),
  ],
  'Controls and grounds': [
    show('a button with a red dot', dottedButton('btnGet', { label: '领取' }), (win) => {
      // The dot is a part of the button and not of the window, so it is reached through `btnGet`.
      // It is switched on by hand, as nothing here decides whether there is news.
      win.btnGet.redPoint.visible = true;
    }),
    show('a button with a picture', entryButton('btnShop', { label: '商店', icon: 'ui_zjm_sd' })),
    show(
      'a button that shows something else in the page, disabled while chosen',
      sideButton('btnRole', { label: '主公' }),
    ),
    show(
      'buttons of other colours',
      row(
        { gap: 8 },
        button('btnGo', { label: '出征' }),
        button('btnStay', { label: '驻守', skinName: 'GreenButtonSkin' }),
        button('btnBack', { label: '返回', skinName: 'BlueButtonSkin' }),
        button('btnLeave', { label: '解散', skinName: 'RedButtonSkin' }),
      ),
    ),
    show('no and yes', yesNoButtons),
    show(
      'buttons of growth pages',
      row({ gap: 8 }, commonBotton({ TitleName: '升级' }), commonBotton2({ TitleName: '前往' })),
    ),
    show('the way to get something', commonGetWay({ TitleName: '获取途径' })),
    show('what goes on by itself', autoDoCheckBox('auto'), (win) => {
      // `tap` and `count` are arrow functions, so the window passed last cannot change what `this`
      // means in them. Unlike WidgetsWin, no CheckAuto follows.
      win.auto.SetInfo(1, 5, tap, count, win);
    }),
    show('progress', progressBar('bar', { maximum: 20, width: 300 }), (win) => (win.bar.value = 12)),
    show('what it would become', multiProgressBar('bar'), (win) => win.bar.SetProgData(100, 40, 70)),
    show('progress beyond the end', barMore('bar'), (win) => {
      // The maximum goes first, so that 150 is set against 300 and not against whatever the bar
      // had before.
      win.bar.setMaxValue(300);
      win.bar.value = 150;
    }),
    show('a circle', circleProgressBar('bar'), (win) => win.bar.SetValue(65)),
    show(
      'a ground for what belongs together',
      panel({ width: 240, height: 100 }, label({ text: '军令', x: 20, y: 20 })),
    ),
    show('an effect for as long as it is seen', loopingEffect('light', { width: 160, height: 160 }), (win) => {
      // The skin gives only the size; which effect plays is decided by this name.
      win.light.show('eff_ui_wujiangtupo');
    }),
  ],
  'Attributes and skills': [
    show('attributes in lines', group('lines', { width: 300, height: 80 }), (win) => {
      // The group is empty in its skin. The helper is given the group and a list with one entry
      // per attribute, here a single one.
      UIHelper.SetGroupAttrs(win.lines, [{ type: AttributeType.atAttack, value: 1200 }]);
    }),
    show('power; `setUpLabel(now, next)` adds the next step', powerLabel('power'), (win) => (win.power.text = 123_456)),
    show('a skill', commonSkill('skill'), (win) => win.skill.setSkillIcon(CommonSkillPathType.SkillID, 1)),
    show('a skill with its level', generalSkillIconItem('skill'), (win) => {
      // Picture and level are set apart from each other: the 3 below is given by hand and does not
      // follow from the skill.
      win.skill.SetImgSkillBySkillId(1);
      win.skill.SetLabLvTxt(3);
    }),
  ],
  Generals: [
    show('the card of one whom the player owns', comHeroHeadIcon('head'), (win) => win.head.SetHeroInfo(1)),
    show('of any, with star and level', comHeroHeadIcon('head'), (win) => win.head.ShowKind(1301, 12, 30)),
    show('without a name', comHeroHeadIconNotName('head'), (win) => win.head.ShowKind(1202, 3, 1)),
    show('stars', generalStarLevel('star'), (win) => (win.star.StarLv = 7)),
    show('reached stars of all', commonHorizontalStar('stars'), (win) => win.stars.setStarGroup(3, 5)),
    show('the stars of a step', commonStarLevelItem('stars'), (win) => (win.stars.level = 12)),
    show('a figure', group({ width: 300, height: 360 }, generalShowPanel('figure', { x: 150, y: 320 })), (win) => {
      // The group gives the figure its room: x 150 is the middle of its width of 300, and y 320
      // lies 40 above its lower edge at 360.
      win.figure.ShowMyGeneral(myGeneral());
    }),
    show('who stands there', generalCaption('caption'), (win) => {
      // The same general as in the figure above: number 1 of fillArmy, which is kind 1101 with
      // level 45 and star 3.
      win.caption.show(myGeneral());
    }),
    show('the places of the formation, one of them chosen; `onChoose` hears of it', placeRows('places'), (win) =>
      win.places.show(1),
    ),
    show('what the next step costs, with its button, and a stamp after the last', stepBox('step'), (win) => {
      win.step.text = '升级';
      // Costs go in as a list even when there is only one, here five of item 200001.
      win.step.show([stone]);
    }),
  ],
  'Players and rankings': [
    show('the head of a player', playerHeadItem('head'), (win) => win.head.SetHeadInfo(1)),
    show('a head that is cut to a circle', actorHeadIcon('head', { isCircle: true, source: 'ui_zjm_ntxz' })),
    show('a place in a ranking: a medal or a number', rankBadge('badge'), (win) => (win.badge.rank = 2)),
    show('the first three, beside a dungeon', fbRankCom('ranks')),
  ],
  Battles: [
    show('the life of a boss', bossProgressBar('life'), (win) => {
      // As with the other bars, the maximum comes before the value; 700 of 1000 then stands for 70
      // percent.
      win.life.maximum = 1000;
      win.life.value = 700;
    }),
  ],
};
