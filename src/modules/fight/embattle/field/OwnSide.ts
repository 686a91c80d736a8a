/*
 * Brings the player's positions in line with a formation. Each one is first opened or locked, then
 * given its hero or emptied, and touch is set last for those who stand there.
 */
import type { Formation } from '../data/Formation.ts';
import { positions } from '../data/lineUps.ts';
import type { Placed } from '../kinds/BattleKind.ts';
import { Side } from './Side.ts';

/** The player's half of the field, whose positions may be locked or barred. */
export class OwnSide extends Side {
  updateMyEmbattle(formation: Formation): void {
    const { kind, barred, isFixed, takesHeroes } = formation;
    const unitOf = ({ hero, troops, most }: Placed) => {
      const wing = kind.lentHero ? undefined : hero.getMyHeroFeatId();
      return { id: hero.id, level: hero.level, wing, troops, most };
    };
    for (const position of positions) {
      const { isUnlock, needLv } = formation.lockOf(position);
      // A locked position shows nobody, whatever the formation holds for it.
      const placed = isUnlock ? formation.placedAt(position) : undefined;
      if (isUnlock) this.panelAt(position).setOpen(!!placed || !takesHeroes, barred.includes(position));
      else this.panelAt(position).setLock(needLv);
      this.show(position, placed && unitOf(placed));
    }
    // Runs after the loop because `show` may have made new figures in it.
    for (const stand of this.shown) stand.touchArea.touchEnabled = !isFixed;
  }
}
