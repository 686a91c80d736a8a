import { AwardState } from '#framework/ids/AwardState.ts';

/** How it stands with a reward that is reached first and claimed then. `otherwise`: while it is neither. */
export const claimState = (isClaimed: boolean, isReached: boolean, otherwise: AwardState = AwardState.CANNOT_GET) =>
  isClaimed ? AwardState.HAVE_GOT : isReached ? AwardState.CAN_GET : otherwise;
