import type { IncomingHttpHeaders } from 'node:http';
import type { FaultKind, ScriptedReply } from './core/Control.ts';
import type { GameServer } from './core/GameServer.ts';

interface Call {
  call: 'lord' | 'requests' | 'answer' | 'push' | 'fault';
  name?: string;
  reply?: ScriptedReply;
  body?: unknown;
  state?: number;
  kind?: FaultKind;
  value?: number;
}

/** What the served page asks of the server for its tests: a call as JSON, answered as JSON. Other pages are refused. */
export function control(game: GameServer, { origin, host }: IncomingHttpHeaders, text: string): string {
  if (origin && new URL(origin).host !== host) throw new Error(`${origin} may not control the server`);
  const { call, name = '', reply, body, state, kind = 'drop', value } = JSON.parse(text) as Call;
  const calls: Record<Call['call'], () => unknown> = {
    lord: () => ({ record: game.lord.record, items: Object.fromEntries(game.lord.items) }),
    requests: () => game.requests(name),
    answer: () => game.answer(name, reply),
    push: () => game.push(name, body, state),
    fault() {
      game.fault(kind, name || undefined, value);
    },
  };
  return JSON.stringify(calls[call]() ?? null);
}
