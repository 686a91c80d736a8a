import { insist } from '#boot/insist.ts';
import { LoginUtil } from '#boot/LoginUtil.ts';
import { PlatformAdapter } from '#boot/platform/PlatformAdapter.ts';
import { RecordConst } from '#boot/platform/RecordConst.ts';
import { Log } from '#engine/Log.ts';
import { App } from '../App.ts';
import { ThemeAdapter } from '../resource/ThemeAdapter.ts';
import { initConfig } from './initConfig.ts';
import { recordData } from './recordData.ts';

/** Everything that the game needs before it can begin. What it can't do without is asked for until it is there. */
export async function loadResources(): Promise<void> {
  const { ResourceUtils } = App;
  const folder = `${App.gameCfg.resURL}resource/`;
  recordData(RecordConst.DEFAULT_RES_LOAD_START);
  ResourceUtils.addConfig(`default.res.json?v=${Math.random()}`, folder);
  await insist(() => ResourceUtils.loadConfig());
  recordData(RecordConst.VERSION_LOAD_START);
  if (App.gameCfg.platform === PlatformAdapter.oppo) LoginUtil.addStageBg();
  await App.ResVersionManager.loadConfig(`${folder}version.json?v=${Math.random()}`);
  recordData(RecordConst.THEME_LOAD_START);
  await insist(() => new ThemeAdapter().getTheme());
  recordData(RecordConst.PRE_RESOURCE_LOAD_START);
  await new Promise((done) => void ResourceUtils.loadGroup('preload', done, tellProgress));
  await insist(initConfig);
}

function tellProgress(loaded: number, total: number): void {
  Log.trace(`游戏资源加载(${loaded}/${total})`);
}
