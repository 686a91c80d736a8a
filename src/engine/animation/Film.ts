import { Log } from '../Log.ts';
import type { AnimationEntry, Motion } from '../resource/config.ts';
import { Track } from './Track.ts';

/** One animation of a film. */
export interface Sequence extends Pick<Motion, 'time' | 'loop'> {
  readonly labels: readonly (readonly [name: string, time: number])[];
  /** From below to above. */
  readonly tracks: readonly Track[];
}

/** Stands in for what is missing: it shows nothing and ends soon, so that whoever waits for its end goes on. */
const nothing: Sequence = { time: 100, labels: [], tracks: [] };

/** What lies under the name of an effect or a figure: its animations, such as "bf" or "attack_a_m". All players share it. */
export class Film {
  readonly name: string;
  /** Ends when data that could not be had at first have come: then its animations begin anew. */
  arrival: Promise<void> | undefined;
  private motions: AnimationEntry['animations'];
  private readonly sequences = new Map<string, Sequence>();

  constructor(name: string, { animations }: Pick<AnimationEntry, 'animations'>) {
    this.name = name;
    this.motions = animations;
  }

  /** Takes the data that have come late. */
  fill({ animations }: Pick<AnimationEntry, 'animations'>): void {
    this.arrival = undefined;
    this.motions = animations;
    this.sequences.clear();
  }

  /** Read when it is first played. */
  sequence(name: string): Sequence {
    const known = this.sequences.get(name);
    if (known) return known;
    const sequence = this.read(name);
    this.sequences.set(name, sequence);
    return sequence;
  }

  /** A motion as it stands in the data, for those who make one film of several. */
  motion(name: string): Motion | undefined {
    const motion = this.motions[name];
    return typeof motion === 'string' ? this.motion(motion) : motion;
  }

  private read(name: string): Sequence {
    const motion = this.motion(name);
    if (!motion) {
      Log.warn(`"${this.name}" has no animation "${name}"`);
      return nothing;
    }
    const { time, loop, labels = {}, parts } = motion;
    return { time, loop, labels: Object.entries(labels), tracks: parts.map((part) => new Track(part)) };
  }
}
