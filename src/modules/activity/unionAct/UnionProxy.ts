import { AllianceContestProxy } from '../allianceContests/AllianceContestProxy.ts';
import type { UnionController } from './UnionController.ts';

export class UnionProxy extends AllianceContestProxy<UnionController> {
  claim = (id: number) => this.act('UNION_ACT_REQ', { id });
  claimPlace = () => this.claimPlaceBy('UNION_ACT_RANK');
}
