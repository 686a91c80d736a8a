import { classNamed } from '#engine/classes.ts';
import type { ButtonList } from './ButtonList.ts';
import { DlgType, TabType } from './TabType.ts';
import { getFirstTabParam, getSecTabParam } from './tabStyles.ts';

/**
 * The tab bar of a screen that makes it in code: `getButtonList(names, keys, (key) => this.changeTab(key))`. In layouts it
 * is a `buttonList`.
 */
export function getButtonList<Key>(
  names: readonly string[],
  keys: readonly Key[],
  onSelect: (key: Key) => unknown,
  tabType: TabType = TabType.FIRSTTAB,
  dlgType: DlgType = DlgType.FULLSCREEN,
): ButtonList<Key> {
  const count = names.length;
  const style = tabType === TabType.FIRSTTAB ? getFirstTabParam(count) : getSecTabParam(count, dlgType);
  // Asked for by its name, because `ButtonList` itself uses helpers that import this function.
  const Bar = classNamed('ButtonList') as unknown as typeof ButtonList<Key>;
  return new Bar(names, keys, onSelect, { ...style, tabType, dlgType });
}
