import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { dirname } from 'node:path/posix';
import { expect, test } from 'vitest';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { type Later, later } from '#framework/later.ts';
import type { ModuleId } from '#framework/Modules.ts';
import { controllerOf } from '#framework/modelOf.ts';
import { startClient } from '#tests/support/client.ts';
import { filesBelow } from '#tools/build/files.ts';

type Module = keyof typeof ControllerConst;

/** The module that brings each class. */
const ofLater: Record<keyof Later, Module> = {
  GameUtils: 'Common',
  Toast: 'Common',
  LoadNote: 'Common',
  TipsConfig: 'Common',
  SequeneceUtils: 'Common',
  PushUtils: 'Common',
  WxUtils: 'Common',
  WxKeFuIcon: 'Common',
  AvatarUtil: 'Avatar',
  AvatarConfig: 'Avatar',
  BuildConfig: 'Build',
  HomeUtils: 'Home',
};

/** Tables of function ids that are not named after their modules. */
const tables: Partial<Record<Module, string>> = {
  LeagueHegemony: 'LeagueHConst',
  PassKillGeneral: 'PassGeneralConst',
  WarDrill: 'PrewarDrillConst',
};

const src = join(import.meta.dirname, '..');
const sources = filesBelow(src)
  .filter((path) => path.endsWith('.ts') && !path.endsWith('.test.ts'))
  .map((path) => ({ path, code: readFileSync(join(src, path), 'utf8') }));

/** Function ids of a module that code outside its folder names, and that its controller has not bound. */
async function unboundIds(module: Module): Promise<string[]> {
  const table = tables[module] ?? `${module}Const`;
  const own = sources.find(({ path }) => path.endsWith(`/${table}.ts`));
  if (!own) return [];
  const ids: Record<string, number> = (await import(join(src, own.path)))[table];
  const others = sources.filter(({ path }) => !path.startsWith(`${dirname(own.path)}/`));
  const used = others.flatMap(({ code }) => [...code.matchAll(new RegExp(`\\b${table}\\.(?!ts\\b)(\\w+)`, 'g'))]);
  const isNotice = (name: string) => new RegExp(`\\b${name}: .*NoticeId`).test(own.code);
  return [...new Set(used.map(([, name = '']) => name))]
    .filter((name) => name in ids && !isNotice(name))
    .filter((name) => !controllerOf<ModuleId>(ControllerConst[module])?.hasFunc(ids[name]))
    .map((name) => `${table}.${name} is not bound by its controller. If it is no function, it is a \`NoticeId\``);
}

test('a module that is registered answers all who have been waiting for it', async () => {
  await startClient({ account: 'mid' });
  const exists = (module: Module) => App.ControllerManager.isExists(ControllerConst[module]);
  const arrived = (owners: Record<string, Module>) =>
    Object.entries(owners).flatMap(([name, module]) => (exists(module) ? name : []));
  const modules = (Object.keys(ControllerConst) as Module[]).filter(exists);

  expect([
    ...arrived(ofLater).flatMap((name) =>
      later[name as keyof Later] ? [] : `later.${name} is not set. Is \`ofLater\` right about its module?`,
    ),
    ...(await Promise.all(modules.map(unboundIds))).flat(),
  ]).toEqual([]);
});
