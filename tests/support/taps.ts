import { vi } from 'vitest';
import { CommonListBase } from '#common/lists/CommonListBase.ts';
import { Toast } from '#common/tips/Toast.ts';
import type { Part } from '#engine/display/Part.ts';
import { stage } from '#engine/display/Stage.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { Client } from './client.ts';
import { partsOf } from './screen.ts';

/** The uppermost list that the player sees. */
export const topList = () =>
  partsOf(stage).findLast((part) => part instanceof CommonListBase) as CommonListBase<unknown>;

/** Taps one after the other and lets each take effect: names of parts, or numbers for the rows of the uppermost list. */
export async function taps(client: Client, ...steps: readonly (string | number)[]): Promise<void> {
  for (const step of steps) {
    await client.tap(typeof step === 'string' ? step : (topList().itemList.rowAt(step) as Part));
    await client.wait(300);
  }
}

/** Opens what stands behind “All” over the city, with all signs that have no place there. */
export async function showAllSigns(client: Client): Promise<void> {
  App.ViewManager.open(ViewConst.HomeActIconView);
  await client.wait(50);
}

/** The toasts from now on. */
export function toasts(): string[] {
  const said: string[] = [];
  vi.spyOn(Toast, 'showTipsDownToUp').mockImplementation((text = '') => void said.push(text));
  return said;
}
