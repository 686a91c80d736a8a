import type { FunctionOf } from '#framework/BaseController.ts';
import type { FightController } from './FightController.ts';

type FunctionId<Form> = FunctionOf<'Fight', Form>;

export const FightConst = {
  openFightView: 1 as FunctionId<() => void>,
  closeFightView: 2 as FunctionId<() => void>,
  playReport: 3 as FunctionId<FightController['playReport']>,
  /** Opens the scene for developers, who type the armies that shall fight. */
  playReportTest: 4 as FunctionId<() => void>,
  GET_RPT_REQ: 5 as FunctionId<(attackers: string, defenders: string) => void>,
} as const;

/** The two sides of the field: the viewer's at the lower left, the other at the upper right. */
export const FightInfluence = { LD: 1, RU: 2 } as const;
export type FightInfluence = (typeof FightInfluence)[keyof typeof FightInfluence];

/** Where a figure looks: up the screen, sideways, down. */
export const FightDir = { T: 1, M: 2, D: 3 } as const;
export type FightDir = (typeof FightDir)[keyof typeof FightDir];

/** Kinds of fights that are shown in a way of their own. `Guide` is the tutorial's first battle. */
export const FightType = { Boss: 18, Guide: 22, MulitBoss: 23 } as const;

export const FightAct = {
  SKILL: 1,
  EFFECT: 2,
  CLEAN_EFFECT_MULIT: 4,
  SHIELD_CURE: 5,
  SHIELD_HIT: 6,
  SUCK_BLOOD: 7,
  ANGER: 8,
  TAKE_DAMAGE: 9,
  REFLEX: 10,
} as const;
export type FightAct = (typeof FightAct)[keyof typeof FightAct];

/** The table in which an effect stands: `skill_subskill` or `skill_effect`. */
export const SkillEffectType = { Hero: 0, Artifact: 1 } as const;
export type SkillEffectType = (typeof SkillEffectType)[keyof typeof SkillEffectType];

/** Effects of artifacts that the client treats apart. */
export const SubSkillArtifactType = { FAINT: 17 } as const;

/** The layer of an effect: among the figures, above the dark of an anger pause, on a figure, above all figures. */
export const FightAnimType = { OBJ: 1, BLACK: 2, BUFF: 3, SKILL: 4 } as const;
export type FightAnimType = (typeof FightAnimType)[keyof typeof FightAnimType];

/** What the clip of a figure can play. A is the wind-up, B the strike. */
export const Action = {
  StandU: 'stand_u',
  StandM: 'stand_m',
  StandD: 'stand_d',
  MoveU: 'move_u',
  MoveM: 'move_m',
  MoveD: 'move_d',
  AttackAU: 'attack_a_u',
  AttackAM: 'attack_a_m',
  AttackAD: 'attack_a_d',
  AttackBU: 'attack_b_u',
  AttackBM: 'attack_b_m',
  AttackBD: 'attack_b_d',
  AngerA: 'anger_a_m',
  AngerB: 'anger_b_m',
  RoundA: 'round_a_m',
  RoundB: 'round_b_m',
  Die: 'die_m',
  HurtU: 'hurt_u',
  HurtM: 'hurt_m',
  HurtD: 'hurt_d',
} as const;
export type Action = (typeof Action)[keyof typeof Action];
