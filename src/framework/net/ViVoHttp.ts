import { type Cancel, clock } from '#engine/clock.ts';
import { Log } from '#engine/Log.ts';
import { Http, timeout, type URLVariables } from './Http.ts';

interface QuickGameRuntime {
  request(options: {
    url: string;
    method: 'POST';
    dataType: 'text';
    data: URLVariables;
    success: (result: { data: string }) => void;
    fail: (...values: unknown[]) => void;
  }): void;
}

/** The same channel on the Vivo quick-game runtime, which has a request function of its own. */
export class ViVoHttp extends Http {
  protected override ask(url: string, data: URLVariables): Promise<string> {
    const { qg } = globalThis as unknown as { qg: QuickGameRuntime };
    Log.trace(url);
    let cancel: Cancel | undefined;
    return new Promise<string>((resolve, reject) => {
      cancel = clock.after(timeout, () => reject(new Error(`no reply within ${timeout} ms`)));
      qg.request({
        url,
        method: 'POST',
        dataType: 'text',
        data,
        success: (result) => resolve(result.data),
        fail: (...values) => reject(values),
      });
    }).finally(() => cancel?.());
  }
}
