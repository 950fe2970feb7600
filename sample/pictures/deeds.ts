/*
 * Ties words found in the names of skills to signs and a colour, as plain data that nothing here
 * changes. An entry holds its words in one string, parted by spaces, so a reader has to split it
 * before comparing; then follow one to four signs and the colour that goes with them. The words
 * are ordinary strings that the compiler cannot check, while the signs have to be members of
 * SignName. That name is imported as a type only, so the import is erased and loads nothing when
 * the program runs.
 */
import { colors } from './ink';
import type { SignName } from './kinds';

/**
 * The colour belongs to the entry and not to the sign: crossed-chains is plum under 封印 and stone
 * under 铁索. The type lets an entry leave the colour out, though each one sets it, so a reader has
 * to cope with undefined. Words also overlap: 计 stands alone but is part of 美人计, 连环计 and 空城计, and
 * 雨 is part of 剑雨 and 暴雨. For a reader that looks for a word inside a name, the result thus
 * depends on whether longer words are tried before shorter ones.
 */
const { amber, bronze, gold, jade, plum, river, rose, snow, stone, vermilion } = colors;

/** What is done in battle and by cunning, as names of skills tell it. */
export const deeds: readonly (readonly [words: string, signs: readonly SignName[], color?: string])[] = [
  // Blows
  ['重击 猛击 强袭 裂地 重创', ['hammer-drop', 'punch-blast', 'mailed-fist'], amber],
  ['冲锋 突击 突袭 突进 冲阵 七进七出', ['charging-bull', 'cavalry', 'thrust-bend'], amber],
  ['践踏 铁骑 马踏', ['horseshoe', 'mounted-knight', 'trample'], bronze],
  ['偷袭 背刺 暗杀 刺杀 伏击 奇袭', ['backstab', 'hooded-assassin', 'cloak-dagger'], plum],
  ['反击 反弹 反伤 还击', ['shield-reflect', 'riposte', 'shield-bounces'], river],
  ['连营 火烧连营', ['burning-forest', 'wildfires'], vermilion],
  ['狙击 命中 百步穿杨 穿杨', ['bullseye', 'archery-target', 'on-target'], jade],
  ['投石 落石 滚石 滚木 飞石', ['falling-boulder', 'catapult', 'falling-rocks'], stone],
  ['爆破 火药 爆裂', ['bright-explosion', 'dynamite', 'mine-explosion'], amber],
  ['乱舞 剑舞 无双', ['spinning-blades', 'dervish-swords', 'sword-spin'], vermilion],
  ['刀阵 剑阵 万剑 剑雨', ['sword-array', 'thrown-daggers'], river],
  ['飞刀 暗器 袖箭', ['thrown-daggers', 'flying-dagger', 'sharp-shuriken'], stone],
  ['拳法 掌法 掌 拳', ['fist', 'high-punch', 'glowing-hands'], amber],
  ['腿法 踢 腿', ['high-kick', 'boot-kick'], amber],
  ['攻击 普通攻击 普攻', ['sword-slice', 'quick-slash'], stone],
  ['斩将 温酒斩将 过五关斩六将 枭首', ['decapitation', 'sharp-halberd'], vermilion],
  ['单骑 单骑救主 一骑当千 长坂', ['mounted-knight', 'cavalry'], snow],
  ['水淹 决堤', ['flood', 'big-wave'], river],
  ['劫掠 掠夺 抢掠', ['robber', 'snatch', 'swap-bag'], bronze],
  ['拔矢 啖睛 瞳', ['eye-target', 'evil-eyes'], vermilion],
  // Defence and healing
  ['防御 格挡 坚守 坚韧 不屈 减伤', ['checked-shield', 'shield-bash', 'rosa-shield'], river],
  ['护盾 金钟罩 铁布衫 护体', ['energy-shield', 'bubble-field', 'lightning-dome'], gold],
  ['免疫 无懈 无懈可击 霸体', ['bordered-shield', 'templar-shield', 'star-altar'], gold],
  ['复活 涅槃 重生 不死', ['angel-wings', 'fire-tail', 'sunrise'], amber],
  ['回春 急救 青囊 刮骨疗毒 妙手', ['healing', 'medicines', 'caduceus'], jade],
  ['吸血 嗜血', ['fangs', 'bleeding-heart', 'vampire-dracula'], vermilion],
  // What is done to others
  ['沉默 封印 禁言', ['silenced', 'silence', 'crossed-chains'], plum],
  ['嘲讽 挑衅 激将', ['shouting', 'angry-eyes', 'tongue'], vermilion],
  ['减速 迟缓 泥沼', ['snail', 'slow-blob', 'quicksand'], bronze],
  ['陷阱 铁蒺藜 机关', ['wolf-trap', 'caltrops', 'spikes'], stone],
  ['铁索 连环计 铁索连环 束缚', ['crossed-chains', 'linked-rings', 'manacles'], stone],
  ['虚弱 削弱 衰弱', ['despair', 'broken-shield', 'weight-crush'], stone],
  ['诅咒 业障 巫毒', ['voodoo-doll', 'evil-eyes', 'cursed-star'], plum],
  ['瘟疫 毒雾 毒瘴 中毒', ['poison-gas', 'poison-cloud', 'plague-doctor-profile'], jade],
  ['流血 撕裂', ['bleeding-wound', 'ragged-wound', 'drop'], vermilion],
  ['迷魂 魅惑 美人计 离间', ['charm', 'smitten', 'broken-heart'], rose],
  ['恐惧 威吓 鬼哭', ['terror', 'screaming', 'spectre'], plum],
  ['咆哮 战吼 怒吼 狮吼', ['sonic-shout', 'lion', 'shouting'], vermilion],
  // Strength of the own side
  ['鼓舞 激励 士气 振奋', ['drum', 'rally-the-troops', 'bugle-call'], amber],
  ['祝福 仁德 仁义 恩泽', ['prayer', 'glowing-hands', 'sunbeams'], gold],
  ['统帅 奸雄 雄主 霸主 坐断', ['imperial-crown', 'overlord-helm', 'throne-king'], gold],
  ['武圣 勇猛 无畏 刚烈 英勇 骁勇 恶来', ['strong-man', 'lion', 'biceps'], vermilion],
  ['忠诚 义薄云天 忠义', ['hearts', 'sword-tie', 'three-friends'], vermilion],
  ['内功 心法 真元 真气 吐纳', ['meditation', 'inner-self', 'aura'], jade],
  ['身法 轻功 凌波 流离', ['wingfoot', 'acrobatic', 'dodging'], river],
  // Cunning
  ['计 谋略 智谋 神算 遗计 鬼谋 奇才 妙计', ['brain', 'chess-knight', 'think', 'scroll-quill'], jade],
  ['空城计 空城', ['open-gate', 'medieval-gate'], bronze],
  ['草船借箭 借箭', ['arrow-flights', 'arrow-cluster'], amber],
  ['埋伏 十面埋伏 四面楚歌 围', ['encirclement', 'spears'], plum],
  ['瞒天过海 金蝉脱壳 隐身 遁形', ['invisible', 'cloak', 'smoke-bomb'], plum],
  ['偷梁换柱 移花接木 声东击西', ['swap-bag', 'misdirection', 'card-exchange'], bronze],
  ['釜底抽薪 五谷丰登 乐不思蜀', ['cauldron', 'hot-meal', 'wine-glass'], amber],
  ['南蛮 蛮', ['elephant-head', 'tribal-mask'], bronze],
  // Beauty and the arts
  ['倾国 倾城 国色 闭月 羞花 洛神 洛神赋', ['lotus', 'rose', 'butterfly-flower', 'moon'], rose],
  ['歌舞 一舞 霓裳 舞', ['ballerina-shoes', 'musical-notes', 'spinning-ribbons'], rose],
  ['琴音 琴 笛 箫', ['harp', 'lyre', 'flute'], river],
  ['枭姬 英姿 巾帼', ['swordwoman', 'woman-elf-face'], rose],
  ['伉俪 夫妻 鸳鸯', ['linked-rings', 'eternal-love'], rose],
  // The heavens
  ['天罚 天谴 神罚', ['focused-lightning', 'hand-of-god'], gold],
  ['天罡 七星 北斗 天妒', ['star-formation', 'polar-star', 'star-swirl'], gold],
  ['暴雨 骤雨 雨', ['heavy-rain', 'raining'], river],
  ['天地 乾坤 阴阳 太极', ['yin-yang'], jade],
];
