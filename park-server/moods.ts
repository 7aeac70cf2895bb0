import { json } from './answers';
import type { JsonRecord, ParkAnswer } from './parkTypes';

/** Changes the park's answers to requests that match `path`. The README explains each field. */
export type Mood = {
  /** A part of the path, in upper or lower case, or `*` for all requests. */
  path: string;
  /** The number of requests after which the mood ends. Without it the mood stays. */
  times?: number;
  /** Milliseconds before the answer. */
  delay?: number;
  /** Handles the request at once, but sends the answer only after this many milliseconds. */
  late?: number;
  /** Closes the connection without an answer. */
  drop?: boolean;
  /** Handles the request, then closes the connection without an answer. */
  lose?: boolean;
  /** Refuses the request with this text. */
  refuse?: string;
  /** The error code beside the text. */
  code?: number;
  /** Errors of form fields. */
  formErrors?: Record<string, string>;
  /** An HTTP status other than 200. */
  status?: number;
  /** A body that is not JSON. */
  text?: string;
  /** Handles the request, then replaces the data of the answer. */
  data?: unknown;
  /** The real answer, with null and badly written values in it. */
  careless?: boolean;
};

const matches = (mood: Mood, path: string) =>
  mood.path === '*' || path.toLowerCase().includes(mood.path.toLowerCase());

export function createMoods(initial: Mood[] = []) {
  let moods = initial.map((mood) => ({ ...mood }));
  return {
    all: () => moods,
    /** A new mood replaces the one for the same path. */
    add(mood: Mood) {
      moods = [...moods.filter(({ path }) => path !== mood.path), { ...mood }];
    },
    clear() {
      moods = [];
    },
    /** Returns the newest mood that matches, and counts the request. */
    take(path: string): Mood | undefined {
      const mood = moods.findLast((candidate) => matches(candidate, path));
      if (mood?.times !== undefined) {
        mood.times -= 1;
        if (mood.times <= 0) moods = moods.filter((other) => other !== mood);
      }
      return mood;
    },
  };
}

export type Moods = ReturnType<typeof createMoods>;

/** These endpoints answer without the envelope that all others use. */
const isBare = (path: string) => /appshop\/appdata|^\/tables\/|\.ashx$/i.test(path);

function refusal({ refuse = '', code = 0, formErrors }: Mood): JsonRecord {
  const envelope = { Succeeded: false, Error: refuse, ErrorCode: code };
  return formErrors ? { ...envelope, FormErrors: formErrors } : envelope;
}

/** The answer of a mood, or undefined if the real answer is used. */
export function moodAnswer(mood: Mood, path: string): ParkAnswer | undefined {
  const { status = 200, text, data } = mood;
  if (mood.drop) return { status: 0, headers: {}, body: '', dropped: true };
  if (text !== undefined) {
    return { status, headers: { 'content-type': 'text/plain; charset=utf-8' }, body: text };
  }
  if (mood.refuse !== undefined || mood.code !== undefined || mood.formErrors) {
    return json(isBare(path) ? { error: mood.refuse ?? mood.code } : refusal(mood), status);
  }
  if (data !== undefined)
    return json(isBare(path) ? data : { Succeeded: true, Data: data }, status);
  return mood.status === undefined ? undefined : json({}, status);
}
