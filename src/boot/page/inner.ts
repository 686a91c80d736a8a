/** The page for a frame in another page, which logs the player in. */

import { innerSdk, received } from './innerSdk.ts';
import { startPage } from './loader.ts';
import { tr } from './tr.ts';

globalThis.InnerSdk = innerSdk;
addEventListener('message', received);
startPage(tr('网络连接失败!请检查设置后重试...'));
