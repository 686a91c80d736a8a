import { registerClass } from '#engine/classes.ts';
import { Log } from '#engine/Log.ts';
import { resources } from '#engine/resource/ResourceManager.ts';
import { App } from '../App.ts';
import { BaseClass } from '../kit/BaseClass.ts';
import type { TimerHandler } from '../time/TimerHandler.ts';
import { AssetAdapter, type AssetListener } from './AssetAdapter.ts';

interface GroupListener {
  readonly complete: ((group: string) => unknown) | undefined;
  readonly progress: ((loaded: number, total: number) => unknown) | undefined;
  readonly owner: unknown;
}

/** Files unloaded in one frame. */
const budget = 2;

/**
 * Groups of resources. One that is given up is unloaded little by little, behind those before it, so that closing a large
 * screen never holds up a frame and one that is soon opened again finds its art.
 */
export class ResourceUtils extends BaseClass {
  readonly adapter = new AssetAdapter();
  private _configs: [url: string, root: string][] = [];
  private readonly _groups = new Map<string, GroupListener>();
  /** Waiting to be unloaded, the oldest first. */
  private readonly _desGroup = new Map<string, string[]>();
  /** How many screens hold a shared group. */
  private readonly _commGroupsRef = new Map<string, number>();
  private _timer: TimerHandler | undefined;

  constructor() {
    super();
    resources.on('groupProgress', ({ group, loaded, total }) => {
      const listener = this._groups.get(group);
      listener?.progress?.call(listener.owner, loaded, total);
    });
    resources.on('groupComplete', ({ group }) => this.completed(group));
    // Failures are only logged: who needs a certain file looks for it himself.
    resources.on('groupError', ({ group, failed }) => {
      Log.trace(`${group}资源组有资源加载失败`, ...failed);
      this.completed(group);
    });
  }

  /** `root` is the resource folder, with a slash at its end. */
  addConfig(url: string, root: string): void {
    this._configs.push([url, root]);
  }

  /** Loads all configurations that were added. Rejects, and keeps them for another try, when one can't be loaded. */
  async loadConfig(complete?: () => unknown, owner?: unknown): Promise<void> {
    for (const [url, root] of this._configs) await resources.loadConfig(root + url, root);
    this._configs = [];
    complete?.call(owner);
  }

  /** Defines a group anew, from keys of resources and names of other groups. */
  createGroup(group: string, names: readonly string[]): void {
    resources.createGroup(group, names);
  }

  /** `complete` is called with the group's name, also when a file of it is missing: then only the result rejects. */
  loadGroup(
    group: string,
    complete?: GroupListener['complete'],
    progress?: GroupListener['progress'],
    owner?: unknown,
  ): Promise<void> {
    this._groups.set(group, { complete, progress, owner });
    return resources.loadGroup(group);
  }

  loadGroups(
    group: string,
    names: readonly string[],
    complete?: GroupListener['complete'],
    progress?: GroupListener['progress'],
    owner?: unknown,
  ): Promise<void> {
    this.createGroup(group, names);
    return this.loadGroup(group, complete, progress, owner);
  }

  private completed(group: string): void {
    const listener = this._groups.get(group);
    this._groups.delete(group);
    listener?.complete?.call(listener.owner, group);
  }

  /** Has the group unloaded. One that waits for that already keeps its place. */
  destroyGroup(group: string): void {
    this._desGroup.set(group, [...resources.filesOf(group)]);
    this._timer ??= App.TimerManager.doFrame(0, 0, this.unloadSome, this);
  }

  destroy(group: string): void {
    this.destroyGroup(group);
  }

  /** The group is wanted again: what is left of it stays. */
  cancelDesGroup(group: string): void {
    this._desGroup.delete(group);
  }

  private unloadSome(): void {
    for (let left = budget; left > 0; left--) {
      const [next] = this._desGroup;
      if (!next) {
        App.TimerManager.removeByHandler(this._timer);
        this._timer = undefined;
        return;
      }
      const [group, files] = next;
      const file = files.shift();
      if (file !== undefined) resources.release(file, group);
      if (files.length === 0) this._desGroup.delete(group);
    }
  }

  addCommGroupsRef(groups: readonly string[]): void {
    for (const group of groups) {
      this._commGroupsRef.set(group, (this._commGroupsRef.get(group) ?? 0) + 1);
      this.cancelDesGroup(group);
    }
  }

  /** The last one who lets go of a group has it unloaded. */
  removeCommGroupsRef(groups: readonly string[]): void {
    for (const group of groups) {
      const holders = this._commGroupsRef.get(group) ?? 0;
      if (holders === 0) continue;
      this._commGroupsRef.set(group, holders - 1);
      if (holders === 1) this.destroyGroup(group);
    }
  }

  getAsset(source: string, callback: AssetListener, owner?: unknown): void {
    this.adapter.getAsset(source, callback, owner);
  }

  /** Loads the one file of a map. `complete` is called with its key. */
  preadLoadMapRes(map: string, complete: (key: string) => unknown): Promise<void> {
    const key = `${map}_json`;
    this.createGroup(map, [key]);
    return this.loadGroups(key, [key], complete);
  }
}

registerClass('ResourceUtils', ResourceUtils);
