import { Component, type PropsWithChildren, type ReactNode } from 'react';
import { useTrigger } from '../lib/rendering/useTrigger';
import { report } from '../lib/report';
import { forgetUnseen } from '../lib/server/useServerData';

interface Props extends PropsWithChildren {
  /** The record that the children show. After a change, they are rendered again. */
  subject?: unknown;
  /** Returns the replacement for broken children. `retry` renders them again with fresh data. */
  instead: (retry: () => void) => ReactNode;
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

  override componentDidUpdate({ subject }: Props) {
    if (this.state.isBroken && subject !== this.props.subject) this.setState({ isBroken: false });
  }

  private readonly retry = () => {
    forgetUnseen();
    this.setState({ isBroken: false });
  };

  override render() {
    const { instead, children } = this.props;
    if (!this.state.isBroken) return children;
    return <Broken retry={this.retry}>{instead(this.retry)}</Broken>;
  }
}

function Broken({ retry, children }: PropsWithChildren<{ retry: () => void }>) {
  useTrigger('App.resume', retry, { skipIfFired: true });
  return children;
}
