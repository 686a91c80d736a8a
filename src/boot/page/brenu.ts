/** The page for the publisher's English site, which holds it in a frame. */

import { extend } from '#engine/assign.ts';
import { KqSdkBrenu } from './kqSdkBrenu.ts';
import { startPage } from './loader.ts';
import { PaymentLayer } from './PaymentLayer.ts';
import { tr } from './tr.ts';

const sdk = new KqSdkBrenu(new PaymentLayer(() => postMessage('closeIframe', location.origin)));
addEventListener('message', (message) => sdk.received(message));
extend(globalThis, { KQsdk: sdk });
startPage(tr('网络连接失败!请检查设置后重试...'));
