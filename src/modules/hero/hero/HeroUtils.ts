import { splitMuilt, toPairList } from '#common/cells/pairs.ts';
import { type NamedValue, namedValues } from '#modules/equip/attributes/AttrVo.ts';
import { HeroConfig } from './HeroConfig.ts';
import * as looks from './HeroLookRules.ts';
import type { HeroRecord } from './messages.ts';
import { modelOfHeroes } from './neighbours.ts';
import { FetterVo } from './records/FetterVo.ts';
import type { HeroData } from './records/HeroData.ts';
import * as attributes from './rules/attributes.ts';
import { getArmyCarry, getHeroCarry } from './rules/carry.ts';
import * as levels from './rules/levels.ts';
import * as orders from './rules/orders.ts';

/** A hero's experience (`b`, `a`) and level (`z`, `y`) before and after a battle that gave him `e`. */
type HeroExp = Readonly<Record<'i' | 'e' | 'b' | 'a' | 'z' | 'y', number>>;

const restrained = (nature: number): number => Number(HeroConfig.nature[nature]?.restrain);

/** All that is reckoned about heroes, and their pictures. The parts stand in `rules/`. */
export const HeroUtils = {
  ...attributes,
  ...levels,
  ...looks,
  ...orders,
  getHeroCarry,
  getArmyCarry,

  /** A main attribute of this value reaches the rim of the radar. */
  HeroBaseAttrMax: 160,

  /** A record of its own for a hero of whom the server tells: another player's, or one as he was before. */
  heroOf(record: HeroRecord): HeroData | undefined {
    const hero = attributes.getHeroDataByDB(record.id);
    hero?.initDataByServer(record);
    return hero;
  },

  getAualityAdvParam: (quality: number) => HeroConfig.rules.qualityStep(quality),
  getSoulAdvParam: (star: number) => HeroConfig.rules.starStep(star),
  getSkillOpen: (place: number) => HeroConfig.rules.skillOpening(place),
  getOpenEquipByKind: (kind: number) => HeroConfig.rules.gearOpening(kind),
  getHeroQualityAttrParam: (hero: number, quality: number) => HeroConfig.rules.qualityBonus(hero, quality),

  /** The attributes that his advances raise. */
  getAdvanceAttrs: (hero: number): number[] => HeroConfig.rules.qualityBonus(hero, 2).map(({ k }) => k),

  /** Reads a cell such as "201:16;202:4". */
  getAttributes: (cell: string | undefined): NamedValue[] => namedValues(toPairList(cell)),

  getHeroFetter: FetterVo.of,
  getIsCanFetter: (fetter: FetterVo | undefined): boolean => fetter?.canReachTarget() ?? false,

  /** 1: nature `a` restrains `b`; 2: `b` restrains `a`; else 0. */
  getRestriction(a: number, b: number): 0 | 1 | 2 {
    if (a === b) return 0;
    if (restrained(a) === b) return 1;
    return restrained(b) === a ? 2 : 0;
  },

  /** For the result of a battle that gives no experience, from positions and heroes: "1:20001;4:20008". */
  getFakeHeroExpData: (formation: string): HeroExp[] =>
    splitMuilt(formation, ';', ':')
      .flatMap(([, id]) => modelOfHeroes()?.getHeroById(Number(id)) ?? [])
      .map(({ id, exp, level }) => ({ i: id, e: 0, b: exp, a: exp, z: level, y: level })),
};
