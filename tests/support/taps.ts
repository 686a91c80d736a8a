import { vi } from 'vitest';
import { CommonListBase } from '#common/lists/CommonListBase.ts';
import { Tabs } from '#common/tabs/Tabs.ts';
import { Toast } from '#common/tips/Toast.ts';
import { Group } from '#engine/display/Group.ts';
import type { Part } from '#engine/display/Part.ts';
import { stage } from '#engine/display/Stage.ts';
import { restsAt } from '#engine/input/rest.ts';
import { List } from '#engine/scroll/List.ts';
import { RowLayout } from '#engine/scroll/RowLayout.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { Client } from './client.ts';
import { partNamed, partsOf } from './screen.ts';

/** The uppermost list that the player sees. */
export const topList = () =>
  partsOf(stage).findLast((part) => part instanceof CommonListBase) as CommonListBase<unknown>;

/**
 * A part by the names on the way to it, with places in lists: `listGrp/1/buyBtn` is the button in the second row. A row that
 * is out of view is brought into it.
 */
export function partAt(path: string): Part {
  let part: Part | undefined = stage;
  for (const step of path.split('/')) {
    const row: Part | undefined = /^\d+$/.test(step) ? rowOf(part, Number(step)) : undefined;
    part = row ?? (part instanceof Group ? partNamed(part, step) : undefined);
    if (!part) throw new Error(`There is no "${step}" of "${path}" to see`);
  }
  return part;
}

function rowOf(holder: Part, place: number): Part | undefined {
  const rows = holder instanceof CommonListBase ? holder.itemList : holder instanceof Tabs ? holder.list : holder;
  if (!(rows instanceof RowLayout || rows instanceof List)) return undefined;
  if (!rows.rowAt(place)) rows.scrollToIndex(place);
  return rows.rowAt(place);
}

/** Taps one after the other and lets each take effect: names of parts, or numbers for the rows of the uppermost list. */
export async function taps(client: Client, ...steps: readonly (string | number)[]): Promise<void> {
  for (const step of steps) {
    await client.tap(typeof step === 'string' ? step : (topList().itemList.rowAt(step) as Part));
    await client.wait(300);
  }
}

/** Whether another tap where the last one was would count for nothing. */
export function isSecondTapIgnored(): boolean {
  const { x, y } = stage.touches.lastSpot;
  return restsAt(stage.touches, x, y);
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
