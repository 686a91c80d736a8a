/*
 * Puts the clip of a hero or a monster on show, running or frozen. Both entry methods look up a
 * figure and hand it to one shared step, which loads anew only when the model for that side
 * differs from the present one. The wing and the frozen state are kept in fields, so that a load
 * which ends later works with the values asked for last.
 */
import { HeroConfig } from '#modules/hero/hero/HeroConfig.ts';
import type { Figure } from '#modules/hero/hero/rows.ts';
import { NpcConfig } from '#modules/hero/monsters/NpcConfig.ts';
import { Action, FightInfluence } from '../../fight/FightConst.ts';
import { FightHeroAnim } from '../../fight/figure/FightHeroAnim.ts';

const largeScale = 1.5;

/** A figure that stands and waits. One who is shown again keeps his running clip. */
export class EmbattleHeroAnim extends FightHeroAnim {
  private wingId: number | undefined;
  private isFrozen = false;

  initAnimByHeroId(hero: number, side: FightInfluence, isFrozen = false, wing?: number): void {
    this.stand(HeroConfig.getHeroAnim(hero), side, isFrozen, wing);
    this.setScale(1);
  }

  /** A monster is drawn large only if its row has anchors for that. */
  initAnimByMonster(
    monster: number,
    isFrozen = false,
    side: FightInfluence = FightInfluence.RU,
    isLarge = false,
    wing?: number,
  ): void {
    const look = NpcConfig.getNpcAnim(monster);
    const { anchorbx: anchorx, anchorby: anchory } = NpcConfig.getMonster(monster) ?? {};
    const hasAnchors = anchorx !== undefined && anchory !== undefined;
    // Both anchors are needed: a row with `anchorbx` but no `anchorby` keeps scale 1 even with
    // `isLarge`. The spread makes a copy, so the configured look is left unchanged.
    const large = look && isLarge && hasAnchors ? { ...look, anchorx, anchory } : undefined;
    this.stand(large ?? look, side, isFrozen, wing);
    this.setScale(large ? largeScale : 1);
  }

  private stand(look: Figure | undefined, side: FightInfluence, isFrozen: boolean, wing: number | undefined): void {
    // Must be compared before the field is overwritten, or a new wing on a loaded clip would go
    // unnoticed.
    const hasOtherWing = wing !== this.wingId;
    this.wingId = wing;
    this.isFrozen = isFrozen;
    if (!look) this.release();
    else if (this.model !== (side === FightInfluence.LD ? look.modelleft : look.modelright)) {
      this.initData(look, side, () => {
        this.gotoAction(Action.StandM, -1, undefined, undefined, true);
        this.initWind(this.wingId);
        this.hold();
      });
    } else if (this.isLoaded) {
      // While the same model is still loading nothing is done here, since the load's callback
      // reads both fields.
      if (hasOtherWing) this.initWind(wing);
      this.hold();
    }
  }

  private hold(): void {
    if (this.isFrozen) this.pause();
    else this.resume();
  }
}
