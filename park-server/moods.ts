import { json } from './answers';
import type { JsonRecord, ParkAnswer } from './parkTypes';

/** How the park behaves where `path` matches; the README explains each field. */
export type Mood = {
  /** A piece of the path in any case, or `*` for everything. */
  path: string;
  /** Ends after so many requests; without it the mood stays until it is changed. */
  times?: number;
  /** Milliseconds before the answer. */
  delay?: number;
  /** No answer: the connection breaks. */
  drop?: boolean;
  /** Does what is asked, and then the connection breaks before the answer. */
  lose?: boolean;
  /** The call fails with this text, in the usual envelope. */
  refuse?: string;
  /** The error code beside the text. */
  code?: number;
  /** Field errors beside it. */
  formErrors?: Record<string, string>;
  /** An HTTP status other than 200. */
  status?: number;
  /** A body that is not JSON. */
  text?: string;
  /** Replaces the data of the answer. */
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
    /** The newest mood that fits; counts the request. */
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

/** These answer bare records; all others put them into an envelope. */
const isBare = (path: string) => /appshop\/appdata|^\/tables\/|\.ashx$/i.test(path);

function refusal({ refuse = '', code = 0, formErrors }: Mood): JsonRecord {
  const envelope = { Succeeded: false, Error: refuse, ErrorCode: code };
  return formErrors ? { ...envelope, FormErrors: formErrors } : envelope;
}

/** The answer that a mood gives in place of the real one, if it does. */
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
