import { Emitter } from '../Emitter.ts';

interface AppLifeEvents {
  /** The player has left the app, but it may come back. */
  pause: undefined;
  resume: undefined;
  /** The device has a network again. */
  online: undefined;
}

/** Whether the client is in the foreground. A page tells it by itself; a shell calls `setActive`. */
class AppLife extends Emitter<AppLifeEvents> {
  isActive = true;

  setActive(isActive: boolean): void {
    if (this.isActive === isActive) return;
    this.isActive = isActive;
    this.emit(isActive ? 'resume' : 'pause');
  }
}

export const appLife = new AppLife();

if (typeof document !== 'undefined') {
  document.addEventListener('visibilitychange', () => appLife.setActive(!document.hidden));
}
globalThis.addEventListener?.('online', () => appLife.emit('online'));
