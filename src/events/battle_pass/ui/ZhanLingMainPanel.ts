/*
 * Hosts the season's page and the tower's page in one window and shows short notices over them.
 * Messages about an unlock or a level gain start a notice, which grows, waits and hides itself.
 * Closing the window stops the notices, so each opening starts without them.
 */
import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { GameServer } from '../../../core/time/GameServer';
import type { Container } from '../../../engine/display/Container';
import { Ease, Tween } from '../../../engine/time/tween';
import { row } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { scaleFromMiddle } from '../../../ui/framework/scaleFromMiddle';
import { newsPlace } from '../../../ui/framework/skinParts';
import { CreateTabViewData } from '../../../ui/framework/TabViewData';
import { PassWindow, passFrame } from './PassWindow';
import { ZhanLingReward } from './ZhanLingReward';
import { ZhanLingZhanJiangInfoPanel } from './ZhanLingZhanJiangInfoPanel';

/**
 * Notices start hidden and let touches through, so the page below stays usable while one is up.
 */
const news = { visible: false, touchEnabled: false, ...newsPlace } as const;
const level = { look: 'title', size: 40, wordWrap: false } as const;

const ZhanLingMainSkin = skin(
  'ZhanLingMainSkin',
  {},
  passFrame(),
  row(
    'gpLevelUp',
    { gap: 24, align: 'center', ...news },
    label('lbOld', level),
    image({ source: 'ui_jiantou_you', width: 56, height: 56 }),
    label('lbNew', { ...level, textColor: 0x62ff51 }),
  ),
  image('imgUnlock', { source: 'ui_zl_jiesuo', ...news }),
);

/**
 * The order matches that of the tabs in GET_TAB_DATAS, since ChangeBanner picks a title by index.
 */
const titles = ['ui_zl_bgzi_rysl', 'ui_zl_bgzi_zjsl'];

/** The season's battle pass, and the one of the tower. */
export class ZhanLingMainPanel extends skinned(PassWindow, ZhanLingMainSkin) {
  static override OPENID = DeblockingType.TYPE_1114;
  static override TAG = TagType.ZhanLing;
  static GET_TAB_DATAS = (mainPanel?: unknown) => {
    // Only a call that passes a panel can report the season as over; without one this is false
    // whatever the time. An end time equal to the server time already counts as over.
    const isOver = mainPanel !== undefined && GG.ZhanLingModel.seasonEndTime <= GameServer.serverTime;
    return [
      CreateTabViewData(ZhanLingReward, { mainPanel }, isOver),
      CreateTabViewData(ZhanLingZhanJiangInfoPanel, { mainPanel }),
    ];
  };

  protected override childrenCreated(): void {
    super.childrenCreated();
    // popUp scales from 0 to 1, so the notices are set up here to grow from their middle.
    for (const one of [this.gpLevelUp, this.imgUnlock]) scaleFromMiddle(one);
  }

  override OnOpen(page = 0): void {
    super.OnOpen(page);
    this.observe(MessageDef.ZHANLING_UNLOCK_UPDATE, () => popUp(this.imgUnlock));
    this.observe(MessageDef.ZHANLING_LVUP, (old, now) => {
      this.lbOld.text = `${old}级`;
      this.lbNew.text = `${now}级`;
      popUp(this.gpLevelUp);
    });
  }

  override OnClose(): void {
    // Removing a tween also drops its final step, the one that hides the notice, so it has to be
    // hidden by hand.
    for (const one of [this.gpLevelUp, this.imgUnlock]) {
      Tween.removeTweens(one);
      one.visible = false;
    }
  }

  /** Each page has a title of its own. */
  ChangeBanner(index: number): void {
    this.imgTitle.source = titles[index] ?? '';
  }
}

/** Lets a notice grow, and removes it after a second. */
function popUp(news: Container): void {
  // A second notice may come while the first is up. Without this, the old tween would go on and
  // hide the new notice too early.
  Tween.removeTweens(news);
  Object.assign(news, { visible: true, scaleX: 0, scaleY: 0 });
  // Growing takes 200 ms and the wait 1000 ms, so a notice is gone 1200 ms after it began.
  Tween.get(news)
    .to({ scaleX: 1, scaleY: 1 }, 200, Ease.backOut)
    .wait(1000)
    .call(() => {
      news.visible = false;
    });
}
