import { type ReactNode, useEffect, useRef } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { Lib } from '../../../lib/Lib';
import { Page } from '../../../ui/Page';
import { type FeedStep, isPossible } from './FeedStep';
import { StepFeedFooter } from './StepFeedFooter';
import { StepRow } from './StepRow';
import { StepSheet } from './StepSheet';
import { StepTask } from './StepTask';

interface Props {
  steps: readonly FeedStep[];
  /** Shows only the current step instead of the whole list. */
  showsOneStep?: boolean;
  /** The content above the steps. */
  children?: ReactNode;
}

/** Leads a new member through a list of steps. The current one can be done right in the list. */
export function StepFeed({ steps, showsOneStep = false, children }: Props) {
  const page = useRef<ScrollView>(null);
  const list = steps.filter(isPossible);
  const current = list.findIndex((one) => !isDone(one));
  const step = list[current];
  const message = step?.message;

  useEffect(() => {
    if (message) Lib.Message.once(`step_progress/5/message/${message}`, { name: message });
  }, [message]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs for each new step
  useEffect(() => {
    if (showsOneStep) page.current?.scrollTo({ y: 1 });
  }, [showsOneStep, current]);

  const task = step?.route && <StepTask key={step.route} route={step.route} />;
  return (
    <Page ref={page} style={styles.page}>
      {children}
      {showsOneStep ? (
        <>
          {step?.title && <StepSheet step={step} />}
          {task}
        </>
      ) : (
        list.map((row, index) => (
          <View key={row.title} style={styles.row}>
            <StepRow
              step={row}
              number={index + 1}
              state={index === current ? 'current' : isDone(row) ? 'done' : 'pending'}
            />
            {index === current && task}
          </View>
        ))
      )}
      <StepFeedFooter />
    </Page>
  );
}

const isDone = ({ is_complete }: FeedStep) => Boolean(Lib.CheckPoints.check(is_complete));

const styles = StyleSheet.create({
  page: { alignItems: 'stretch', paddingTop: 0 },
  row: { alignSelf: 'stretch' },
});
