// The language table: every text of resource/texts/texts under its number, or under its Chinese wording.
import { code, table } from '../../core/index.ts';
import { textFiles } from '../../core/words.ts';

const language = table('i18n_local', { id: code, content: code });
export const local = textFiles().map(({ file, texts }) =>
  language(texts.map(([id, content]) => ({ id, content }))).from(file),
);
