// Men who lead others without being heroes, by their names in the pictures: `hero/<art>`, `hero_<art>_left`.
import type { People } from './monsters.ts';

const named = {
  peiYuanshao: ['Pei Yuanshao', 'rebels'],
  gongDu: ['Gong Du', 'rebels'],
  yanBaihu: ['Yan Baihu', 'rebels'],
  yangFeng: ['Yang Feng', 'rebels'],
  hanXian: ['Han Xian', 'rebels'],
  zhangYan: ['Zhang Yan', 'rebels'],
  duYuan: ['Du Yuan', 'rebels'],
  ouXing: ['Ou Xing', 'rebels'],
  zangBa: ['Zang Ba', 'rebels'],
  heYi: ['He Yi', 'yellowTurbans'],
  liuPi: ['Liu Pi', 'yellowTurbans'],
  guanHai: ['Guan Hai', 'yellowTurbans'],
  zhangMancheng: ['Zhang Mancheng', 'yellowTurbans'],
  boCai: ['Bo Cai', 'yellowTurbans'],
  zhangBao: ['Zhang Bao', 'yellowTurbans'],
  zhangLiang: ['Zhang Liang', 'yellowTurbans'],
  chengYuanzhi: ['Cheng Yuanzhi', 'yellowTurbans'],
  liJue: ['Li Jue', 'xiliang'],
  guoSi: ['Guo Si', 'xiliang'],
  fanChou: ['Fan Chou', 'xiliang'],
  zhangXiu: ['Zhang Xiu', 'xiliang'],
  huaXiong: ['Hua Xiong', 'xiliang'],
  hanSui: ['Han Sui', 'xiliang'],
  beigongBoyu: ['Beigong Boyu', 'xiliang'],
  zuLang: ['Zu Lang', 'tribes'],
  gongsunZan: ['Gongsun Zan', 'guards'],
  caiYang: ['Cai Yang', 'guards'],
  zhangRen: ['Zhang Ren', 'guards'],
  vanguardOfWei: ['Captain of Wei', 'guards'],
  vanguardOfShu: ['Captain of Shu', 'guards'],
  vanguardOfWu: ['Captain of Wu', 'guards'],
  cityGuard: ['City Captain', 'guards'],
  commanderyGuard: ['Commandery Captain', 'guards'],
  countyGuard: ['County Captain', 'guards'],
  pirateKing: ['Pirate King', 'pirates'],
  emberSnowman: ['Ember Snowman', 'snowmen'],
  iceSnowman: ['Ice Snowman', 'snowmen'],
  pineSnowman: ['Pine Snowman', 'snowmen'],
  moonSnowman: ['Moon Snowman', 'snowmen'],
  nightSnowman: ['Night Snowman', 'snowmen'],
} as const satisfies Record<string, readonly [name: string, people: People]>;
/** Captains of the bands that roam the world. They are no stronger than their men until they lead a whole band as its chief. */
const ofBands = {
  highwayman: ['Highwayman', 'rebels'],
  hillBandit: ['Hill Bandit', 'rebels'],
  blackMountain: ['Black Mountain Captain', 'rebels'],
  taishanRobber: ['Taishan Robber', 'rebels'],
  straggler: ['Turban Straggler', 'yellowTurbans'],
  whiteWave: ['White Wave Captain', 'yellowTurbans'],
  veteran: ['Turban Veteran', 'yellowTurbans'],
  deserter: ['Xiliang Deserter', 'xiliang'],
  qiangRaider: ['Qiang Raider', 'xiliang'],
  ironRider: ['Iron Rider', 'xiliang'],
} as const satisfies Record<string, readonly [name: string, people: People]>;

export type BandCaptain = keyof typeof ofBands;
export type Leader = keyof typeof named | BandCaptain;
const all = { ...named, ...ofBands };
const arts = Object.keys(all) as Leader[];
const captains = Object.keys(ofBands) as BandCaptain[];

export const isLeader = (art: string): art is Leader => art in all;
export const nameOfLeader = (art: Leader): string => all[art][0];
export const peopleOfLeader = (art: Leader): People => all[art][1];

/** As an enemy he fights like the chief of his people: 1201, 1202 … */
export const leader = (art: Leader) => 1201 + arts.indexOf(art);
/** A band's captain among equals fights like the infantry of his people: 1301, 1302 … */
export const captain = (art: BandCaptain) => 1301 + captains.indexOf(art);
export const leaders = arts.map((art) => ({ art, id: leader(art) }));
export const bandCaptains = captains.map((art) => ({ art, id: captain(art) }));
