import { ExtensionType, extensions, type TextureSource } from '../pixi.ts';

/**
 * What the renderer finds in the place of an image that it no longer has: a transparent point. It also tells the image's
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

/**
 * Makes a source forget its image. It is drawn as before while the graphics card has it; after `unload`, or when the
 * drawing context was lost, its textures stay valid and show nothing until it gets an image again.
 */
export function forgetImage(source: TextureSource, whenMissed: () => void): void {
  shown.set(source, whenMissed);
  source.resource = undefined;
  source.uploadMethodId = absent.id;
}
