// Lists all sounds by the keys under which the client finds them: npm run list
import { parts, piecesOf } from './pieces.ts';

for (const part of parts) for (const { file, use } of await piecesOf(part)) console.log(`${file}_mp3`.padEnd(24), use);
