import { nameAndLevel } from '../../../fights/TargetCard.ts';
import { VersusView } from '../../../fights/VersusView.ts';
import type { FightVo } from '../../../records/FightVo.ts';

/** The sides of a fight on the map, with what it has done to their prosperity. */
export class MailReportAtkDetailUserView extends VersusView {
  constructor(private readonly fight: FightVo) {
    super();
    this.make();
  }

  refreshView(isOwnAttack: boolean): void {
    const { fight, leftSide, rightSide } = this;
    const [attacker, defender] = [fight.getOff(), fight.getDefe()];
    leftSide.showLord(attacker, attacker.getLeagueName() || attacker.sn, isOwnAttack);
    rightSide.showLord(defender, defender.getLeagueName(), !isOwnAttack);
    this.showFight(fight, isOwnAttack);
  }

  /** Also monsters then go by the name and the level that the report gives them. */
  setRightName(): void {
    const defender = this.fight.getDefe();
    this.rightSide.nameLb.markup = nameAndLevel(defender.getName(), defender.getLv());
  }
}
