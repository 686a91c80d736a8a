/** The page for channels: whoever runs one adds its SDK and names its platform in the configuration. */

import { startPage } from './loader.ts';
import { tr } from './tr.ts';

startPage(tr('网络连接失败!请检查设置后重试...'));
