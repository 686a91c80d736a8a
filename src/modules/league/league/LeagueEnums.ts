/** The small enumerations of alliances. `LeagueFT`, `LeagueJobId` and `LWarCategory` stand in `framework/ids/`. */

type Member<Enumeration> = Enumeration[keyof Enumeration];

/** What a job may do; each is a column of `league_base`. */
export const LeaguePower = {
  /** Rename the alliance. */
  power1: 'power1',
  /** Write the notice, and change who may join. */
  power2: 'power2',
  power3: 'power3',
  power4: 'power4',
  /** Place and dismantle buildings. */
  power5: 'power5',
  /** Send mail to all members. */
  power6: 'power6',
  /** Invite in the world's chat. */
  power7: 'power7',
  power8: 'power8',
  /** See that applications wait. */
  power9: 'power9',
  power10: 'power10',
  /** See who is online. */
  power11: 'power11',
  /** Allot welfare. */
  power12: 'power12',
  /** Be told of buildings that can be placed, and open the invasion trial. */
  power13: 'power13',
} as const;
export type LeaguePower = Member<typeof LeaguePower>;

/** A job may appoint to any job (1), expel (2), appoint up to deputy (3), appoint up to elite (4). */
export const LeaguePersonnel = { Personnel1: 1, Personnel2: 2, Personnel3: 3, Personnel4: 4 } as const;
export type LeaguePersonnel = Member<typeof LeaguePersonnel>;

/** What a push about membership tells. */
export const LeagueManageType = { Approval: 0, Join: 1, Kick: 2, Reject: 3, Invitation: 4 } as const;
export type LeagueManageType = Member<typeof LeagueManageType>;

/** The entries of the management screen. `InvitationW` invites in the world's chat, `Out` leaves. */
export const LeagueManage = {
  ApplayList: 1,
  Invitation: 2,
  InvitationW: 3,
  JoinSetting: 4,
  Mail: 5,
  Name: 6,
  Flag: 7,
  LeagueList: 8,
  Out: 9,
} as const;
export type LeagueManage = Member<typeof LeagueManage>;

/** Columns by which members are sorted. */
export const LeagueAttrType = { Job: 1, Lv: 2, Strength: 3, Dedicate: 4, State: 5 } as const;
export type LeagueAttrType = Member<typeof LeagueAttrType>;

/** Goods whose limit counts for the whole alliance, and for each member. */
export const LeagueShopType = { LEAGUE: 1, PERSONAL: 2 } as const;
export type LeagueShopType = Member<typeof LeagueShopType>;

/** `bartizan` is the watchtower. */
export const LeagueBuildType = { fort: 6, bartizan: 7, mine: 8, depot: 9 } as const;
export type LeagueBuildType = Member<typeof LeagueBuildType>;

export const LeagueButtonType = {
  Science: 1,
  Shop: 2,
  Help: 3,
  Welfare: 4,
  Treasure: 5,
  Arena: 6,
  Builds: 7,
  Active: 8,
} as const;
export type LeagueButtonType = Member<typeof LeagueButtonType>;

/** The buttons of the main screen, in their order. */
export const LEAGUEBUTTONS: readonly (LeagueButtonType | undefined)[] = Object.values(LeagueButtonType);
