import type { SkillType } from '#framework/ids/SkillType.ts';

/** A description whose places "{0}", "{1}" ... are filled by level. */
export interface Described {
  readonly desc: string;
  /** The values of each level: "0.04,2;0.05,3". */
  readonly descvalue?: string;
  /** A `SkillForm` for each place: "2;1". */
  readonly form?: string;
}

/** An animation on the battlefield. */
interface Played {
  readonly model?: string;
  readonly modeltype?: number;
  readonly anchorx: number;
  readonly anchory: number;
  readonly scale?: number;
  /** How hard the field shakes, and when: "2,0,300". */
  readonly shake?: string;
  readonly sound?: string;
  readonly leftmodel?: string;
  readonly leftmodelax?: number;
  readonly leftmodelay?: number;
  readonly rightmodel?: string;
  readonly rightmodelax?: number;
  readonly rightmodelay?: number;
}

/** A row of `skill_base`. */
export interface SkillRow extends Described, Played {
  readonly id: number;
  readonly name: string;
  readonly icon: string;
  /** What each level from 2 on brings, separated by "|". */
  readonly desclv?: string;
  /** What leaving each level costs: "1,31503:2|2,31503:4". */
  readonly cost?: string;
  /** One or more of `SkillKind`, separated by ",". */
  readonly kind: string;
  readonly skilltype: SkillType;
  /** A few words for the moment when its hero joins. */
  readonly descget: string;
  readonly type: number;
  /** Its rows of `skill_subskill`, separated by ";". */
  readonly skillid: string;
  readonly bullets?: string;
  readonly remote?: string;
  readonly hittime?: number;
}

/** A row of `skill_subskill` or `skill_effect`: what a skill does in battle. */
export interface EffectRow extends Played {
  readonly id: number;
  /** `SubSkillType`, for relics also `SubSkillArtifactType`. */
  readonly type: number;
  readonly value1: string;
  readonly judge: number;
  readonly bufficon?: string;
  readonly buffparm: number;
  readonly flytext?: string;
  readonly playmode: number;
}

export interface DeviceSkillRow extends Described {
  readonly name: string;
  readonly icon: string;
}
