import type { HeroData } from '#modules/hero/hero/records/HeroData.ts';
import { idleTroops } from '../data/army.ts';
import { kindOf } from '../kinds/kinds.ts';
import { TroopsConfView } from './TroopsConfView.ts';

/** The same for a battle that keeps numbers of its own for each hero and takes no troops of the city. */
export class FakeTroopsConfView extends TroopsConfView {
  protected override readonly help = 89;

  private get own() {
    return kindOf(this.battleType).ownTroops;
  }

  protected override troopsOf(hero: HeroData, position: number): number {
    return this.own?.of(hero.id, position) ?? hero.getTroopsMaxInArmor(position);
  }

  protected override give(hero: HeroData, _position: number, wanted: number): void {
    this.own?.set(hero.id, wanted);
  }

  protected override get free(): readonly number[] {
    return idleTroops();
  }
}
