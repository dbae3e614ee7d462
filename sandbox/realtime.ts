/*
 * Pushes events to connected apps over WebSockets. An upgraded connection gets a greeting with its
 * socket id, then subscribes to channels with frames of its own, and `send` delivers an event to
 * the current subscribers of one channel. `channels` ties these steps together: `receive` and
 * `leave` change it, `send` reads it, and an event for a channel without subscribers is dropped.
 */
import type { Server } from 'node:http';
import { type WebSocket, WebSocketServer } from 'ws';
import { SAMPLE_PICTURES } from '../src/devtools/samples/sampleData';

interface Frame {
  event: string;
  channel?: string;
  data?: unknown;
}

/** A realtime server with public channels, in the protocol of `pusher-js`. */
export class Realtime {
  /**
   * A channel has an entry only while at least one socket is subscribed. The sets keep a repeated
   * subscription from delivering an event twice.
   */
  private readonly channels = new Map<string, Set<WebSocket>>();
  /** The address under which each socket reached this server. */
  private readonly origins = new WeakMap<WebSocket, string>();
  private readonly sockets = new WebSocketServer({ noServer: true });
  private connections = 0;

  /** Accepts sockets under `path` of this server. */
  attach(server: Server, path: string): void {
    server.on('upgrade', (request, socket, head) => {
      // A connection that breaks during the handshake must not crash the sandbox.
      socket.on('error', () => {});
      // Other upgrades stay untouched for other listeners of the server. The slash is required:
      // with `/realtime`, `/realtime/app/key` matches and `/realtimes` doesn't.
      if (!request.url?.startsWith(`${path}/`)) return;
      this.sockets.handleUpgrade(request, socket, head, (ws) => {
        this.welcome(ws);
        this.origins.set(ws, `http://${request.headers.host}`);
      });
    });
  }

  send(channel: string, event: string, data: object): void {
    for (const socket of this.channels.get(channel) ?? []) {
      const origin = this.origins.get(socket) ?? '';
      // The replacement works on the text, so it reaches pictures at any depth, and runs per
      // socket because origins can differ. The text stays a string inside the frame, so clients
      // parse twice.
      const text = JSON.stringify(data).replaceAll(SAMPLE_PICTURES, origin);
      write(socket, { event, channel, data: text });
    }
  }

  close(): void {
    for (const socket of this.sockets.clients) socket.terminate();
  }

  private welcome(socket: WebSocket): void {
    this.connections += 1;
    // Invalid frames raise an error as well. The socket then closes by itself.
    socket.on('error', () => {});
    socket.on('message', (text) => this.receive(socket, String(text)));
    socket.on('close', () => {
      // `leave` may delete the current key, which a Map allows during iteration.
      for (const name of this.channels.keys()) this.leave(socket, name);
    });
    write(socket, {
      event: 'pusher:connection_established',
      data: JSON.stringify({ socket_id: `1.${this.connections}`, activity_timeout: 120 }),
    });
  }

  private receive(socket: WebSocket, text: string): void {
    const { event, channel } = readFrame(text);
    if (event === 'pusher:ping') write(socket, { event: 'pusher:pong', data: {} });
    if (event === 'pusher:unsubscribe' && channel) this.leave(socket, channel);
    if (event === 'pusher:subscribe' && channel) {
      this.channels.set(channel, (this.channels.get(channel) ?? new Set()).add(socket));
      write(socket, { event: 'pusher_internal:subscription_succeeded', channel, data: '{}' });
    }
  }

  private leave(socket: WebSocket, channel: string): void {
    const listeners = this.channels.get(channel);
    listeners?.delete(socket);
    if (listeners?.size === 0) this.channels.delete(channel);
  }
}

function readFrame(text: string): { event?: string; channel?: string } {
  try {
    // `null` is valid JSON but can't be destructured. That error also ends in the catch, so such a
    // frame is ignored.
    const { event, data } = JSON.parse(text);
    return { event, channel: data?.channel };
  } catch {
    return {};
  }
}

function write(socket: WebSocket, frame: Frame): void {
  socket.send(JSON.stringify(frame));
}
