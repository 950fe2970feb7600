/*
 * Lays the shared widgets out in one scrolling window and fills them with fixed values. A part
 * that is given a name in WidgetsSkin becomes a field of the window, and childrenCreated fills
 * those fields: first the bars, then the heads, then the rest. Parts without a name keep what the
 * skin gives them. prepareWidgets is a separate step that puts a few tables and models on GG. The
 * ids in the window fit them: 1 is the general that GetActPetInfo finds, and 1002 to 1004 are keys
 * of petBiographyConfig.
 */
import { GG } from '../../src/core/registry/GG';
import { TimerManager } from '../../src/core/timer/TimerManager';
import { ArrayCollection } from '../../src/engine/ui/ArrayCollection';
import { button } from '../../src/engine/ui/Button';
import { Component } from '../../src/engine/ui/Component';
import { column, group, row } from '../../src/engine/ui/Group';
import { ItemRenderer } from '../../src/engine/ui/ItemRenderer';
import { rowList } from '../../src/engine/ui/List';
import { image, label } from '../../src/engine/ui/parts';
import { scroller } from '../../src/engine/ui/Scroller';
import { skin, skinned } from '../../src/engine/ui/skin';
import { NewGeneralInfo } from '../../src/general/NewGeneralInfo';
import { fateItemView } from '../../src/hud/ui/FateItemView';
import { barMore } from '../../src/ui/widgets/bars/BarMore';
import { bossProgressAddBar } from '../../src/ui/widgets/bars/BossProgressAddBar';
import { bossProgressBar } from '../../src/ui/widgets/bars/BossProgressBar';
import { circleProgressBar } from '../../src/ui/widgets/bars/CircleProgressBar';
import { multiProgressBar } from '../../src/ui/widgets/bars/MultiProgressBar';
import { actorHeadIcon } from '../../src/ui/widgets/heads/ActorHeadIcon';
import { comHeroHeadIcon, comHeroHeadIconNotName } from '../../src/ui/widgets/heads/ComHeroHeadIcon';
import { cList, cScroller } from '../../src/ui/widgets/lists/bottomUp';
import { ListLRBtnCtrl } from '../../src/ui/widgets/lists/ListLRBtnCtrl';
import { pageButton } from '../../src/ui/widgets/lists/PageButton';
import { commonButtonPriceAndLabel } from '../../src/ui/widgets/small/CommonButtonPriceAndLabel';
import { CommonSkillPathType, commonSkill } from '../../src/ui/widgets/small/CommonSkill';
import { commonHorizontalStar, commonStarLevelItem } from '../../src/ui/widgets/small/pictureRows';
import { cmLabel, commonBotton, commonBotton2, commonGetWay } from '../../src/ui/widgets/small/titled';
import { autoDoCheckBox } from '../../src/ui/widgets/timing/AutoDoCheckBox';
import { durationLabel } from '../../src/ui/widgets/timing/DurationLabel';

const PictureSkin = skin('WidgetPictureSkin', {}, image('picture', { width: 88, height: 88 }));
/**
 * The item is itself the path of an image, so it goes straight into the source of the part named
 * `picture`.
 */
class Picture extends skinned(ItemRenderer<string>, PictureSkin) {
  protected override dataChanged(): void {
    this.picture.source = this.data;
  }
}

/**
 * The ground is tied to all four edges, while the text keeps 16 from the sides and 8 from top and
 * bottom. In a row 600 wide the text therefore has 568.
 */
const ChatSkin = skin(
  'WidgetChatSkin',
  { percentWidth: 100 },
  image({ source: 'ui_input_bg', left: 0, right: 0, top: 0, bottom: 0 }),
  label('text', { left: 16, right: 16, top: 8, bottom: 8 }),
);
class ChatRow extends skinned(ItemRenderer<string>, ChatSkin) {
  protected override dataChanged(): void {
    this.text.text = this.data;
  }
}

/**
 * Shared by several rows. `as const` keeps 'center' a literal type; without it the type would
 * widen to string.
 */
const line = { gap: 16, align: 'center' } as const;

/**
 * A name here and the field used in the class must change together. The three circles `third0` to
 * `third2` lie on the same spot on purpose: _showBars gives each its own start angle, so that
 * together they go round one ring.
 */
const WidgetsSkin = skin(
  'WidgetsSkin',
  { left: 0, right: 0, top: 0, bottom: 0 },
  image({ source: 'tyzy_Bg1', left: 0, right: 0, top: 0, bottom: 0 }),
  scroller(
    { left: 0, right: 0, top: 0, bottom: 0 },
    column(
      { padding: 20, gap: 18 },
      row(line, bossProgressBar('boss'), bossProgressAddBar('added', { scaleX: 0.6, scaleY: 0.6 })),
      row(line, barMore('more'), multiProgressBar('multi')),
      row(
        line,
        circleProgressBar('circle'),
        group(
          { width: 120, height: 120 },
          circleProgressBar('third0', { left: 0, top: 0 }),
          circleProgressBar('third1', { left: 0, top: 0 }),
          circleProgressBar('third2', { left: 0, top: 0 }),
        ),
        actorHeadIcon('round', { isCircle: true, source: 'ui_zjm_ntxz' }),
        actorHeadIcon('cut', { source: 'ui_zjm_zntx' }),
        commonSkill('skill'),
      ),
      row(
        line,
        comHeroHeadIcon('hero'),
        comHeroHeadIcon('stranger'),
        comHeroHeadIcon('masked'),
        comHeroHeadIconNotName('nameless'),
        comHeroHeadIconNotName('empty'),
      ),
      row(line, durationLabel('lbLeft'), durationLabel('lbDays'), autoDoCheckBox('auto')),
      row(
        { gap: 8, align: 'center' },
        button('btnLeft', { skinName: 'LeftButtonSkin' }),
        scroller({ width: 440, height: 96 }, rowList('strip', { itemRenderer: Picture, gap: 8 })),
        button('btnRight', { skinName: 'RightButtonSkin' }),
      ),
      row(line, pageButton('pages'), commonHorizontalStar('stars'), commonStarLevelItem('slots')),
      row(
        line,
        commonBotton({ TitleName: '一键升级' }),
        commonBotton2({ TitleName: '前往' }),
        commonGetWay({ TitleName: '获取途径' }),
        cmLabel({ text: '小字' }),
      ),
      row(
        line,
        button('btnBuy', {}, commonButtonPriceAndLabel('price', { horizontalCenter: 0, verticalCenter: -2 })),
        fateItemView('fate'),
      ),
      cScroller({ width: 640, height: 240 }, cList('chat', { itemRenderer: ChatRow, gap: 7, padding: 6 })),
    ),
  ),
);

/** Shows the shared widgets of windows, each with something to show. */
export class WidgetsWin extends skinned(Component, WidgetsSkin) {
  /**
   * The calls below use the parts of the skin directly, so these must exist by the time this runs.
   */
  protected override childrenCreated(): void {
    super.childrenCreated();
    this._showBars();
    this._showHeads();
    this.fate.DoOpen();
    this.lbLeft.SetTextFormat('活动倒计时：|C:0x58bc58&T:{0}|');
    // Taken as seconds, 3725 is 1 hour, 2 minutes and 5 seconds, and the 90000 below is a day and
    // an hour, so the two labels cover a time under a day and one above it.
    this.lbLeft.SetEndTime(3725);
    this.lbDays.SetEndTime(90000, 5);
    this.auto.SetInfo(
      1,
      5,
      () => {},
      () => 1,
      this,
    );
    this.auto.CheckAuto();
    // Paths for 200001 to 200015. Fifteen pictures of 88 with 14 gaps of 8 make 1432, far more
    // than the 440 of the scroller, so the arrows have something to scroll.
    this.strip.dataProvider = new ArrayCollection(
      Array.from({ length: 15 }, (_, index) => `assets/image/item_single/${200001 + index}.png`),
    );
    // Nothing keeps the new object, as the constructor is handed the list and both buttons. The 88
    // equals the width of a picture in PictureSkin.
    new ListLRBtnCtrl(this.strip, this.btnLeft, this.btnRight, 88);
    this.pages.setPage(1);
    this.pages.setMax(3);
    this.stars.setStarGroup(3, 5);
    this.slots.level = 12;
    this.price.SetBtnContent({ id: 102, count: 300 }, '购买');
    this.skill.setSkillIcon(CommonSkillPathType.SkillIcon, 3);
    // The newest line comes first in the data although it is shown lowest. The third is long
    // enough to need more than one line, and the 30 old ones overfill the height of 240.
    this.chat.dataProvider = new ArrayCollection([
      '最新的一句话在最下面',
      '哪位豪杰愿同往？',
      '长坂坡一战，赵子龙七进七出，怀抱幼主，血染征袍，曹营诸将无人敢当其锋芒。',
      ...Array.from({ length: 30 }, (_, index) => `第${index + 1}句旧话`),
    ]);
  }

  private _showBars(): void {
    this.boss.maximum = 1000;
    this.boss.value = 1000;
    let life = 1000;
    // `life` lives on in the closure between ticks. It goes 1000, 930, 860 and so on to 20, then
    // -50, and as that is not above 0 the next tick starts again at 1000.
    TimerManager.ins().doTimer(1000, 0, () => (this.boss.value = life = life > 0 ? life - 70 : 1000), this);
    this.added.value = 0;
    // The second assignment is a change from 0 to 2500, not the first value the bar gets.
    this.added.value = 2500;
    this.more.setMaxValue(300);
    this.more.value = 150;
    this.multi.SetProgData(100, 40, 70);
    this.circle.SetValue(65);
    // The start angles come out as -90, 30 and 150, a third of a circle apart.
    [this.third0, this.third1, this.third2].forEach((bar, index) => {
      bar.SetDivision(3);
      bar.SetStartAngle(-90 + 120 * index);
      bar.SetValue(80);
    });
  }

  private _showHeads(): void {
    this.cut.initSize(84, 60);
    this.hero.SetHeroInfo(1);
    // The further numbers are star and level, 12 and 30 here. For general 1 above they are left
    // out, since GetActPetInfo has them.
    this.stranger.SetHeroInfo(1002, 12, 30);
    this.masked.SetHeroInfo(1003, 3, 1);
    this.masked.SetImgMaskVisible(true);
    this.masked.SetImgChooseVisible(true);
    this.nameless.SetHeroInfo(1004, 8, 99);
    this.empty.SetImgBottomBgVisible(true);
    // No general and no kind has the number 0, so this is the card with nobody on it.
    this.empty.SetHeroInfo(0);
  }
}

/** Some tables and models, without the game around them. */
export function prepareWidgets(): void {
  // The result is not kept; _showBars reaches a manager through TimerManager.ins().
  new TimerManager();
  // The values are laid over a real NewGeneralInfo, so whatever the class itself defines is still
  // there.
  const general = Object.assign(new NewGeneralInfo(), {
    mPetDbid: 1,
    mPetId: 1001,
    mName: '关羽',
    mLevel: 45,
    mstar: 7,
  });
  // Pairs of key and row for Object.fromEntries below: 1001 gets atttype 1, and 1004 gets atttype
  // 4.
  const kinds = ['关羽', '诸葛孔明', '貂蝉', '吕布'].map((name, index) => [
    1001 + index,
    { name, icon: 1001 + index, atttype: index + 1 },
  ]);
  // The 0 in `tips` is a plain character behind the number, so the levels read 10, 20 and 30.
  const notices = ['竞技场', '坐骑', '占卜'].map((des1, index) => ({
    index,
    des1,
    tips: `${index + 1}0级开启`,
    pid: index,
  }));
  const item = { icon: '102', name: '元宝', quality: 4 };
  // `as never` switches off type checking for the tables, so the compiler won't notice a misspelt
  // name or field. ItemConfig gives the same item for every id.
  GG.initModule({
    createModules: () => {},
    createFightModel: () => undefined as never,
    config: {
      petBiographyConfig: Object.fromEntries(kinds),
      FuncNoticeConfig: notices,
      InstanceBaseConfig: { initialHp: 1000, magnification: 2 },
      ItemConfig: { Get: () => item },
    } as never,
  });
  Object.assign(GG, {
    GeneralModel: {
      // Only 1 finds a general; 0 and the numbers of kinds give undefined.
      GetActPetInfo: (id: number) => (id === 1 ? general : undefined),
      mBattleList: [1],
      mSZAssistBattleList: [],
    },
    MessageCenter: { dispatch: () => {}, addListener: () => {} },
    FuncOpenModel: {
      openFuncList: { getList: () => notices },
      // The answer is the same for every function asked about: none is open, yet each can be
      // taken.
      isOpen: () => false,
      canTake: () => true,
      mFuncGetRewards: [],
    },
  });
}
