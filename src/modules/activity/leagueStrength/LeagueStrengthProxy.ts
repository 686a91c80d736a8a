import { AllianceContestProxy } from '../allianceContests/AllianceContestProxy.ts';
import type { LeagueStrengthController } from './LeagueStrengthController.ts';

export class LeagueStrengthProxy extends AllianceContestProxy<LeagueStrengthController> {
  claimPlace = () => this.claimPlaceBy('UNIONSTRENGTH');
}
