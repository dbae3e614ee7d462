import { Component, type ErrorInfo, type PropsWithChildren } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { report } from '../lib/report';
import { Text } from '../ui/Text';

interface State {
  error?: unknown;
  info?: ErrorInfo;
}

/** Shows the error in place of the whole app. It catches what no `Boundary` has caught. */
export class ErrorBoundary extends Component<PropsWithChildren, State> {
  override state: State = {};

  override componentDidCatch(error: unknown, info: ErrorInfo) {
    this.setState({ error, info });
    report(error);
  }

  override render() {
    const { error, info } = this.state;
    // The thrown value can be `undefined`, so `info` tells whether there was an error.
    if (!info) return this.props.children;
    return (
      <ScrollView contentContainerStyle={styles.page}>
        <Text style={styles.title}>Oops, Something went wrong.</Text>
        <Text>{String(error)}</Text>
        <Text style={styles.details}>{JSON.stringify(info)}</Text>
      </ScrollView>
    );
  }
}

const styles = StyleSheet.create({
  page: { padding: 30, paddingTop: 80, gap: 15 },
  title: { fontSize: 20, fontWeight: 'bold' },
  details: { fontSize: 12, opacity: 0.6 },
});
