/*
 * Holds fixed looks for people known by name and finds them from the name of a figure. A person is
 * a short row: cloth, hat, beard and weapon, then bundles of traits that are laid over each other
 * from left to right. findPerson cuts the name down to its leading letters, follows other
 * spellings to the key in people and merges the row into one new object, with a heavenly layer on
 * top when the name asks for it. The answer is partial: fields that a row leaves out have to come
 * from the caller.
 */
import { colors, tone } from '../pictures/ink';
import type { HumanLook } from './human/look';

const { amber, bronze, gold, jade, lacquer, plum, river, rose, skin, snow, stone, straw, vermilion, wood } = colors;

/**
 * Two bundles that set the same field do not mix: the later one in the row replaces the earlier.
 */
type Traits = Partial<HumanLook>;
/**
 * The labels are for readers; findPerson unpacks by position, so the order must agree with it. A
 * row may go without bundles, as jiangqin does.
 */
type Person = readonly [
  cloth: string,
  hat: HumanLook['hat'],
  beard: HumanLook['beard'],
  weapon: HumanLook['weapon'],
  ...traits: Traits[],
];

/**
 * Colours as strings, for the cloth place or an accent. Names further down that sound alike, such
 * as grey, brown, red, pale and dark, are bundles of traits and cannot stand there.
 */
const black = tone(lacquer, 0.14);
const white = tone(snow, -0.04);
const night = tone(river, -0.35);
const wine = tone(vermilion, -0.35);
const moss = tone(jade, -0.3);
const violet = tone(plum, -0.3);
const teal = '#3f8f8a';
const sky = tone(river, 0.35);

/**
 * Robe, court, coat and cloak all set both suit and hasCape, so one of them is enough for a row. A
 * row without any of these, and without dress, leaves both fields out.
 */
const robe: Traits = { suit: 'robe', hasCape: false };
const court: Traits = { suit: 'robe', hasCape: false, pattern: 'clouds' };
const coat: Traits = { suit: 'coat', hasCape: false };
const cloak: Traits = { suit: 'coat', hasCape: true };
/**
 * Scales, plate and the clouds of court share the field pattern; spikes, beast and fur share
 * shoulders. One from each group goes together, as machao has both fur and plate.
 */
const scales: Traits = { pattern: 'scales' };
const plate: Traits = { pattern: 'plate' };
const spikes: Traits = { shoulders: 'spikes' };
const beast: Traits = { shoulders: 'beast' };
const fur: Traits = { shoulders: 'fur' };
const grim: Traits = { isFierce: true };
/**
 * Includes isFierce, so a row with giant needs no grim. A stout after it would bring bulk down
 * from 1.16 to 1.14.
 */
const giant: Traits = { size: 1.1, bulk: 1.16, isFierce: true };
const stout: Traits = { bulk: 1.14 };
/**
 * Changes the size and nothing else; yuejin has it too, together with grim.
 */
const child: Traits = { size: 0.84 };
/**
 * Old, grey, brown and red all write hair, so the last of them in a row counts. Skin is separate:
 * huanggai is old and tanned.
 */
const old: Traits = { hair: tone(stone, 0.5) };
const grey: Traits = { hair: tone(stone, 0.1) };
const brown: Traits = { hair: '#4a3020' };
const red: Traits = { hair: '#7a3520' };
/**
 * Pale, tanned, dark and ruddy write skin, and so do woman and dress below, which makes their
 * order in a row matter.
 */
const pale: Traits = { skin: tone(skin, 0.3) };
const tanned: Traits = { skin: tone(skin, -0.22) };
const dark: Traits = { skin: tone(skin, -0.4) };
const ruddy: Traits = { skin: '#c4694c' };
const steel: Traits = { trim: tone(stone, 0.35) };
/**
 * Belongs before a bundle for the skin. zhurong is woman, then tanned, so her skin ends as
 * tone(skin, -0.22) and not tone(skin, 0.14); the other way round tanned would be lost. The suit
 * is left open, so coat can be added, as for baosanniang.
 */
const woman: Traits = { isWoman: true, skin: tone(skin, 0.14) };
/**
 * Does the work of woman and robe at once, with a skin tone of its own, so neither is needed
 * beside it.
 */
const dress: Traits = { isWoman: true, skin: tone(skin, 0.2), suit: 'robe', hasCape: false };
const scarred: Traits = { mark: 'scar' };

/** How well-known people look, by the names of their figures: what is told of them, and no two alike. */
const people: Readonly<Record<string, Person>> = {
  liubei: [moss, 'guan', 'strands', 'sword', court],
  guanyu: [jade, 'scholar', 'long', 'glaive', ruddy, beast, { accent: gold }],
  zhangfei: [black, 'band', 'wild', 'serpent', dark, giant, spikes],
  zhaoyun: [white, 'helmet', 'none', 'spear', steel, scales, { accent: river }],
  machao: [sky, 'tiger', 'none', 'spear', steel, fur, plate, { accent: white }],
  huangzhong: [amber, 'spire', 'full', 'bow', old, scales],
  zhugeliang: [white, 'scholar', 'goatee', 'fan', robe, { accent: jade }],
  pangtong: [moss, 'straw', 'short', 'staff', coat, tanned],
  weiyan: [wine, 'horns', 'curled', 'sabre', ruddy, grim, spikes],
  jiangwei: [teal, 'crest', 'none', 'trident', plate],
  guanping: [jade, 'helmet', 'none', 'glaive'],
  guanxing: [moss, 'feathers', 'none', 'glaive', steel],
  guansuo: [rose, 'topknot', 'none', 'spear', cloak],
  zhangbao: [violet, 'crest', 'short', 'serpent', tanned],
  madai: [bronze, 'fur', 'curled', 'sabre', fur],
  liaohua: [stone, 'band', 'goatee', 'sabre', grey, cloak],
  zhoucang: [bronze, 'topknot', 'wild', 'glaive', dark, coat],
  fazheng: [river, 'gauze', 'goatee', 'fan', court],
  xushu: [teal, 'guan', 'short', 'sword', robe],
  yanyan: [wine, 'crest', 'full', 'bow', old],
  masu: [sky, 'scholar', 'curled', 'staff', robe],
  wangping: [stone, 'helmet', 'short', 'spear', steel, scales],
  liushan: [gold, 'emperor', 'none', 'fan', court, stout],
  huangyueying: [amber, 'buns', 'none', 'staff', woman, brown, coat],
  mayunlu: [white, 'ponytail', 'none', 'spear', woman, fur, steel],
  zhangxingcai: [jade, 'tiara', 'none', 'serpent', woman, plate],
  guanyinping: [jade, 'ponytail', 'none', 'glaive', woman, beast],
  baosanniang: [amber, 'blossom', 'none', 'sabre', woman, coat],
  ganfuren: [snow, 'phoenix', 'none', 'fan', dress],
  mifuren: [plum, 'pins', 'none', 'fan', dress],

  caocao: [wine, 'emperor', 'strands', 'sword', grim, plate, { accent: black }],
  caopi: [night, 'guan', 'curled', 'sword', court],
  caoren: [river, 'spire', 'short', 'axe', stout, scales],
  caohong: [amber, 'helmet', 'full', 'sabre', stout],
  caozhang: [gold, 'topknot', 'curled', 'bow', red, beast],
  caozhi: [sky, 'guan', 'none', 'sword', robe, pale],
  caochong: [snow, 'buns', 'none', 'staff', robe, child],
  xiahoudun: [river, 'crest', 'short', 'sabre', grim, spikes, { mark: 'patch' }],
  xiahouyuan: [teal, 'feathers', 'curled', 'bow', scales],
  xiahouba: [night, 'horns', 'none', 'hammer', steel],
  xuchu: [bronze, 'bald', 'curled', 'hammer', giant, coat, tanned],
  dianwei: [black, 'topknot', 'full', 'halberd', giant, ruddy, scarred, spikes],
  zhangliao: [night, 'plumes', 'strands', 'glaive', scales, { accent: river }],
  zhanghe: [plum, 'feathers', 'curled', 'spear', plate],
  xuhuang: [stone, 'tiger', 'short', 'axe', steel],
  yujin: [river, 'helmet', 'goatee', 'halberd', grey],
  lidian: [sky, 'spire', 'none', 'trident', steel],
  yuejin: [vermilion, 'crest', 'none', 'sabre', child, grim],
  pangde: [white, 'horns', 'full', 'sabre', fur, grim],
  simayi: [violet, 'gauze', 'strands', 'fan', court, grey],
  simashi: [black, 'guan', 'curled', 'sword', cloak, { mark: 'patch' }],
  simazhao: [plum, 'feathers', 'none', 'sword', brown],
  guojia: [sky, 'band', 'none', 'fan', robe, pale, brown],
  xunyu: [snow, 'gauze', 'goatee', 'staff', court],
  xunyou: [stone, 'scholar', 'short', 'staff', robe],
  jiaxu: [violet, 'hood', 'goatee', 'staff', robe],
  chengyu: [night, 'scholar', 'long', 'sword', robe, old],
  dengai: [moss, 'fur', 'short', 'spear', fur],
  zhonghui: [rose, 'guan', 'none', 'sword', plate, steel],
  manchong: [bronze, 'gauze', 'full', 'axe', robe],
  guohuai: [sky, 'helmet', 'strands', 'bow'],
  haozhao: [stone, 'spire', 'full', 'halberd', plate],
  wenpin: [teal, 'helmet', 'curled', 'trident'],
  zhenji: [sky, 'phoenix', 'none', 'fan', dress],
  caiwenji: [plum, 'circlet', 'none', 'staff', dress],
  wangyi: [night, 'ponytail', 'none', 'sabre', woman, scarred],
  zhangchunhua: [violet, 'pins', 'none', 'sword', dress],
  xinxianying: [teal, 'blossom', 'none', 'fan', dress],

  sunjian: [vermilion, 'tiger', 'full', 'sabre', grim, beast],
  sunce: [vermilion, 'plumes', 'none', 'spear', beast, brown],
  sunquan: [jade, 'emperor', 'full', 'sword', red, { accent: vermilion }],
  zhouyu: [vermilion, 'feathers', 'none', 'sword', pale, cloak, { pattern: 'clouds' }],
  lusu: [jade, 'gauze', 'full', 'staff', robe, stout],
  lvmeng: [teal, 'helmet', 'goatee', 'sabre', scales],
  luxun: [white, 'guan', 'none', 'sword', { accent: vermilion }],
  taishici: [moss, 'crest', 'goatee', 'bow', spikes],
  ganning: [amber, 'plumage', 'curled', 'sabre', tanned, cloak, { mark: 'paint' }],
  huanggai: [wine, 'helmet', 'full', 'club', old, tanned],
  chengpu: [river, 'helmet', 'long', 'serpent', old],
  handang: [bronze, 'spire', 'curled', 'bow', grey],
  zhoutai: [night, 'band', 'short', 'sabre', dark, scarred, grim],
  jiangqin: [jade, 'crest', 'short', 'spear'],
  lingtong: [teal, 'topknot', 'none', 'club', cloak],
  xusheng: [teal, 'feathers', 'short', 'halberd'],
  dingfeng: [stone, 'fur', 'wild', 'sabre', fur, stout],
  panzhang: [violet, 'horns', 'short', 'glaive'],
  zhugejin: [jade, 'scholar', 'short', 'staff', robe],
  zhugeke: [amber, 'gauze', 'none', 'fan', court],
  zhangzhao: [wine, 'gauze', 'long', 'staff', court, old],
  lukang: [vermilion, 'spire', 'none', 'sword', steel],
  sunshangxiang: [vermilion, 'ponytail', 'none', 'bow', woman, brown],
  daqiao: [jade, 'blossom', 'none', 'fan', dress],
  xiaoqiao: [rose, 'buns', 'none', 'fan', dress, brown],
  bulianshi: [teal, 'circlet', 'none', 'bow', woman],
  sunluban: [gold, 'phoenix', 'none', 'sword', dress],
  wuguotai: [wine, 'phoenix', 'none', 'staff', dress, old],

  lvbu: [violet, 'plumes', 'none', 'halberd', grim, beast, plate, { accent: vermilion }],
  diaochan: [rose, 'phoenix', 'none', 'fan', dress, { accent: plum }],
  dongzhuo: [black, 'fur', 'wild', 'sabre', giant, fur, { accent: gold }],
  huaxiong: [wine, 'horns', 'full', 'glaive', giant],
  yuanshao: [gold, 'guan', 'curled', 'sword', plate, beast],
  yuanshu: [amber, 'emperor', 'goatee', 'sword', court],
  yanliang: [bronze, 'tiger', 'wild', 'glaive', grim],
  wenchou: [night, 'tiger', 'full', 'spear', grim, steel],
  gaoshun: [stone, 'helmet', 'none', 'halberd', plate, { mark: 'cloth' }],
  chengong: [river, 'guan', 'goatee', 'staff', robe],
  zhangjiao: [gold, 'scarf', 'long', 'staff', court, old, { accent: amber }],
  zhangliang: [bronze, 'scarf', 'short', 'staff', coat, { accent: gold }],
  huatuo: [white, 'band', 'long', 'staff', robe, old],
  zuoci: [violet, 'hood', 'long', 'staff', robe, old],
  yuji: [teal, 'topknot', 'full', 'staff', robe, old],
  simahui: [straw, 'straw', 'long', 'staff', robe, old],
  gongsunzan: [white, 'plumes', 'short', 'trident', steel, fur],
  kongrong: [plum, 'gauze', 'goatee', 'fan', court],
  liubiao: [moss, 'emperor', 'goatee', 'staff', court, grey],
  liuzhang: [jade, 'gauze', 'curled', 'sword', court, stout],
  taoqian: [stone, 'scholar', 'full', 'staff', robe, old],
  mateng: [bronze, 'fur', 'full', 'spear', fur, grey],
  hansui: [amber, 'fur', 'strands', 'sabre', fur],
  zhangxiu: [sky, 'feathers', 'short', 'spear', scales],
  zhanglu: [amber, 'guan', 'full', 'staff', court],
  menghuo: [bronze, 'plumage', 'wild', 'hammer', giant, dark, coat, fur, { mark: 'paint' }],
  zhurong: [vermilion, 'circlet', 'none', 'trident', woman, tanned, red, fur, { mark: 'paint' }],
  muludawang: [moss, 'plumage', 'full', 'staff', dark, cloak, { mark: 'paint' }],
  wutugu: [wood, 'horns', 'wild', 'club', giant, dark, scales],
  lijue: [plum, 'crest', 'wild', 'axe', grim],
  guosi: [bronze, 'topknot', 'curled', 'axe', grim, scarred],
  zhangren: [teal, 'spire', 'full', 'bow', grey],
  jiling: [amber, 'horns', 'curled', 'trident'],
  liru: [black, 'gauze', 'goatee', 'fan', robe],
  tianfeng: [river, 'gauze', 'long', 'staff', robe, old],
  jushou: [moss, 'scholar', 'curled', 'staff', robe, grey],
  hejin: [wine, 'guan', 'full', 'axe', court, stout],
  lvlingqi: [violet, 'tiara', 'none', 'halberd', woman, spikes, { accent: vermilion }],
  zoushi: [wine, 'blossom', 'none', 'fan', dress],

  // Heroes of older times, whose souls still fight.
  lianpo: [bronze, 'helmet', 'full', 'axe', old, plate],
  liguang: [straw, 'fur', 'short', 'bow', tanned, fur, { accent: amber }],
  baiqi: [black, 'spire', 'none', 'sword', grim, steel, { accent: vermilion }],
  sunwu: [teal, 'guan', 'goatee', 'staff', court],
  weiqing: [jade, 'crest', 'goatee', 'spear', scales, { accent: gold }],
  huoqubing: [gold, 'plumes', 'none', 'spear', beast, { accent: vermilion }],
  hanxin: [river, 'guan', 'none', 'sword', plate, beast, { accent: sky }],
  xiangyu: [vermilion, 'horns', 'wild', 'halberd', giant, beast, scales, { accent: gold }],
};

/**
 * Main spellings in the order they are written above. Neither aliases such as lubu nor names with
 * "shen" are listed, though findPerson takes both.
 */
export const peopleNames = Object.keys(people);

/** Other spellings and longer names of the same people. */
const others: Readonly<Record<string, string>> = {
  lubu: 'lvbu',
  lumeng: 'lvmeng',
  kongming: 'zhugeliang',
  zhenluo: 'zhenji',
  zhenmi: 'zhenji',
  caiyan: 'caiwenji',
  zhurongfuren: 'zhurong',
  mulu: 'muludawang',
};

/**
 * Goes over a person's own bundles, so their trim, accent, pattern, shoulders and cape give way.
 * Suit, skin, hair, mark and size are not set here and stay. The cloth is added in findPerson,
 * because it is derived from the person's own.
 */
const heavenly: Traits = { trim: gold, accent: gold, pattern: 'clouds', shoulders: 'beast', hasCape: true };

/** Whoever is called so; with "shen" before it as what he became in heaven. */
export function findPerson(name: string): Traits | undefined {
  // Takes the letters up to the first other character: GuanYu_2 gives guanyu, and both shen_guanyu
  // and shenguanyu give guanyu with shen set. For the bare name shen the optional group gives way,
  // so that it becomes plain and nobody is found. A name that starts with a digit does not match,
  // and the empty array stands in for the result.
  const [, shen, plain = ''] = /^(shen_?)?([a-z]+)/.exec(name.toLowerCase()) ?? [];
  // Looked up once, not repeatedly, so an entry in others has to lead straight to a key of people.
  const known = others[plain] ?? plain;
  // The whole run of letters has to be a key: guanyuma finds nobody. Leaving here is what makes
  // the ! below hold.
  if (!Object.hasOwn(people, known)) return undefined;
  const [cloth, hat, beard, weapon, ...traits] = people[known]!;
  // Writes into a new object, so rows and shared bundles stay unchanged. For shen_zhaoyun the row
  // gives a helmet, a spear, steel trim, scales and a river accent; then the heavenly layer turns
  // trim and accent to gold and scales to clouds, adds beast shoulders and a cape, and makes the
  // cloth tone(white, 0.45). It has to come last to win.
  return Object.assign({ cloth, hat, beard, weapon }, ...traits, shen ? { ...heavenly, cloth: tone(cloth, 0.45) } : {});
}
