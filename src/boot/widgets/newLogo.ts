import { assign } from '#engine/assign.ts';
import { BootBitmap } from './BootBitmap.ts';

export const logoPicture = 'ui/logo';

/** The game's sign. It stands in the same place before and after the login. */
export const newLogo = (): BootBitmap =>
  assign(new BootBitmap(logoPicture), { name: 'logo', width: 540, height: 335, top: 96, centerX: 0 });
