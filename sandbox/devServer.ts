import type { Server } from 'node:http';
import { connect } from 'node:net';
import type { Context } from 'hono';

/** Whether `dist` is the address of a server, not the folder of a built app. */
export const isServer = (dist: string) => dist.startsWith('http');

/** During development, the app's files come from the server that builds them. */
export async function askDevServer(
  context: Context,
  address: string,
): Promise<Response | undefined> {
  const { pathname, search } = new URL(context.req.url);
  const answer = await fetch(address + pathname + search, { method: context.req.method });
  if (!answer.ok) return undefined;
  const type = answer.headers.get('content-type') ?? 'application/octet-stream';
  return new Response(answer.body, { headers: { 'Content-Type': type } });
}

/** Forwards the sockets through which that server reloads the app. */
export function joinDevServer(server: Server, address: string): void {
  const { hostname, port } = new URL(address);
  server.on('upgrade', (request, socket, head) => {
    if (request.url?.startsWith('/realtime/')) return;
    const upstream = connect(Number(port), hostname, () => {
      const { rawHeaders } = request;
      const headers = rawHeaders.flatMap((name, at) =>
        at % 2 ? [] : [`${name}: ${rawHeaders[at + 1]}`],
      );
      upstream.write(
        `${request.method} ${request.url} HTTP/1.1\r\n${headers.join('\r\n')}\r\n\r\n`,
      );
      upstream.write(head);
      socket.pipe(upstream).pipe(socket);
    });
    for (const end of [socket, upstream]) {
      end.on('error', () => {
        socket.destroy();
        upstream.destroy();
      });
    }
  });
}
