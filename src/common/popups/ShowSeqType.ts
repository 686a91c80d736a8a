/** Kinds of popups that must not overlap. Of those that wait, the lowest shows first. */
export const ShowSeqType = {
  /** A new lord is told what has happened and who he is, before he gets his first reward. */
  GuideAnimationView: 1,
  Greeting: 2,
  /** A battle: it shows no popup, but all others wait for its end. */
  Fight: 3,
  FightResult: 4,
  ArenaResult: 5,
  AvartarLvup: 6,
  TaskReward: 7,
  UnlockModel: 8,
  LoginGiveHero: 9,
  LvBuView: 10,
  PlotCutscenes: 11,
  PlotDialog: 12,
  NewGuideDialong: 13,
  ChapterPass: 14,
} as const;

export type ShowSeqType = (typeof ShowSeqType)[keyof typeof ShowSeqType];
