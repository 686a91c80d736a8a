import type { LayoutNode } from './node.ts';

const known = new Map<string, LayoutNode>();

/** Takes in layouts by their names, as the build wrote them. */
export function addSkins(skins: Readonly<Record<string, LayoutNode>>): void {
  for (const [name, skin] of Object.entries(skins)) known.set(name, skin);
}

export const skinNamed = (name: string): LayoutNode | undefined => known.get(name);

export const skinNames = (): string[] => [...known.keys()];
