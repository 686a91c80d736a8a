import type { HelpUpdate } from '../messages.ts';
import { LeagueHelpVo } from './LeagueHelpVo.ts';

/** Members who need help with their buildings and research. */
export class LeagueHelpData {
  /** Absent until the list has come: the model asks only whether there is one. */
  helps: readonly LeagueHelpVo[] | undefined;
  /** 1 if the player can help somebody. */
  hasHelp = 0;

  updateLeagueHelpData({ helps, h = this.hasHelp }: HelpUpdate): void {
    if (helps) this.helps = helps.map((call) => new LeagueHelpVo(call)).filter((call) => !call.getIsFullHelpNum());
    this.hasHelp = h;
  }

  getHelpList = (): readonly LeagueHelpVo[] | undefined => this.helps;
  isHasHelp = (): boolean => this.hasHelp === 1;
}
