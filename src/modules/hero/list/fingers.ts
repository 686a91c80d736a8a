import type { Finger } from '#framework/ids/GuideConst.ts';
import type { HeroModel } from '../hero/HeroModel.ts';
import { gear } from '../hero/neighbours.ts';
import type { HeroData } from '../hero/records/HeroData.ts';

/** Which fingers of the tutorial point at each of the listed heroes. */
export function fingersOf(model: HeroModel, heroes: readonly HeroData[]): (hero: HeroData) => Finger[] {
  const ofQuality = (quality: number) => heroes.find((hero) => hero.quality === quality);
  const targets: readonly (readonly [Finger, HeroData | undefined])[] = [
    // He may join only later.
    ['hero_cardview_skill', model.getHeroById(20042) ?? heroes[0]],
    ['hero_cardview_20008', model.getHeroById(20008)],
    ['hero_cardview_20029', model.getHeroById(20029)],
    ['hero_cardview_20007', model.getHeroById(20007)],
    ['hero_cardview_artifact1', heroes.find(({ id }) => gear.relics()?.getArtifactByHid(id))],
    ['hero_white_btn', ofQuality(1)],
    ['hero_lv_btn', ofQuality(2)],
    ['hero_lv1_btn', ofQuality(3)],
    ['hero_blue_btn', ofQuality(4)],
    ['hero_blue5_btn', ofQuality(6)],
    ['hero_wear', model.getWearGuideHero()],
    ['hero_list_1', heroes[0]],
    ['hero_list_2', heroes[1]],
  ];
  return (hero) => [
    ...(hero.canAdvanceQuality() ? (['hero_canexercise'] as const) : []),
    ...targets.filter(([, target]) => target === hero).map(([finger]) => finger),
  ];
}
