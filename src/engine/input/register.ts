/** Makes text inputs known to layouts. Imported once, before the first layout is shown. */
import { registerClass } from '../classes.ts';
import { TextInput } from './TextInput.ts';

registerClass('TextInput', TextInput);
