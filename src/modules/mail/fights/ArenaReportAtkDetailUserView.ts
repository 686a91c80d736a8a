import type { VersusSide } from './SidePanel.ts';
import { type TroopSums, VersusView } from './VersusView.ts';

/** The sides of a fight in the modes where lords measure themselves against each other. */
export class ArenaReportAtkDetailUserView extends VersusView {
  constructor(fight: TroopSums, left: VersusSide, right: VersusSide, isOwnAttack: boolean) {
    super();
    this.make();
    this.leftSide.showSide(left, isOwnAttack);
    this.rightSide.showSide(right, !isOwnAttack);
    this.showFight(fight, isOwnAttack);
  }
}
