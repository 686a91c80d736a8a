import { vi } from 'vitest';
import { Toast } from '#common/tips/Toast.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { startClient } from './client.ts';
import { loadedModel } from './models.ts';

/** A client with no popup open, the player's record, and the toasts that he is shown from now on. */
export async function startLord(account: string) {
  const client = await startClient({ account });
  const model = loadedModel(ControllerConst.Avatar);
  App.ViewManager.closeScenceUi();
  const told: string[] = [];
  vi.spyOn(Toast, 'showTipsDownToUp').mockImplementation((text) => void told.push(text ?? ''));
  return { client, model, told };
}
