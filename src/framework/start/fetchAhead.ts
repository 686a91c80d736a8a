import { storage } from '#engine/device/storage.ts';
import { Catalog } from '#engine/resource/Catalog.ts';
import type { ResourceConfig } from '#engine/resource/config.ts';
import { resources } from '#engine/resource/ResourceManager.ts';
import { Md5VersionControl } from '../resource/Md5VersionControl.ts';
import { SoundConst } from '../sound/SoundConst.ts';

/** What every player needs before he sees his city. */
const groups = ['preload', 'home_build'];
/** Names, with blanks between them. */
const cityKey = 'cityPictures';

/**
 * Keeps on the device what the city shows beside that: buildings of its levels, the lord's portrait, what lies in the harbour. At
 * the next visit it is there before the server has told it: most is still the same.
 */
export const rememberCity = (): void => storage.set(cityKey, resources.shownByThemselves().join(' '));

/**
 * Fetches and decodes side by side, while the player logs in, what `loadResources` and the first scene will ask for one after the
 * other. They find it under way; what fails here they fetch themselves.
 */
export async function fetchAhead(): Promise<void> {
  const { loader } = resources;
  const folder = `${globalThis._gameCfg_.resURL}resource/`;
  // The server is asked whether the browser's copy is still the newest: that is all that a second visit costs.
  const list = <Content>(name: string) => loader.readAhead<Content>(folder + name, { cache: 'no-cache' });
  const [config, versions] = await Promise.all([
    list<ResourceConfig>('default.res.json'),
    list<Record<string, number>>('version.json'),
  ]);
  if (!config || !versions) return;
  const catalog = new Catalog();
  catalog.add(config, folder);
  const control = new Md5VersionControl((path) => versions[path]);
  const fetchFile = (url: string, priority: RequestPriority = 'low') =>
    loader.fetchAhead(control.getVirtualUrl(url), { priority });
  void loader.readAhead(control.getVirtualUrl(`${folder}gameUi.json`), { priority: 'low' });
  const ofCity = (storage.get(cityKey) ?? '').split(' ').flatMap((name) => catalog.keyOf(name) ?? []);
  const keys = new Set([...groups.flatMap((group) => catalog.filesOf(group)), ...ofCity]);
  const prepare = async (key: string, priority?: RequestPriority) => {
    const file = catalog.file(key);
    if (!file || !(await fetchFile(file.url, priority))) return;
    // Only the file: the login screens keep their own pictures until the game's configuration is added.
    resources.addConfig({ files: { [key]: file }, pictures: {}, groups: {} });
    await resources.load(key);
  };
  // Before all pictures, since the login screen's buttons click, too. The first battle may open before anything else sounds.
  const click = prepare(SoundConst.button_effect, 'high');
  await Promise.all([click, ...[...keys, SoundConst.battle_start].map((key) => prepare(key))]);
}
