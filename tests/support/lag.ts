import { clock } from '#engine/clock.ts';
import type { GameServer } from '#server/core/GameServer.ts';

/** From now on all that the server sends takes `line.lag` milliseconds, and arrives in its order as on a real socket. */
export function slowLine(server: GameServer): { lag: number } {
  const line = { lag: 0 };
  const connect = server.connect.bind(server);
  server.connect = (link) => {
    const onTheWay: (() => void)[] = [];
    const later = (arrive: () => void) => {
      onTheWay.push(arrive);
      clock.after(line.lag, () => onTheWay.shift()?.());
    };
    return connect({ send: (bytes) => later(() => link.send(bytes)), close: () => later(() => link.close()) });
  };
  return line;
}
