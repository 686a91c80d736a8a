import { Log } from '../Log.ts';

/**
 * The bridge to the native app around the client. Both sides call each other by name, with one text. The app puts an
 * object `nativeShell` with `call(name, text)` into the page before it starts, and itself calls `fromNativeShell(name,
 * text)`.
 */
interface NativeShell {
  call(name: string, text: string): void;
}

declare global {
  var nativeShell: NativeShell | undefined;
  var fromNativeShell: ((name: string, text: string) => void) | undefined;
}

const callbacks = new Map<string, (text: string) => void>();

export const shell = {
  /** Calls a function of the shell. Nothing comes back: a result arrives later through a callback. */
  call(name: string, text = ''): void {
    if (globalThis.nativeShell) globalThis.nativeShell.call(name, text);
    else Log.trace('There is no native shell to call:', name, text);
  },

  /** Registers the callback of a name; another one takes its place. */
  on(name: string, callback: (text: string) => void): void {
    callbacks.set(name, callback);
  },
};

globalThis.fromNativeShell = (name, text) => {
  const callback = callbacks.get(name);
  if (!callback) return Log.warn('The native shell calls what nobody has registered:', name);
  try {
    callback(text);
  } catch (error) {
    Log.error(`The callback "${name}" of the native shell failed:`, error);
  }
};
