import type { LayoutNode } from '#engine/layout/node.ts';

type Skins = Readonly<Record<string, LayoutNode>>;

export interface AllSkins {
  /** Layouts of `src/boot/`, which load before the game. */
  readonly start: Skins;
  readonly game: Skins;
}

/** What the layout files export, by their paths within the project. */
export type SkinModules = Readonly<Record<string, Readonly<Record<string, unknown>>>>;

const isSkin = (value: unknown): value is LayoutNode =>
  typeof value === 'object' && value !== null && 'kind' in value && value.kind === 'skin';

/** The kinds of all parts of a layout. */
export function kindsIn(skin: LayoutNode): Set<string> {
  const kinds = new Set<string>();
  const visit = (node: LayoutNode) => {
    for (const child of node.children ?? []) {
      kinds.add(String(child.kind));
      visit(child);
    }
  };
  visit(skin);
  return kinds;
}

/** All exported layouts by their names. Refuses a name given twice, and a kind of part that nobody registers. */
export function collectSkins(modules: SkinModules, registered: ReadonlyMap<string, string>): AllSkins {
  const homes = new Map<string, string>();
  const all = { start: {} as Record<string, LayoutNode>, game: {} as Record<string, LayoutNode> };
  const faults: string[] = [];
  for (const [path, exported] of Object.entries(modules)) {
    for (const [name, value] of Object.entries(exported)) {
      if (!isSkin(value)) continue;
      const home = homes.get(name);
      if (home !== undefined) faults.push(`Two layouts are called "${name}": in ${home} and ${path}`);
      for (const kind of kindsIn(value)) {
        if (!registered.has(kind)) faults.push(`"${name}" in ${path} asks for an unknown kind of part: ${kind}`);
      }
      homes.set(name, path);
      all[path.startsWith('src/boot/') ? 'start' : 'game'][name] = value;
    }
  }
  if (faults.length > 0) throw new Error(`The layouts have faults.\n${faults.join('\n')}`);
  return all;
}

/** The names under which a source registers classes. */
export function registeredIn(source: string): string[] {
  const single = [...source.matchAll(/\bregisterClass\(\s*['"]([^'"]+)['"]/g)].map(([, name = '']) => name);
  const several = [...source.matchAll(/\bregisterClasses\(\s*\{([^}]*)\}/g)].flatMap(([, names = '']) =>
    [...names.matchAll(/(?:^|,)\s*['"]?([\w.]+)/g)].map(([, name = '']) => name),
  );
  return [...single, ...several];
}
