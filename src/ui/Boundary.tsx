import { Component, type PropsWithChildren, type ReactNode } from 'react';
import { useTrigger } from '../lib/rendering/useTrigger';
import { report } from '../lib/report';
import { forgetUnseen } from '../lib/server/useServerData';

interface Props extends PropsWithChildren {
  /** What is drawn: another one is not broken yet. */
  subject?: unknown;
  /** Stands in the place of what broke. `retry` draws that once more, with fresh data. */
  instead: (retry: () => void) => ReactNode;
}

/**
 * What breaks in it while it is drawn gives way alone, and is reported: everything around it stays. At
 * the next return to the app it is tried again.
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
