import { Animation } from '#engine/animation/Animation.ts';
import { Film } from '#engine/animation/Film.ts';
import { MCUtils } from '#framework/animation/MCUtils.ts';

/** A figure by the name of its clip, and where it walks within the column. */
interface Walker {
  readonly clip: string;
  readonly x: number;
  readonly y: number;
}

const action = 'run';
/** Where the feet of a figure stand in its clip, from the left and from above. */
const foot = 100;
/** Milliseconds between two poses. */
export const stride = 80;

/** One film of many. All marching figures take the same time for their steps, so it goes round with any of them. */
function sideBySide(walkers: readonly Walker[], films: ReadonlyMap<string, Film>): Film {
  const motions = walkers.flatMap(({ clip, x, y }) => {
    const motion = films.get(clip)?.motion(action);
    if (!motion) return [];
    const parts = motion.parts.map((part) => ({
      ...part,
      keys: part.keys.map(([time, left, top, ...look]) => [time, left + x, top + y, ...look] as const),
    }));
    return { ...motion, parts };
  });
  const [first] = motions;
  const whole = first && { ...first, parts: motions.flatMap(({ parts }) => parts) };
  // Without any it is a film that lacks its animation, like each of those that are missing.
  return new Film('column', { animations: whole ? { [action]: whole } : {} });
}

/**
 * Figures that march together, drawn as one animation: there may be dozens of columns on the map, and a part for each figure
 * would cost every frame its share.
 */
export class Column extends Animation {
  override interval = stride;
  private walkers: readonly Walker[] = [];
  /** Films that have loaded. The column holds a reference to each. */
  private readonly films = new Map<string, Film>();

  constructor() {
    super();
    this.anchorX = this.anchorY = foot;
  }

  /** Puts the walkers side by side, from the lowest to the highest. They show when all are loaded. */
  muster(walkers: readonly Walker[]): void {
    this.dismiss();
    this.walkers = walkers;
    const clips = new Set(walkers.map(({ clip }) => clip));
    for (const clip of clips) {
      MCUtils.getInstance().loadEffect(clip, (film) => {
        if (walkers !== this.walkers) {
          MCUtils.getInstance().removeEffectRef(clip);
          return;
        }
        this.films.set(clip, film);
        void film.arrival?.then(() => this.march(walkers, clips.size));
        this.march(walkers, clips.size);
      });
    }
  }

  private march(walkers: readonly Walker[], clips: number): void {
    if (walkers !== this.walkers || this.films.size < clips) return;
    this.film = sideBySide(walkers, this.films);
    this.play(action, 0);
  }

  private dismiss(): void {
    this.walkers = [];
    this.film = undefined;
    for (const clip of this.films.keys()) MCUtils.getInstance().removeEffectRef(clip);
    this.films.clear();
  }

  override destroy(): void {
    this.dismiss();
    super.destroy();
  }
}
