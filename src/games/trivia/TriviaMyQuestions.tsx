import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { type ServerDataState, useServerData } from '../../lib/server/useServerData';
import { Arc } from '../../ui/Arc';
import { Empty } from '../../ui/Empty';
import { RERiri } from '../../ui/icons/RERiri';
import { Rows } from '../../ui/List';
import { Tabber } from '../../ui/Tabber';
import { Text } from '../../ui/Text';
import type { MyQuestionRecord } from './records';
import { TriviaPage } from './TriviaPage';

declare module '../../lib/server/useServerData' {
  interface ServerData {
    'my questions': MyQuestionRecord[];
  }
}

/** The member's own questions, in tabs for pending and approved ones. */
export function TriviaMyQuestions({ page = '' }: { page?: string }) {
  const list = useServerData(['my questions'], Lib.Trivia.my_questions);
  return (
    <TriviaPage onRefresh={list.refresh} isRefreshing={list.isRefreshing} style={styles.page}>
      <Tabber
        selected={page}
        tabs={[
          { name: 'Pending', children: <Questions list={list} /> },
          { name: 'Live Questions', children: <Questions list={list} areLive /> },
        ]}
      />
    </TriviaPage>
  );
}

interface QuestionsProps {
  list: ServerDataState<MyQuestionRecord[]>;
  areLive?: boolean;
}

function Questions({ list, areLive = false }: QuestionsProps) {
  const Row = areLive ? LiveRow : PendingRow;
  return (
    <Rows
      list={{ ...list, data: list.data?.filter(({ approved }) => (approved === true) === areLive) }}
      renderRow={(question) => <Row question={question} />}
      empty={<Empty icon="pika|help" textColor={Colors.offWhite} message="No questions yet." />}
      textColor={Colors.offWhite}
    />
  );
}

interface RowProps {
  question: MyQuestionRecord;
}

const PendingRow = ({ question }: RowProps) => (
  <View style={[styles.row, styles.pending]}>
    <RERiri name="help" size={30} color={Colors.disabledGray} />
    <Text style={[styles.body, styles.grow]}>{question.body}</Text>
  </View>
);

/** An approved question with its answers, difficulty and ratings. */
function LiveRow({ question }: RowProps) {
  const { body } = question;
  const answers = question.total_answers ?? 0;
  const difficulty = question.difficulty ?? 0;
  const ratings = question.total_ratings ?? 0;
  const quality = question.quality ?? 0;
  return (
    <View style={styles.row}>
      <Text style={[styles.body, styles.centred]}>{body}</Text>
      <View style={styles.statistics}>
        <Figure label="CORRECT">
          <Share part={answers * (1 - difficulty)} of={answers} />
        </Figure>
        <Figure label="DIFFICULTY" color={Colors.green}>
          <OutOfTen share={difficulty} />
        </Figure>
        <Figure label="QUALITY" color={Colors.green}>
          <OutOfTen share={quality} />
        </Figure>
        <Figure label="VOTES">
          <Share part={ratings * quality} of={ratings} />
        </Figure>
      </View>
    </View>
  );
}

interface FigureProps {
  label: string;
  color?: string;
  children: ReactNode;
}

const Figure = ({ label, color, children }: FigureProps) => (
  <View style={styles.statistic}>
    <View style={styles.container}>{children}</View>
    <Text style={[styles.label, color ? { color } : null]}>{label}</Text>
  </View>
);

const Share = ({ part, of }: { part: number; of: number }) => (
  <Text style={styles.body}>
    {Math.round(part)} / {of}
  </Text>
);

const OutOfTen = ({ share }: { share: number }) => (
  <>
    <View style={styles.ring}>
      <Arc size={ringSize} width={4} color={Colors.gray3} />
      <Arc size={ringSize} width={4} color={Colors.green} sweep={360 * Math.min(share, 1)} />
      <Text style={styles.body}>{Math.round(10 * share)}</Text>
    </View>
    <Text style={styles.range}>500-2,500</Text>
  </>
);

const ringSize = 46;

const styles = StyleSheet.create({
  page: { paddingTop: 0 },
  row: {
    alignSelf: 'stretch',
    padding: 15,
    backgroundColor: Colors.offWhite,
    borderBottomWidth: 1,
    borderBottomColor: Colors.lightGray,
  },
  pending: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  body: { fontSize: 16, fontWeight: 'bold' },
  grow: { flex: 1 },
  centred: { textAlign: 'center' },
  statistics: { flexDirection: 'row', marginTop: 12 },
  statistic: { width: '25%', alignItems: 'center' },
  container: { height: 66, alignItems: 'center', justifyContent: 'center' },
  ring: { width: ringSize, height: ringSize, alignItems: 'center', justifyContent: 'center' },
  range: { marginTop: 3, color: Colors.gray6, fontSize: 10 },
  label: { marginTop: 4, fontSize: 11, fontWeight: 'bold' },
});
