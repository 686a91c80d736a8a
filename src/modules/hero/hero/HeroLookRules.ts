import { splitMuilt } from '#common/cells/pairs.ts';
import { qualityOfGrade } from '#common/look/colours.ts';
import { App } from '#framework/App.ts';
import { HeroConfig } from './HeroConfig.ts';

/** Picks the picture for a value that counts from 1. */
const picture =
  (names: readonly string[], other = '') =>
  (value: number | undefined): string =>
    names[(value ?? 0) - 1] ?? other;

const byRarity = (names: readonly string[], other?: string) => (hero: number) =>
  picture(names, other)(HeroConfig.getInfo(hero)?.star);

const plainFrame = 'v1_img_touxiangkuangputong_png';
const qualityFrames = [
  'v1_img_touxiangkuangbai_png',
  'v1_img_touxiangkuanglv_png',
  'v1_img_touxiangkuanglan_png',
  'v1_img_touxiangkuangzi_png',
  'v1_img_touxiangkuangcheng_png',
  'v1_img_touxiangkuanghong_png',
];
const lastFramedQuality = 16;

export const getHeroIconFrameByQuality = (quality: number): string =>
  (quality >= 1 && quality <= lastFramedQuality && qualityFrames[qualityOfGrade(quality)]) || plainFrame;

/** The frame of his head. */
export const getHeroHeadBg = byRarity(
  ['v1_img_touxiangkuanglan_png', 'v1_img_touxiangkuangzi_png', 'v1_img_touxiangkuangjin_png'],
  plainFrame,
);

/** The frame of his card. */
export const getHeroFrameByQuality = byRarity(
  ['v1_img_pinzhikuang5_png', 'v1_img_pinzhikuang_png', 'v1_img_pinzhikuang7_png'],
  'v1_img_pinzhikuang4_png',
);

/** The backdrop of his page. */
export const getHeroImgBgByQuality = byRarity(
  ['v1_bg_jmbj_blue_jpg', 'v1_bg_jmbj_purple_jpg', 'v1_bg_jmbj_yellow_jpg'],
  'v1_bg_jmbj_blue_jpg',
);

/** The badge of his rarity. */
export const getHeroXrImgById = byRarity(['bjt_img_xr_png', 'bjt_img_xsr_png', 'bjt_img_xssr_png']);

export const getHeroMarkByKind = picture(
  ['v1_img_daobing_png', 'v1_img_qibing_png', 'v1_img_qiangbing_png', 'v1_img_moushi_png'],
  'v1_img_daobing_png',
);

export const getSmallKindImg = picture(['zd_img_bz1_png', 'zd_img_bz3_png', 'zd_img_bz2_png', 'zd_img_bz4_png']);

/** For the corner of an icon. */
export const getBackImgByNature = picture([
  'v1_img_dj_huo_png',
  'v1_img_dj_shui_png',
  'v1_img_dj_mu_png',
  'v1_img_dj_guang_png',
  'v1_img_dj_an_png',
]);

/** For his page. */
export const getNatureImg = picture([
  'bjt_img_huo_png',
  'bjt_img_shui_png',
  'bjt_img_mu_png',
  'bjt_img_jin_png',
  'bjt_img_tu_png',
]);

/** The ring round his head in battle. */
export const getCircleNatureBg = picture([
  'zd_img_txkhong_png',
  'zd_img_txklan_png',
  'zd_img_txklv_png',
  'zd_img_txkhuang_png',
  'zd_img_txkzi_png',
]);

export const getQualityPlusStr = (quality: number): string => (quality > 1 ? `+${quality - 1}` : '');

/** "Guan Yu +3": lines don't break before the number. `plus` is empty for a hero who has not advanced. */
export const withPlus = (name: string, plus: string): string => (plus ? `${name}\u00a0${plus}` : name);

export const getNatureName = (nature: number): string =>
  splitMuilt(HeroConfig.getInitValueByKey('natureTxt'), ';', ',').find(([of]) => Number(of) === nature)?.[1] ?? '';

const skillTitles = [10028, 10029, 10030, 10031];
export const getSkillTitleByIdx = (place: number): string => (skillTitles[place] ? App.tr(skillTitles[place]) : '');
