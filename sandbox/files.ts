/*
 * Reads a file below a given folder and sends it with cache and compression headers that fit its
 * name and type. The path is resolved first, then the content is read, and it is compressed only
 * if both the type and the client allow it. Compressed results for names with a hash are reused
 * from a map that lives as long as the process.
 */
import { readFile } from 'node:fs/promises';
import { join, normalize, sep } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';
import type { Context } from 'hono';
import { getMimeType } from 'hono/utils/mime';

const COMPRESSED = /text|javascript|json|svg|font/;
/** Files with a hash in their name never change. */
const HASHED = /[.-][0-9a-f]{16,}\./;

const packed = new Map<string, Buffer>();

/** Sends a file from a folder. Returns undefined if it doesn't exist. */
export async function sendFile(
  context: Context,
  folder: string,
  path: string,
): Promise<Response | undefined> {
  const file = normalize(join(folder, path));
  // The separator matters: without it, a path that leads from "dist" to "dist-old" would pass.
  if (!file.startsWith(normalize(folder) + sep)) return undefined;
  const content = await readFile(file).catch(() => undefined);
  if (!content) return undefined;

  const type = getMimeType(file) ?? 'application/octet-stream';
  const headers: Record<string, string> = {
    'Content-Type': type,
    'Cache-Control': HASHED.test(path) ? 'public, max-age=31536000, immutable' : 'no-cache',
  };
  const encoding = COMPRESSED.test(type) ? accepted(context) : undefined;
  if (!encoding) return context.body(new Uint8Array(content), 200, headers);

  headers['Content-Encoding'] = encoding;
  headers.Vary = 'Accept-Encoding';
  return context.body(new Uint8Array(await pack(file, content, encoding)), 200, headers);
}

function accepted(context: Context): 'br' | 'gzip' | undefined {
  const accepts = context.req.header('accept-encoding') ?? '';
  // The order of this list decides, not the client's: "gzip, br" gives "br".
  return (['br', 'gzip'] as const).find((encoding) => accepts.includes(encoding));
}

async function pack(file: string, content: Buffer, encoding: 'br' | 'gzip'): Promise<Buffer> {
  const key = `${encoding} ${file} ${content.length}`;
  // Content under a name without a hash can change and keep its length, so such a file is
  // compressed anew for each request.
  const known = HASHED.test(file) ? packed.get(key) : undefined;
  if (known) return known;
  const result =
    encoding === 'br'
      ? await promisify(brotliCompress)(content, {
          params: { [constants.BROTLI_PARAM_QUALITY]: 5 },
        })
      : await promisify(gzip)(content);
  packed.set(key, result);
  return result;
}
