import type { TalentSkillType } from '#framework/ids/TalentSkillType.ts';

/** What a talent skill is told when it is used. Most need nothing. */
export type TalentSkillUse =
  | {
      readonly talentSkill: typeof TalentSkillType.RESEXCHANGE;
      /** Resources that are given and taken, and how much is given. */
      readonly exFrom: number;
      readonly exTo: number;
      readonly exNum: number;
    }
  | {
      readonly talentSkill: typeof TalentSkillType.MINECHECK | typeof TalentSkillType.CITYCHECK;
      /** Name of the lord who is searched for. */
      readonly name: string;
    };
