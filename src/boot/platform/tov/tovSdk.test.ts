/*
 * Tests the shared SDK functions without an adapter, against a `TovSdk` made of mocks. The
 * functions find it as a global and find the game's services on `client`, so both are filled for a
 * test and emptied after it.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clock } from '#engine/clock.ts';
import { client, type RoleInfo } from '../../client.ts';
import { RecordConst } from '../RecordConst.ts';
import type { Result } from './sdk.ts';
import { paymentRecord, payWithSdk, recordWithSdk, reportToSdk, shareWithSdk } from './tovSdk.ts';

const sdk = {
  pay: vi.fn<(record: object, callback: (answer: Result) => void) => void>(),
  roleUpLevel: vi.fn(),
  goShare: vi.fn(),
  dataPlacement: vi.fn(),
};

beforeEach(() => {
  vi.stubGlobal('TovSdk', sdk);
});

afterEach(() => {
  vi.unstubAllGlobals();
  vi.clearAllMocks();
  // `client` is one object for all tests here; a service left on it would change the next one.
  for (const service of ['tr', 'toast', 'getRoleInfo'] as const) delete client[service];
});

test('a purchase is told in cents, and the player learns how it went', () => {
  const toast = vi.fn();
  Object.assign(client, { toast, tr: (id: number, gold: number) => `${id}: ${gold}` });
  // The price comes as a text. 0.29 * 100 is 28.999999999999996 in floating point, so 29 proves
  // that the amount is rounded, not cut off.
  const record = paymentRecord({ s: 0, r: 8001 }, { productId: 'p6', money: '0.29', gold: 60, serid: 3 });
  expect(record).toMatchObject({ game_no: 8001, ext: '8001', order_money: 29, order_name: '10902: 60', server_id: 3 });

  payWithSdk(record);
  // The listener that was handed to the SDK; calling it twice tries success and failure with one
  // payment.
  const answer = sdk.pay.mock.calls[0]?.[1];
  answer?.({ ret: 'SUCCESS' });
  answer?.({ ret: 'CANCEL' });
  expect(toast.mock.calls).toEqual([
    ['充值成功!', false],
    ['充值失败!', true],
  ]);
});

test('a role is reported once it is loaded, and only what the SDK knows', () => {
  // No service gives a role yet, so nothing may be sent.
  reportToSdk('levelUp');
  expect(sdk.roleUpLevel).not.toHaveBeenCalled();
  const role = { role_level: 9 } as RoleInfo;
  client.getRoleInfo = () => role;
  reportToSdk('levelUp');
  // The SDK has no operation for this report, so the one call below is that of the level.
  reportToSdk('exitGame');
  expect(sdk.roleUpLevel.mock.calls).toEqual([[role, undefined]]);
});

test('a share counts five seconds after its panel opened', () => {
  const release = clock.takeOver();
  const done = vi.fn();
  shareWithSdk(done, sdk);
  expect(sdk.goShare).toHaveBeenCalledOnce();
  clock.advance(4999);
  expect(done).not.toHaveBeenCalled();
  clock.advance(1);
  // The second argument of `shareWithSdk` becomes the `this` of the callback.
  expect(done.mock.contexts).toEqual([sdk]);
  release();
});

test('channels hear only of the steps that they have a number for', () => {
  // This step has no number and sends nothing; the next one is sent as 20000.
  recordWithSdk(RecordConst.DEFAULT_RES_LOAD_START);
  recordWithSdk(RecordConst.MAIN_START);
  expect(sdk.dataPlacement.mock.calls).toEqual([[{ action: 20000 }]]);
});
