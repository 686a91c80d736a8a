import { PlatformAdapter } from '#boot/platform/PlatformAdapter.ts';

/** Widgets ask the channel to play their sounds, also where a test has started no client. */
globalThis.platform ??= new PlatformAdapter();
