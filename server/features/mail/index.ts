import type { Feature } from '../../game/feature';
import type { Player } from '../../game/Player';
import { daySeconds } from '../../game/times';
import { coins, experience, hasRoomFor, ingots, item, lessons } from '../../goods/trade';
import { earn } from '../guild/funds';
import { headerOf, type Mail, mailbox, sendMail } from './box';

/** Seconds for which a mail lies there. One with gifts stays until they are taken. */
const keptFor = 30 * daySeconds;

function dropOld(player: Player): Mail[] {
  const own = mailbox(player);
  const isOld = ({ sentAt, isTaken }: Mail) => isTaken && sentAt + keptFor <= player.server.time;
  const old = own.mails.filter(isOld);
  if (old.length) own.mails = own.mails.filter((mail) => !isOld(mail));
  return old;
}

function read(player: Player, handle: number): void {
  const mail = mailbox(player).mails.find((one) => one.handle === handle) ?? player.refuse('邮件不存在');
  mail.isRead = true;
  const { text, rewards } = mail;
  const rewardData = rewards.map(({ type, id, count }) => ({ type, id, count }));
  player.push('sc_mail_detailed_info', { mailData: headerOf(mail), text, rewardData });
}

/** Each mail's gifts are given once and whole; those for which the bag has no room stay. */
function take(player: Player, handles: readonly number[]): void {
  const waiting = mailbox(player).mails.filter(({ handle, isTaken }) => !isTaken && handles.includes(handle));
  const taken = waiting.filter((mail) => {
    if (!hasRoomFor(player, mail.rewards)) return false;
    earn(player, mail.rewards);
    Object.assign(mail, { isRead: true, isTaken: true });
    return true;
  });
  player.push('sc_mail_update_info', {
    updateData: taken.map(headerOf),
    showWarnBagSpace: taken.length < waiting.length,
  });
}

const welcome = {
  title: '欢迎来到乱世',
  text: '主公：|天下大乱，群雄并起，您的到来令三军振奋！|C:0xe8b04a&T:附上薄礼一份|，望助您早日成就霸业。',
  rewards: [coins(5000), ingots(50)],
};

const longReport = [
  '主公亲启：',
  ...Array.from(
    { length: 12 },
    (_, at) =>
      `第${at + 1}日，我军行至${['汜水关', '虎牢关', '洛阳'][at % 3]}，斩敌|C:0x54de6a&T:${120 * (at + 3)}|人，缴获粮草若干，士气高昂，只待主公号令。`,
  ),
  '末将 敬上',
].join('<br>');

/** What the game writes to players, with gifts that wait until they take them. */
export const mail: Feature = {
  requests: {
    cs_mail_get_content: (player, { handle = 0 }) => read(player, handle),
    cs_mail_get_reward: (player, { handle = [] }) => take(player, handle),
  },

  enter(player) {
    const { server, actor } = player;
    if (server.options.firstBattle && !mailbox(player).lastHandle) sendMail(server, actor, welcome);
    dropOld(player);
    player.push('sc_mail_init_info', { mailData: mailbox(player).mails.map(headerOf) });
  },

  newDay(player) {
    for (const { handle } of dropOld(player)) player.push('sc_mail_delete', { handle });
  },

  veteran(player) {
    const { server, actor } = player;
    const letters = [
      { title: '前线战报', text: longReport },
      { title: '系统维护补偿', text: '维护已结束，感谢您的耐心等待。', rewards: [ingots(200)] },
      {
        title: '竞技场每日排名奖励已经送达，请主公及时查收',
        text: '昨日竞技场排名第14名，奖励如下：',
        rewards: [coins(80_000), ingots(120), lessons(5000), experience(12_000), item(200001, 20), item(200002, 8)],
      },
      { title: '联盟公告', text: '今晚八点，联盟篝火，不见不散！' },
    ];
    for (const letter of letters) sendMail(server, actor, letter);
    const [, , , gone] = mailbox(player).mails;
    if (gone) gone.isRead = true;
  },

  commands: {
    /** So many mails with a few coins. */
    mail(player, count = 1) {
      for (let at = 0; at < Math.min(count, 100); at++) {
        sendMail(player.server, player.actor, { title: `第${at + 1}封信`, text: '薄礼一份。', rewards: [coins(100)] });
      }
    },
  },
};
