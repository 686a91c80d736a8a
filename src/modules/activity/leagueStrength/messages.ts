import type { AllianceContestBody } from '../allianceContests/messages.ts';

export interface LeagueStrengthBody extends AllianceContestBody {
  /** The alliance's power when the contest has ended. */
  score?: number;
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    UNIONSTRENGTH_REQ: Empty;
    UNIONSTRENGTH_RES: LeagueStrengthBody;
  }
}
