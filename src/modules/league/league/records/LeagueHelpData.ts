import type { HelpUpdate } from '../messages.ts';
import { LeagueHelpVo } from './LeagueHelpVo.ts';

/** Members who need help with their buildings and research. */
export class LeagueHelpData {
  helps: readonly LeagueHelpVo[] = [];
  /** 1 if the player can help somebody. */
  hasHelp = 0;

  updateLeagueHelpData({ helps, h = this.hasHelp }: HelpUpdate): void {
    if (helps) this.helps = helps.map((call) => new LeagueHelpVo(call)).filter((call) => !call.getIsFullHelpNum());
    this.hasHelp = h;
  }

  getHelpList = (): readonly LeagueHelpVo[] => this.helps;
  isHasHelp = (): boolean => this.hasHelp === 1;
}
