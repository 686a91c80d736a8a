import { clock } from '../clock.ts';
import { appLife } from '../device/appLife.ts';

/** What many sounds at once may reach together: beyond full scale the device would cut them off, which crackles. */
const ceiling = 0.97;
/** Up to here all is played as it is; what lies above is rounded off. */
const knee = 0.6;
/** Times full scale that is still rounded off. Six strong sounds in the same moment reach about four. */
const most = 8;

export function rounded(level: number): number {
  const size = Math.abs(level);
  if (size <= knee) return level;
  return Math.sign(level) * (knee + (ceiling - knee) * Math.tanh((size - knee) / (ceiling - knee)));
}

/** A curve takes levels from -1 to 1 only, so they are made small before it. */
function limiter(context: AudioContext): AudioNode {
  const input = new GainNode(context, { gain: 1 / most });
  // Between two points it is drawn straight, which is off by less than 16 bits can tell.
  const steps = 2049;
  const curve = Float32Array.from({ length: steps }, (_, at) => rounded(((2 * at) / (steps - 1) - 1) * most));
  input.connect(new WaveShaperNode(context, { curve })).connect(context.destination);
  return input;
}

/** Milliseconds after which a short sound would seem to belong to something else. */
const latest = 300;
/** The last short sound that was asked for while the audio waited. */
let late: { readonly play: () => void; readonly asked: number } | undefined;

/**
 * While the audio waits no short sound begins: after a call all of them would be heard at once. Only the click of the touch that
 * wakes it still comes.
 */
export function playLate(play: () => void): void {
  late = { play, asked: clock.now() };
}

function playWaiting(): void {
  if (late && clock.now() - late.asked < latest) late.play();
  late = undefined;
}

export interface Mixer {
  readonly context: AudioContext;
  /** Where every sound goes in. */
  readonly input: AudioNode;
}

let made: Mixer | undefined;

/**
 * All sounds meet here, music too: some phones ignore the volume of an audio element. Until the player touches the page
 * browsers keep all audio waiting, and some do so again after a call; then music is heard from its beginning.
 */
export function mixer(): Mixer {
  if (made) return made;
  const context = new AudioContext({ latencyHint: 'interactive' });
  const wake = () => {
    if (context.state !== 'running')
      void context
        .resume()
        .then(playWaiting)
        .catch(() => undefined);
  };
  for (const touch of ['pointerdown', 'pointerup', 'keydown']) addEventListener(touch, wake, { capture: true });
  appLife.on('resume', wake);
  made = { context, input: limiter(context) };
  return made;
}

/** A volume of its own for a sound. */
export function volumeKnob(volume: number): { readonly node: GainNode; fade(volume: number, seconds?: number): void } {
  const { context, input } = mixer();
  const node = new GainNode(context, { gain: volume });
  node.connect(input);
  return {
    node,
    fade(to, seconds = 0) {
      const { gain } = node;
      const now = context.currentTime;
      gain.cancelScheduledValues(now);
      gain.setValueAtTime(gain.value, now);
      gain.linearRampToValueAtTime(to, now + seconds);
    },
  };
}
