export interface PlayOptions {
  /** Without end. Streamed music may pause for a moment where it begins again. */
  readonly loop?: boolean;
  /** 0 to 1. */
  readonly volume?: number;
  /** The sound has played to its end; not called after `stop`. */
  readonly onEnd?: () => void;
}

/** A sound that is playing. */
export interface SoundChannel {
  volume: number;
  /** Ends it for good. */
  stop(): void;
}

/** A loaded sound: the content of the resource manager's files of the kind "sound". */
export interface Sound {
  /** Plays from the beginning, beside what this and other sounds already play. */
  play(options?: PlayOptions): SoundChannel;
  /** Stops all its channels and frees it. */
  close(): void;
}
