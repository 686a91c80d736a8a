import type { AskedOf } from '../BaseController.ts';
import type { ModuleEntry, ModuleId } from '../Modules.ts';

type Row = Readonly<Record<string, string | number>>;
/** All tables by name, each with its rows by key. */
export type Tables = Readonly<Record<string, Readonly<Record<string, Row>>>>;

/** Takes its tables at the start and answers what screens ask of them. */
export interface ConfigClass {
  initConfig(tables: Tables): void;
}

/** What is asked of the server at each login. The start waits for those that give a promise. */
export type LoadEntry = { [Id in ModuleId]: readonly [module: Id, load: AskedOf<Id>] }[ModuleId];

/** All that the game consists of. The lists stand in `src/modules/`; `src/main.ts` puts them in. */
interface Content {
  modules: readonly ModuleEntry[];
  /** Exist only where the channel has gifts for the members of its space. */
  spaceModules: readonly ModuleEntry[];
  configs: readonly ConfigClass[];
  loads: readonly LoadEntry[];
}

export const content: Content = { modules: [], spaceModules: [], configs: [], loads: [] };
