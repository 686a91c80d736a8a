import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { HeroData } from '#modules/hero/hero/records/HeroData.ts';
import { LeagueConst } from '#modules/league/league/LeagueConst.ts';
import { idleTroops } from '../data/army.ts';
import { EmbattleType } from '../EmbattleConst.ts';
import { TroopsConfView } from './TroopsConfView.ts';

/** The same for the alliance's arena, which keeps numbers of its own for each hero and takes no troops of the city. */
export class FakeTroopsConfView extends TroopsConfView {
  protected override readonly help = 89;

  protected override troopsOf(hero: HeroData, position: number): number {
    const arena = modelOf(ControllerConst.League)?.arenaData;
    const isDefence = this.battleType === EmbattleType.LEAGUEARENADEFENCE;
    const stored = isDefence
      ? arena?.getMyDefenceHeroSoldierInArmor(hero.id, position)
      : arena?.getMyChallengeHeroSoldierInArmor(hero.id, position);
    return stored ?? hero.getTroopsMaxInArmor(position);
  }

  protected override give(hero: HeroData, _position: number, wanted: number): void {
    this.applyControllerFunc(
      ControllerConst.League,
      LeagueConst.CHANGE_LEAGUE_AREAN_TROOPS,
      hero.id,
      wanted,
      this.battleType,
    );
  }

  protected override get free(): readonly number[] {
    return idleTroops();
  }
}
