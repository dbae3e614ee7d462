import { Component, type PropsWithChildren, type ReactNode } from 'react';
import { useTrigger } from '../lib/rendering/useTrigger';
import { report } from '../lib/report';
import { forgetUnseen } from '../lib/server/useServerData';

interface Props extends PropsWithChildren {
  /** The record that the children show. When it changes, broken children are rendered again. */
  resetKey?: unknown;
  /** Returns the replacement for broken children. `retry` renders them again with fresh data. */
  fallback: (retry: () => void) => ReactNode;
}

/**
 * Catches and reports errors of its children while they render, so that everything around them stays. The
 * children are rendered again when the member returns to the app.
 */
export class Boundary extends Component<Props> {
  override state = { isBroken: false };

  static getDerivedStateFromError = () => ({ isBroken: true });

  override componentDidCatch(error: unknown) {
    report(error);
  }

  override componentDidUpdate({ resetKey }: Props) {
    if (this.state.isBroken && resetKey !== this.props.resetKey) this.setState({ isBroken: false });
  }

  private readonly retry = () => {
    forgetUnseen();
    this.setState({ isBroken: false });
  };

  override render() {
    const { fallback, children } = this.props;
    if (!this.state.isBroken) return children;
    return <Broken retry={this.retry}>{fallback(this.retry)}</Broken>;
  }
}

function Broken({ retry, children }: PropsWithChildren<{ retry: () => void }>) {
  useTrigger('App.resume', retry);
  return children;
}
