import { ExtensionType, extensions, glUploadImageResource } from '../pixi.ts';

/**
 * Bytes of an image that go to the graphics card at once. From a megabyte on Chromium waits until the card has taken them: ten
 * milliseconds for a hero's portrait or a screen's texts, which take less than one in bands.
 */
const most = 2 ** 19;

export const uploadInBands: typeof glUploadImageResource.upload = (source, texture, gl, version, ...cube) => {
  const { pixelWidth: width, pixelHeight: height, resourceWidth, resourceHeight, resource } = source;
  const rows = Math.max(1, Math.floor(most / (4 * width)));
  const isWhole = resourceWidth >= width && resourceHeight >= height;
  // The first version of WebGL can't take a part of an image.
  if (version !== 2 || height <= rows || !isWhole || cube.length > 0) {
    glUploadImageResource.upload(source, texture, gl, version, ...cube);
    return;
  }
  const { target, internalFormat, format, type } = texture;
  const card = gl as WebGL2RenderingContext;
  if (texture.width !== width || texture.height !== height)
    card.texImage2D(target, 0, internalFormat, width, height, 0, format, type, null);
  for (let top = 0; top < height; top += rows) {
    card.pixelStorei(card.UNPACK_SKIP_ROWS, top);
    card.texSubImage2D(target, 0, 0, top, width, Math.min(rows, height - top), format, type, resource);
  }
  card.pixelStorei(card.UNPACK_SKIP_ROWS, 0);
  texture.width = width;
  texture.height = height;
};

// In the place of the drawing library's own.
extensions.add({
  type: ExtensionType.TextureUploaderWebGL,
  name: 'image',
  ref: { id: 'image', upload: uploadInBands },
});
