import { ExtensionType, extensions, type TextureSource } from '../pixi.ts';

/**
 * What the renderer finds in the place of an image that was unloaded: a transparent point. It also tells the image's
 * owner that somebody still shows it.
 */
const shown = new WeakMap<TextureSource, () => void>();

const absent = {
  id: 'absent',
  upload(
    source: TextureSource,
    texture: { target: number; internalFormat: number; format: number; type: number },
    gl: WebGLRenderingContext,
  ) {
    gl.texImage2D(texture.target, 0, texture.internalFormat, 1, 1, 0, texture.format, texture.type, null);
    shown.get(source)?.();
  },
};

extensions.add({ type: ExtensionType.TextureUploaderWebGL, name: absent.id, ref: absent });

/** Frees the image of a source. Its textures stay valid and show nothing until the source gets an image again. */
export function empty(source: TextureSource, whenShown: () => void): void {
  shown.set(source, whenShown);
  source.resource = undefined;
  source.uploadMethodId = absent.id;
  source.unload();
}
