/** Kinds of popups that must not overlap. Of those that wait, the lowest shows first. */
export const ShowSeqType = {
  /** A battle: it shows no popup, but all others wait for its end. */
  Fight: 1,
  FightResult: 2,
  ArenaResult: 3,
  AvartarLvup: 4,
  TaskReward: 5,
  UnlockModel: 6,
  LoginGiveHero: 7,
  LvBuView: 8,
  GuideAnimationView: 9,
  PlotCutscenes: 10,
  PlotDialog: 11,
  NewGuideDialong: 12,
  ChapterPass: 13,
} as const;

export type ShowSeqType = (typeof ShowSeqType)[keyof typeof ShowSeqType];
