import type { Page } from 'playwright-core';

/** Small, because no graphics card draws it. */
export const phone = [320, 569] as const;

/** What is said of slow work, of a lost connection, and when a second passes while the lord is loaded anew. */
export const usual = /超时|网络连接已断开|^avatarModel.avatarInfo is null$/;

/** A finger on the glass, as soon as the part is there. */
export async function tap(page: Page, part: string): Promise<void> {
  const place = await page.waitForFunction<[number, number]>(`probe.find(${JSON.stringify(part)})`);
  await page.touchscreen.tap(...(await place.jsonValue()));
}
