/** A question. All its answers lead to the next one in the list. */
interface Question {
  /**
   * Unique across all surveys, not just within one, because `findQuestion` looks a question up by
   * this number alone.
   */
  id: number;
  survey_id: number;
  text: string;
  answer_type: 'radio' | 'checkbox' | 'chips' | 'stars' | 'slider' | 'buttons';
  answers: string[];
  /**
   * Questions of the feed have 50 each and the feed as a whole 0. In the other surveys it is the
   * reverse: the questions have 0 and the survey has the points.
   */
  points: number;
  /**
   * The ID of the question after this one, null for the last in its survey.
   */
  next: number | null;
}

export interface Survey {
  id: number;
  name: string;
  category: string;
  points: number;
  questions: Question[];
}

type Asked = [Question['answer_type'], string, string[]];

/** The number of stars is the index of the answer, so the first one is never chosen. */
const STARS = ['No star', '1 star', '2 stars', '3 stars', '4 stars', '5 stars'];
/**
 * Several questions hold this same array, so a change made in place through one of them would show
 * in the others.
 */
const YES_NO = ['Yes', 'No'];

/** The questions that the home feed asks one by one. */
export const FEED = 0;

/**
 * The place of a question in its list determines its ID, so inserting one in the middle renumbers
 * those behind it, and with them the IDs of their answers.
 */
export const surveys: Survey[] = [
  survey(FEED, 'Quick Questions', 'demographic', 0, 50, [
    ['buttons', 'Do you own a pet?', YES_NO],
    ['radio', 'How often do you cook at home?', ['Every day', 'A few times a week', 'Rarely']],
    [
      'chips',
      'What do you play on your phone?',
      ['Puzzles', 'Cards', 'Sports', 'Strategy', 'Words'],
    ],
    ['stars', 'How do you like this app so far?', STARS],
    [
      'slider',
      'How much do you like trying new apps?',
      ['Not at all', 'A little', 'Some', 'A lot'],
    ],
    ['checkbox', 'Where do you watch shows?', ['Television', 'Phone', 'Tablet', 'Computer']],
  ]),
  survey(1, 'About You', 'demographic', 5000, 0, [
    ['radio', 'Where do you live?', ['In a city', 'In a suburb', 'In the country']],
    [
      'radio',
      'Who decides what you buy for the house?',
      ['I do', 'Someone else', 'We do together'],
    ],
    ['checkbox', 'Which of these do you have?', ['A car', 'A bicycle', 'A garden', 'None of them']],
    ['slider', 'How many people live with you?', ['Nobody', 'One', 'Two', 'Three', 'More']],
    ['buttons', 'Do you work from home?', YES_NO],
  ]),
  survey(2, 'Staying Healthy', 'health', 3000, 0, [
    ['buttons', 'Did you have a cold this winter?', YES_NO],
    ['chips', 'What keeps you fit?', ['Walking', 'Running', 'Gym', 'Yoga', 'Team sports']],
    ['stars', 'How well did you sleep last week?', STARS],
  ]),
  survey(3, 'Your Town', 'politics', 3000, 0, [
    ['radio', 'Did you vote in the last local election?', ['Yes', 'No', 'I was not allowed to']],
    [
      'checkbox',
      'What should your town spend more on?',
      ['Roads', 'Schools', 'Parks', 'Libraries'],
    ],
    ['slider', 'How happy are you with your town?', ['Not at all', 'A little', 'Mostly', 'Very']],
  ]),
];

/**
 * Collected once when the module loads, so a question added to a survey later would not be found
 * by `findQuestion`.
 */
const questions = surveys.flatMap(({ questions }) => questions);

export const findSurvey = (id: number) => surveys.find((survey) => survey.id === id);

export const findQuestion = (id: number) => questions.find((question) => question.id === id);

/** A survey in the form in which lists contain it. */
export const summaryOf = ({ id, name, category, points, questions }: Survey) => ({
  id,
  name,
  category,
  points,
  max_questions: questions.length,
  first_question: questions[0]?.id,
});

/** The possible answers to a question, each with its survey and question. */
export function answersTo({ answers, answer_type, next, ...question }: Question) {
  // If no survey has this ID, the answers still come out, with `survey` and the category
  // undefined.
  const survey = findSurvey(question.survey_id);
  // The ID of an answer extends that of its question by two digits: the third answer to question
  // 203 is 203 * 100 + 2 = 20302. This stays unique as long as a question has at most 100 answers.
  return answers.map((answer, index) => ({
    id: question.id * 100 + index,
    survey_id: question.survey_id,
    question_id: question.id,
    next_question_id: next,
    answer,
    answer_type,
    skippable: question.survey_id === FEED,
    survey: survey && { ...summaryOf(survey), next_qa_interval: 10 },
    question: {
      id: question.id,
      text: question.text,
      is_targeted: false,
      points: question.points,
      category: survey?.category,
    },
  }));
}

/**
 * It has to remain a function declaration, which is hoisted, because `surveys` calls it further up
 * while the module loads.
 */
function survey(
  id: number,
  name: string,
  category: string,
  points: number,
  pointsEach: number,
  asked: Asked[],
): Survey {
  // Survey 0 gets the question IDs from 100 and survey 1 those from 200, so up to 100 questions
  // per survey fit without a clash. The six questions of the feed are 100 to 105, where 100 leads
  // to 101 and 105 to null.
  const idOf = (index: number) => (id + 1) * 100 + index;
  return {
    id,
    name,
    category,
    points,
    questions: asked.map(([answer_type, text, answers], index) => ({
      id: idOf(index),
      survey_id: id,
      text,
      answer_type,
      answers,
      points: pointsEach,
      next: index + 1 < asked.length ? idOf(index + 1) : null,
    })),
  };
}
