import { AwardState } from '#framework/ids/AwardState.ts';

/** For lists that lead to their first reward that can be claimed. */
export const canClaim = ({ awardState }: { readonly awardState: AwardState }): boolean =>
  awardState === AwardState.CAN_GET;

/** How it stands with a reward that is reached first and claimed then. `otherwise`: while it is neither. */
export const claimState = (isClaimed: boolean, isReached: boolean, otherwise: AwardState = AwardState.CANNOT_GET) =>
  isClaimed ? AwardState.HAVE_GOT : isReached ? AwardState.CAN_GET : otherwise;
