import type { Page } from 'playwright-core';

/** Small, because no graphics card draws it. */
export const phone = [320, 569] as const;

/** What is said of slow work, of a lost connection, and when a second passes while the lord is loaded anew. */
export const usual = /超时|网络连接已断开|^avatarModel.avatarInfo is null$/;

/** A finger on the glass, as soon as the place that the probe finds has come to rest. */
export async function tapAt(page: Page, place: string): Promise<void> {
  const found = await page.waitForFunction<[number, number]>(`probe.resting(${place})`).catch((cause) => {
    throw new Error(`${place} never came to rest, or something lies above it`, { cause });
  });
  await page.touchscreen.tap(...(await found.jsonValue()));
}

export const tap = (page: Page, part: string) => tapAt(page, `probe.target(${JSON.stringify(part)})`);
