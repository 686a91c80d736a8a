/** The local game server by itself. */
import { play } from './play.ts';

await play();
