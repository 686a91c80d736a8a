/*
 * Answers with the city's output and storage figures, and pushes them when they differ from those
 * last told. `read` both builds the figures and keeps them as text in `told`, which `settle`
 * compares with the text from before.
 */
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { outputOf, roomsOf, warehouseOf } from '../build/city.ts';

/** Tells what the city yields and holds, whenever that has changed. */
export const warehouse: GameModule<{ told: string }> = {
  state: () => ({ told: '' }),
  requests: handlers({ BUILD_STORAGE_REQ: (lord) => read(lord) }),
  settle(lord) {
    // Has to be taken before `read` overwrites it. It is empty until the figures have been asked
    // for once.
    const { told } = lord.of(warehouse);
    if (!told || !lord.send) return;
    const figures = read(lord);
    if (lord.of(warehouse).told !== told) lord.push('BUILD_STORAGE_PUSH', figures);
  },
};

function read(lord: Lord) {
  // Both lists begin with wood.
  const [wp = 0, sp = 0, ip = 0, fp = 0, silp = 0] = outputOf(lord).map(([, amount]) => amount);
  const [sw = 0, sst = 0, si = 0, sf = 0, ss = 0] = roomsOf(lord).map(([, amount]) => amount);
  const { room: st, safe: pt } = warehouseOf(lord);
  const figures = { sp, wp, ip, fp, silp, sst, sw, si, sf, ss, st, pt };
  lord.of(warehouse).told = JSON.stringify(figures);
  return figures;
}
