import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { attempt } from '#framework/kit/attempt.ts';
import type { SignInfo } from './RoundSign.ts';

type Source = () => readonly SignInfo[];

const sources: Source[] = [];

/** Brings signs of what happens on the world map: they stand at its upper right, over “All”. */
export function addWorldSigns(source: Source, place: 'first' | 'last' = 'last'): void {
  if (place === 'first') sources.unshift(source);
  else sources.push(source);
}

export const worldSigns = (): SignInfo[] => sources.flatMap((source) => attempt('A sign of the world', source) ?? []);

/** For who has brought such a sign and shows another one now. */
export const refreshWorldSigns = (): void => App.ViewManager.getOpenView(ViewConst.HomeHead)?.refreshSigns();
