import { handles } from '../../lib/handles';
import { Lib } from '../../lib/Lib';
import { isRecord } from '../../lib/records/isRecord';
import { Store } from '../../lib/Store';
import { pathSegment } from '../../lib/server/pathSegment';
import { request } from '../../lib/server/request';
import { listOf, recordWith, type ServerResponse } from '../../lib/server/response';
import { playerId } from '../playerId';

interface SurveyRecord {
  id?: number;
  name?: string;
  points?: number;
  max_questions?: number | string;
  first_question?: number;
  category?: string;
  /** Seconds that the feed leaves between its questions. */
  next_qa_interval?: number;
}

export interface QuestionRecord {
  id?: number;
  text?: string;
  points?: number | null;
}

/** One of the answers to choose from. */
export interface AnswerOptionRecord {
  id?: number;
  question_id?: number;
  next_question_id?: number | null;
  answer?: string;
  /** How the question is answered: "buttons", "radio", "checkbox", "chips", "stars" or "slider". */
  answer_type?: string;
  skippable?: boolean;
  survey?: SurveyRecord | null;
  question?: QuestionRecord | null;
}

/** A survey, and how far the member has come with it. */
export interface PlayerSurveyRecord {
  survey_id?: number;
  /** Missing as long as the member has not started it. */
  player_id?: number | string;
  completed?: boolean;
  /** Of the current question, counted from 1. */
  question_index?: number | string;
  question?: QuestionRecord | null;
  /** The answers to the current question. */
  survey_qa?: AnswerOptionRecord[] | null;
  survey?: SurveyRecord | null;
}

declare module '../../lib/Store' {
  interface StoredValues {
    /** The ids of surveys that were taken again. */
    'surveys.retaken': number[];
  }
}

/** The survey whose questions the home feed asks one by one. */
export const FEED_SURVEY = 0;

/** Our own surveys. They have a server and a key of their own. Without a good answer there is nothing. */
export const SurveysService = {
  /** All surveys but the feed's, the started ones first. */
  async getSurveys(): Promise<PlayerSurveyRecord[] | undefined> {
    const started = listOf(await ask<PlayerSurveyRecord[]>('GET', forPlayer('player_surveys')));
    const others = listOf(await ask<SurveyRecord[]>('GET', forPlayer('unstarted_surveys')));
    if (!started || !others) return undefined;
    return [...started, ...others.map((survey) => ({ survey_id: survey.id, survey }))].filter(
      ({ survey_id }) => survey_id !== FEED_SURVEY,
    );
  },

  /**
   * Goes on with a survey, or starts it. Answers with it and its current question; null when the member
   * has none any more.
   */
  async setOngoingPlayerSurveys(survey_id?: number) {
    const path = forPlayer('player_surveys');
    return findSurvey(survey_id, await ask<PlayerSurveyRecord[]>('PUT', path, { survey_id }));
  },

  /** Answers with the member's surveys as they stand then; nothing when it was not saved. */
  async saveAnswer(
    survey_id: number | undefined,
    question_id: number | undefined,
    chosen: readonly AnswerOptionRecord[],
  ) {
    const answer = { survey_id, question_id, survey_qa_id: chosenIds(chosen) };
    const body = { player_id: playerId(), ...answer };
    return listOf(await ask<PlayerSurveyRecord[]>('POST', '/player_answers', body));
  },

  /** Begins a completed survey again. Answers with it and its first question. */
  async retakeSurvey(survey_id?: number) {
    const body = { player_id: playerId(), survey_id };
    const response = await ask<PlayerSurveyRecord[]>('POST', '/retake_survey', body);
    const survey = findSurvey(survey_id, response);
    if (survey?.survey_id) {
      Store.set('surveys.retaken', [...Store.get('surveys.retaken', []), survey.survey_id]);
    }
    return survey;
  },

  /** A survey pays once, however often it is taken. */
  isRetaken: ({ survey_id = 0 }: PlayerSurveyRecord) =>
    Store.get('surveys.retaken', []).includes(survey_id),

  /** The answers to the feed's current question; an empty list when it has none to ask. */
  async feedQuestions(): Promise<AnswerOptionRecord[] | undefined> {
    const response = await ask<AnswerOptionRecord[]>('GET', forPlayer('feed_question'));
    if (isRecord(response.body) && response.body.status === 204) return [];
    return filled(listOf(response));
  },

  /** The answers to the question that comes in its place. */
  async skipQuestion(question_id?: number): Promise<AnswerOptionRecord[] | undefined> {
    const body = { question_id, player_id: playerId() };
    return filled(listOf(await ask<AnswerOptionRecord[]>('POST', '/skip_question', body)));
  },

  /** The message says how many there are, and is empty when there are none. */
  async hasSurveys(): Promise<boolean | undefined> {
    const path = forPlayer('available_surveys');
    const response = await ask<{ message?: string; status?: number }>('GET', path);
    const news = recordWith(response, 'message');
    return news && news.status !== 500 ? news.message !== '' : undefined;
  },
};

/** Where several answers can be chosen, the server gets a list. */
export function chosenIds(chosen: readonly AnswerOptionRecord[]) {
  const ids = chosen.map(({ id }) => id);
  return /checkbox|chips/.test(chosen[0]?.answer_type ?? '') ? ids : ids[0];
}

function ask<Reply>(method: string, path: string, body?: object) {
  const { Build } = Lib;
  const { surveyHost } = handles;
  const host = surveyHost || Build.remote('surveys', 'api') || '';
  const key = Build.get(surveyHost ? 'SURVEYS_STAGING_API_KEY' : 'SURVEYS_API_KEY');
  const headers = { Authorization: key ?? '' };
  return request<Reply>(method, host + path, { body, headers });
}

const forPlayer = (list: string) => `/${list}/${pathSegment(playerId())}`;

function findSurvey(id: number | undefined, response: ServerResponse<PlayerSurveyRecord[]>) {
  const surveys = listOf(response);
  return surveys?.length === 0 ? null : surveys?.find(({ survey_id }) => survey_id === id);
}

const filled = <Item>(list?: Item[]) => (list?.length ? list : undefined);
