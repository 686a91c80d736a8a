import type { FileEntry } from '../resource/config.ts';

export interface PlayOptions {
  /** Without end. */
  readonly loop?: boolean;
  /** 0 to 1. */
  readonly volume?: number;
  /** Speed, and with it the pitch; 1 as it was recorded. Streamed music takes no notice of it. */
  readonly rate?: number;
}

/** A sound that is playing. */
export interface SoundChannel {
  /** Brings it to another volume, at once or in so many seconds. */
  fade(volume: number, seconds?: number): void;
  /** Ends it for good, at once or after it has faded for so many seconds. */
  stop(seconds?: number): void;
}

/** A loaded sound: the content of the resource manager's files of the kind "sound". */
export interface Sound {
  /** Plays from the beginning, beside what this and other sounds already play. */
  play(options?: PlayOptions): SoundChannel;
  /** Stops all its channels and frees it. */
  close(): void;
}

/** Makes the sound of a file which the device itself gets at its address. */
export type MakeSound = (file: FileEntry) => Promise<Sound>;
