// Men who lead others without being heroes. Map, lists and battle show each of them with this one look.
import { earth, jade, lacquer, lake, night, violet } from '../../core.ts';
import { black, brass, bronze, type HeroTraits, linen, patina, saffron, silver, sky, steel, white } from '../traits.ts';
import { type SnowNature, snowGiants } from './snowGiants.ts';

/** His people, and what he has of his own beside what its chief wears. */
type Leader = [people: string, look: Partial<HeroTraits>];
const scarred = { extras: ['cape', 'scar'] } as const;
const young = { age: 0, mood: 'proud', skin: 'fair', build: 1 } as const;
const old = { age: 2, mood: 'stern' } as const;

const snowman = (giant: SnowNature): Leader => {
  const { colours } = snowGiants[giant];
  return ['snowmen', { giant, cloth: colours, sash: colours, extras: [] }];
};

export const leaders: Record<string, Leader> = {
  // Rebels and robbers
  peiYuanshao: ['rebels', { hat: undefined, head: 'band', cloth: lacquer, sash: night, beard: 'forked', ...scarred }],
  gongDu: ['rebels', { hat: 'straw', cloth: night, sash: saffron, beard: 'drooping', weapon: 'glaive', build: 1.05 }],
  yanBaihu: ['rebels', { hat: 'whiteTiger', cloth: white, sash: lacquer, beard: 'chops', weapon: 'halberd' }],
  yangFeng: [
    'rebels',
    {
      hat: 'spike',
      cloth: white,
      sash: jade,
      metal: steel,
      armour: 'scale',
      beard: 'short',
      weapon: 'axe',
      build: 1.1,
    },
  ],
  hanXian: ['rebels', { hat: 'felt', cloth: linen, sash: lake, hair: 'grey', beard: 'forked', weapon: 'mace', ...old }],
  zhangYan: [
    'rebels',
    { hat: 'swallow', cloth: night, metal: black, armour: 'scale', beard: 'moustache', weapon: 'spear', ...young },
  ],
  duYuan: ['rebels', { hat: 'straw', armour: 'bare', sash: jade, beard: 'stubble', weapon: 'sabre', mood: 'sly' }],
  ouXing: ['rebels', { hat: undefined, head: 'loose', cloth: violet, beard: 'goatee', weapon: 'spear', build: 1.08 }],
  zangBa: [
    'rebels',
    { hat: 'spike', cloth: jade, metal: patina, armour: 'plate', beard: 'short', weapon: 'glaive', mood: 'stern' },
  ],

  // Teachers of the Way of Peace: each carries its staff
  heYi: ['yellowTurbans', { beard: 'short', armour: 'fur', sash: lake, build: 1.25 }],
  liuPi: ['yellowTurbans', { beard: 'drooping', sash: jade, build: 0.95, mood: 'sly' }],
  guanHai: [
    'yellowTurbans',
    { hat: undefined, head: 'turban', beard: 'whiskers', armour: 'bare', skin: 'red', build: 1.3, ...scarred },
  ],
  zhangMancheng: ['yellowTurbans', { beard: 'long', armour: 'scale', metal: brass, skin: 'tan', build: 1.15 }],
  boCai: ['yellowTurbans', { hat: 'wolf', beard: 'stubble', armour: 'fur', sash: night, build: 1.1 }],
  zhangBao: ['yellowTurbans', { hat: undefined, head: 'foldedCap', beard: 'strands', sash: violet, mood: 'stern' }],
  zhangLiang: [
    'yellowTurbans',
    { beard: 'moustache', hair: 'chestnut', armour: 'mirror', metal: bronze, extras: ['cape', 'paint'] },
  ],
  chengYuanzhi: ['yellowTurbans', { hat: undefined, head: 'turban', beard: 'bushy', armour: 'plate', metal: black }],

  // Xiliang and the steppe
  liJue: ['xiliang', { cloth: violet, metal: black, beard: 'forked', weapon: 'halberd', build: 1.15, ...scarred }],
  guoSi: [
    'xiliang',
    { hat: 'wolf', sash: violet, metal: steel, armour: 'fur', beard: 'drooping', weapon: 'serpent', build: 1 },
  ],
  fanChou: ['xiliang', { hat: 'spike', cloth: lacquer, sash: night, metal: bronze, beard: 'chops', weapon: 'mace' }],
  zhangXiu: [
    'xiliang',
    { hat: 'spike', cloth: lake, sash: white, metal: silver, beard: 'moustache', weapon: 'spear', ...young },
  ],
  huaXiong: ['xiliang', { hat: 'bear', cloth: lacquer, metal: black, skin: 'red', beard: 'whiskers', ...scarred }],
  hanSui: [
    'xiliang',
    { hat: 'spike', cloth: violet, sash: saffron, hair: 'grey', beard: 'long', weapon: 'spear', build: 1, ...old },
  ],
  beigongBoyu: [
    'xiliang',
    { hat: 'leopard', cloth: sky, armour: 'fur', skin: 'brown', beard: 'curled', extras: ['cape', 'earrings'] },
  ],

  // The hills of the south
  zuLang: ['tribes', { hat: 'knot', cloth: lake, armour: 'bare', beard: 'stubble', build: 1.15, ...scarred }],

  // Generals of other lords
  gongsunZan: ['guards', { cloth: white, sash: lake, metal: silver, beard: 'moustache', weapon: 'spear', ...young }],
  caiYang: ['guards', { cloth: night, metal: steel, hair: 'white', beard: 'short', ...old }],
  zhangRen: ['guards', { cloth: jade, sash: saffron, metal: patina, beard: 'goatee', mood: 'fierce', build: 1 }],

  // Captains of the bands that roam the world
  highwayman: [
    'rebels',
    { hat: 'kerchief', cloth: earth, armour: 'bare', beard: 'stubble', weapon: 'sabre', build: 1 },
  ],
  hillBandit: ['rebels', { hat: 'wolf', cloth: lacquer, beard: 'short', build: 1.1 }],
  blackMountain: [
    'rebels',
    { hat: 'spike', cloth: night, metal: black, armour: 'scale', beard: 'drooping', weapon: 'sword', build: 1.1 },
  ],
  taishanRobber: ['rebels', { hat: undefined, head: 'loose', cloth: jade, armour: 'bare', weapon: 'mace', ...scarred }],
  straggler: ['yellowTurbans', { armour: 'bare', beard: 'stubble', skin: 'tan', build: 1 }],
  whiteWave: ['yellowTurbans', { cloth: white, sash: sky, beard: 'short', build: 1.1 }],
  veteran: ['yellowTurbans', { armour: 'plate', metal: brass, hair: 'grey', beard: 'bushy', ...old }],
  deserter: ['xiliang', { cloth: violet, armour: 'fur', beard: 'stubble', weapon: 'halberd', build: 1 }],
  qiangRaider: [
    'xiliang',
    { hat: 'felt', cloth: sky, armour: 'fur', skin: 'brown', beard: 'drooping', weapon: 'spear' },
  ],
  ironRider: ['xiliang', { hat: 'spike', cloth: violet, metal: black, beard: 'none', weapon: 'spear', ...scarred }],

  // Captains of realms and cities
  vanguardOfWei: ['guards', { cloth: lake, sash: night, metal: steel, beard: 'moustache', weapon: 'spear' }],
  vanguardOfShu: ['guards', { cloth: jade, sash: saffron, metal: steel, beard: 'goatee', weapon: 'spear' }],
  vanguardOfWu: ['guards', { cloth: lacquer, sash: white, metal: steel, beard: 'short', weapon: 'halberd' }],
  cityGuard: ['guards', { cloth: violet, metal: silver, beard: 'forked' }],
  commanderyGuard: ['guards', { cloth: night, metal: bronze, beard: 'drooping', build: 1.1 }],
  countyGuard: ['guards', { cloth: linen, metal: black, armour: 'scale', beard: 'none', ...young }],

  pirateKing: [
    'pirates',
    { hat: 'alligator', cloth: night, weapon: 'twin', sash: saffron, beard: 'forked', ...scarred },
  ],

  emberSnowman: snowman('fire'),
  iceSnowman: snowman('water'),
  pineSnowman: snowman('wood'),
  moonSnowman: snowman('light'),
  nightSnowman: snowman('dark'),
};
