import type { LayoutNode } from './node.ts';

/**
 * The layouts that come in a file of their own and are asked for by name: the frames that all screens share. Whoever has
 * such layouts adds them here. All others are imported by the class that shows them.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by `declare module`
export interface Theme {}

const known = new Map<string, LayoutNode>();

/** Takes in layouts by their names, as the build wrote them. */
export function addSkins(skins: Readonly<Record<string, LayoutNode>>): void {
  for (const [name, skin] of Object.entries(skins)) known.set(name, skin);
}

export const skinNamed = (name: string): LayoutNode | undefined => known.get(name);

export const skinNames = (): string[] => [...known.keys()];
