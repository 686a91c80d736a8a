import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { OpenedWith } from '#framework/view/Screens.ts';
import type { Pair } from '../cells/pairs.ts';

type Words = Omit<OpenedWith<typeof ViewConst.RewardShowView>[0], 'renderData'>;

/** What can be won, in a popup with these words. */
export const showPrizes = (prizes: readonly Readonly<Pair>[], words: Words = {}): void =>
  void App.ViewManager.open(ViewConst.RewardShowView, {
    ...words,
    renderData: prizes.map(({ k: id, v: c }) => ({ item: { id, c }, showNum: true, showName: true, color: true })),
  });
