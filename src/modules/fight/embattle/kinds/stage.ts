import { App } from '#framework/App.ts';
import type { BattleKind } from './BattleKind.ts';
import { powerTip } from './BattleKind.ts';
import { wholeGroup } from './enemies.ts';

/** Stages of a mode, each held by a group of monsters. */
export const stage = (ask: (id: number, hids: string) => void): BattleKind => ({
  label: 3247,
  noTroops: 20425,
  tip: powerTip,
  target: ({ prewar }) => App.tr(3223, prewar?.name ?? ''),
  enemy: ({ prewar }) => wholeGroup(prewar?.monsters ?? 0),
  send({ record, hids, saveCommonBattleArray }) {
    saveCommonBattleArray();
    ask(record.prewar?.id ?? 0, hids);
    return true;
  },
});
