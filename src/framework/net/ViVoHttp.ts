import { registerClass } from '#engine/classes.ts';
import { Log } from '#engine/Log.ts';
import { Http, type URLVariables } from './Http.ts';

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
    return new Promise((resolve, reject) => {
      qg.request({
        url,
        method: 'POST',
        dataType: 'text',
        data,
        success: (result) => resolve(result.data),
        fail: (...values) => reject(values),
      });
    });
  }
}

registerClass('ViVoHttp', ViVoHttp);
