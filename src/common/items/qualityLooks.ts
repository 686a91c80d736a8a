import type { Group } from '#engine/display/Group.ts';
import { App } from '#framework/App.ts';

type Names = Readonly<Partial<Record<number, string>>>;

const frames: Names = {
  1: 'v1_img_touxiangkuangbai_png',
  2: 'v1_img_touxiangkuanglv_png',
  3: 'v1_img_touxiangkuanglan_png',
  4: 'v1_img_touxiangkuangzi_png',
  5: 'v1_img_touxiangkuangjin_png',
  6: 'v1_img_touxiangkuangcheng_png',
  7: 'v1_img_touxiangkuanghong_png',
};

/** The frame of an icon. */
export const getFrameByQuality = (quality = 0): string => frames[quality] ?? 'v1_img_touxiangkuangputong_png';

const ofItems: Names = { 4: 'pzk_zise_001', 5: 'pzk_huanse_001', 6: 'cswpk_sas_sa_001', 7: 'pzk_hong_001' };
const ofRelics: Names = { 4: 'zjsq_db_sg2_001', 5: 'zjsq_db_sg_001' };

export const getEffByQuality = (quality = 0): string | undefined => ofItems[quality];
export const getArtEffByQuality = (quality = 0): string | undefined => ofRelics[quality];

/** What shines on a group now, if anything. */
type Shining = WeakMap<Group, string>;
const items: Shining = new WeakMap();
const relics: Shining = new WeakMap();

function shine(shining: Shining, group: Group, name: string | undefined, raised = 0, scale = 1): void {
  const old = shining.get(group);
  if (old === name) return;
  if (old !== undefined) App.SkeletonUtils?.removeEffect(group, old);
  if (name === undefined) shining.delete(group);
  else {
    shining.set(group, name);
    App.SkeletonUtils?.addUIEffect(group, name, 0, -raised, -1, { scaleX: scale, scaleY: scale, fromMiddle: true });
  }
}

/** The glow of rare things, on the group that holds their icon. Lower qualities have none. */
export const refreshQuailtyEffect = (group: Group, quality?: number): void =>
  shine(items, group, getEffByQuality(quality));
export const removeQualityEffect = (group: Group): void => shine(items, group, undefined);

export const refreshArtQuailtyEffect = (group: Group, quality?: number): void =>
  shine(relics, group, getArtEffByQuality(quality), 2, 1.25);
export const removeArtQualityEffect = (group: Group): void => shine(relics, group, undefined);
