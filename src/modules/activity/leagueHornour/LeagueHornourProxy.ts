import { AllianceContestProxy } from '../allianceContests/AllianceContestProxy.ts';
import type { LeagueHornourController } from './LeagueHornourController.ts';

export class LeagueHornourProxy extends AllianceContestProxy<LeagueHornourController> {
  claimPlace = () => this.claimPlaceBy('UNIONGLORY');
}
