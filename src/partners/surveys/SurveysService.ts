import { handles } from '../../lib/handles';
import { Lib } from '../../lib/Lib';
import { isRecord } from '../../lib/records/isRecord';
import { Store } from '../../lib/Store';
import { pathSegment } from '../../lib/server/pathSegment';
import { request } from '../../lib/server/request';
import { listOf, recordOf, type ServerResponse } from '../../lib/server/response';
import { playerId } from '../playerId';

interface SurveyRecord {
  id?: number;
  name?: string;
  points?: number;
  max_questions?: number | string;
  first_question?: number;
  category?: string;
  /** The pause between the questions of the feed, in seconds. */
  next_qa_interval?: number;
}

export interface QuestionRecord {
  id?: number;
  text?: string;
  points?: number | null;
}

/** One of the possible answers to a question. */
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

/** A survey with the member's progress. */
export interface PlayerSurveyRecord {
  survey_id?: number;
  /** Undefined until the member has started the survey. */
  player_id?: number | string;
  completed?: boolean;
  /** The number of the current question, counted from 1. */
  question_index?: number | string;
  question?: QuestionRecord | null;
  /** The possible answers to the current question. */
  survey_qa?: AnswerOptionRecord[] | null;
  survey?: SurveyRecord | null;
}

declare module '../../lib/Store' {
  interface StoredValues {
    /** The surveys that were taken again, by player: accounts may be joined. */
    'surveys.retaken': string[];
  }
}

/** The id of the survey whose questions the home feed asks one by one. */
export const FEED_SURVEY = 0;

/**
 * The client of our own surveys, which have a server and a key of their own. After a failed request, all
 * operations return undefined.
 */
export const SurveysService = {
  /** Returns all surveys except that of the feed, with the started ones first. */
  async getSurveys(): Promise<PlayerSurveyRecord[] | undefined> {
    const started = listOf(await ask<PlayerSurveyRecord[]>('GET', forPlayer('player_surveys')));
    const others = listOf(await ask<SurveyRecord[]>('GET', forPlayer('unstarted_surveys')));
    if (!started || !others) return undefined;
    return [...started, ...others.map((survey) => ({ survey_id: survey.id, survey }))].filter(
      // Without an id, a survey can't be opened.
      ({ survey_id = FEED_SURVEY }) => survey_id !== FEED_SURVEY,
    );
  },

  /**
   * Starts or continues a survey. Returns it with its current question, and null if the member has no
   * surveys left.
   */
  async setOngoingPlayerSurveys(survey_id?: number) {
    const path = forPlayer('player_surveys');
    return findSurvey(survey_id, await ask<PlayerSurveyRecord[]>('PUT', path, { survey_id }));
  },

  /** Returns the member's surveys with their next questions. */
  async saveAnswer(
    survey_id: number | undefined,
    question_id: number | undefined,
    chosen: readonly AnswerOptionRecord[],
  ) {
    const answer = { survey_id, question_id, survey_qa_id: chosenIds(chosen) };
    const body = { player_id: playerId(), ...answer };
    return listOf(await ask<PlayerSurveyRecord[]>('POST', '/player_answers', body));
  },

  /**
   * Saves an answer and continues the survey. `next` is the survey with its next question. It is null if the member
   * has no surveys left, and undefined if it didn't load.
   */
  async answer(
    survey_id: number | undefined,
    question_id: number | undefined,
    chosen: readonly AnswerOptionRecord[],
  ) {
    const saved = await SurveysService.saveAnswer(survey_id, question_id, chosen);
    const next =
      saved?.find((one) => one.survey_id === survey_id && one.completed) ??
      (await SurveysService.setOngoingPlayerSurveys(survey_id));
    // If the response was lost, the server may have saved the answer. Then the survey has moved on.
    const hasMovedOn =
      next !== undefined && (next?.completed || next?.question?.id !== question_id);
    return { isSaved: saved !== undefined || hasMovedOn, next };
  },

  /** Starts a completed survey again. Returns it with its first question. */
  async retakeSurvey(survey_id?: number) {
    // Stored before the request, because its response may be lost. A completed survey has paid in any case.
    const retaken = new Set(Store.get('surveys.retaken', [])).add(keyOf({ survey_id }));
    Store.set('surveys.retaken', [...retaken]);
    const body = { player_id: playerId(), survey_id };
    return findSurvey(survey_id, await ask<PlayerSurveyRecord[]>('POST', '/retake_survey', body));
  },

  /** Returns whether the member has taken a survey again. Each survey pays only once. */
  isRetaken: (survey: PlayerSurveyRecord) =>
    Store.get('surveys.retaken', []).includes(keyOf(survey)),

  /** Returns the possible answers to the current question of the feed. The list is empty if there is none. */
  async feedQuestions(): Promise<AnswerOptionRecord[] | undefined> {
    const response = await ask<AnswerOptionRecord[]>('GET', forPlayer('feed_question'));
    if (isRecord(response.body) && response.body.status === 204) return [];
    return filled(listOf(response));
  },

  /** Returns the possible answers to the question that follows the skipped one. */
  async skipQuestion(question_id?: number): Promise<AnswerOptionRecord[] | undefined> {
    const body = { question_id, player_id: playerId() };
    return filled(listOf(await ask<AnswerOptionRecord[]>('POST', '/skip_question', body)));
  },

  /** Returns undefined if the service fails. */
  async hasSurveys(): Promise<boolean | undefined> {
    const path = forPlayer('available_surveys');
    const answer = recordOf(await ask<{ message?: string; status?: number }>('GET', path));
    // Without surveys there is no message, or an empty one.
    return answer && answer.status !== 500 ? Boolean(answer.message) : undefined;
  },
};

/** For questions with several possible choices, the server expects a list. */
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

const keyOf = ({ survey_id }: PlayerSurveyRecord) => `${playerId()}/${survey_id}`;

const forPlayer = (list: string) => `/${list}/${pathSegment(playerId())}`;

function findSurvey(id: number | undefined, response: ServerResponse<PlayerSurveyRecord[]>) {
  const surveys = listOf(response);
  return surveys?.length === 0 ? null : surveys?.find(({ survey_id }) => survey_id === id);
}

const filled = <Item>(list?: Item[]) => (list?.length ? list : undefined);
