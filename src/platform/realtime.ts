import * as library from 'pusher-js';

/** The package exports `Pusher` by name on phones, and as the default elsewhere. */
const { Pusher = library.default } = library as { Pusher?: typeof library.default };

export interface RealtimeChannel {
  /** Calls the listener with the data of each event of that name. */
  bind(event: string, listener: (data: unknown) => void): void;
}

/** A realtime connection, over which servers send events. After an interruption, it reconnects by itself. */
export interface RealtimeConnection {
  subscribe(channel: string): RealtimeChannel;
  unsubscribe(channel: string): void;
  disconnect(): void;
}

export interface Realtime {
  /** Connects to the server at an address such as "https://realtime.example.com/path". */
  connect(url: string, key: string): RealtimeConnection;
}

export const realtime: Realtime = {
  connect(url, key) {
    const { protocol, hostname, port, pathname } = new URL(url);
    const isSecure = protocol === 'https:';
    return new Pusher(key, {
      cluster: '',
      wsHost: hostname,
      wsPort: Number(port) || 80,
      wssPort: Number(port) || 443,
      wsPath: pathname.replace(/\/$/, ''),
      forceTLS: isSecure,
      enabledTransports: ['ws'],
    });
  },
};
