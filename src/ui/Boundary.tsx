import { Component, type PropsWithChildren, type ReactNode } from 'react';
import { report } from '../lib/report';
import { forgetUnseen } from '../lib/useServerData';

interface Props extends PropsWithChildren {
  /** Stands in the place of what broke. `retry` draws that once more, with fresh data. */
  instead: (retry: () => void) => ReactNode;
}

/** What breaks in it while it is drawn gives way alone, and is reported: everything around it stays. */
export class Boundary extends Component<Props> {
  override state = { isBroken: false };

  static getDerivedStateFromError = () => ({ isBroken: true });

  override componentDidCatch(error: unknown) {
    report(error);
  }

  private readonly retry = () => {
    forgetUnseen();
    this.setState({ isBroken: false });
  };

  override render() {
    const { instead, children } = this.props;
    return this.state.isBroken ? instead(this.retry) : children;
  }
}
