import { beforeEach, expect, test } from 'vitest';
import { clock } from '#engine/clock.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ActivityVo } from '#modules/activity/activity/ActivityVo.ts';
import { LeagueMemberVo } from '#modules/league/league/records/LeagueMemberVo.ts';
import { startClient } from '#tests/support/client.ts';
import { loadedModel } from '#tests/support/models.ts';

const [minute, hour] = [60_000, 3_600_000];
let now: number;
beforeEach(async () => {
  await startClient({ account: 'new' });
  now = clock.date() - 3 * hour;
  loadedModel(ControllerConst.Avatar).csTime = 3 * hour;
});

test('on a device whose clock is three hours fast, the moments of the server are not three hours ago', () => {
  const event = Object.assign(new ActivityVo(), { rt: now + minute });
  const member = new LeagueMemberVo({ aid: 1, t: now - 5 * minute } as never);
  expect([event.getActivityRemoveLeftCD(), member.getLastLoginTips()]).toEqual([60, App.tr(5007, 5)]);
});
