import { expect, test } from 'vitest';
import { startClient } from '#tests/support/client.ts';
import { EmbattleType } from './fight/embattle/EmbattleConst.ts';
import { kindOf } from './fight/embattle/kinds/kinds.ts';

/** Asks each hub for all that it may be asked for. It says in the log what no module has brought. */
test.each([['formations', () => Object.values(EmbattleType).map(kindOf)]])(
  'all %s have a module that brings them',
  async (_what, ask) => {
    const client = await startClient();
    ask();
    expect(client.logged).toEqual([]);
  },
);
