import { watchSession } from './sessionEnd';
import { unlessDropped } from './unlessDropped';

/**
 * For loads that can overtake each other, as those of a search: only what was asked last may change the screen. Have
 * one for each list or place that they fill, beside the commands:
 *
 *     const foundTeams = new NewestLoad();
 *
 *     dispatch(teamActions.searchStart());
 *     try {
 *       const answer = await foundTeams.begin(APIcall.get<ListAnswer<Team>>({ url, query, token: true }));
 *       if (answer === 'dropped') return answer;
 *       dispatch(teamActions.searchSuccess(readList(answer).results));
 *     } catch (error) {
 *       dispatch(teamActions.searchFail(error));
 *     }
 *
 * A load that counts no longer gives 'dropped' when it ends, well or badly; so does one whose person has signed out.
 * A view that loads for itself keeps its own: `const [found] = useState(() => new NewestLoad());`.
 */
export class NewestLoad {
  private current = {};

  /** All that began before counts no longer. */
  begin<Answer>(load: Promise<Answer>): Promise<Answer | 'dropped'> {
    this.drop();
    return this.add(load);
  }

  /** For a further page of what is there. It overtakes nothing, and counts until something new begins. */
  add<Answer>(load: Promise<Answer>): Promise<Answer | 'dropped'> {
    const { current } = this;
    const hasSessionEnded = watchSession();
    return unlessDropped(load, () => this.current !== current || hasSessionEnded());
  }

  /** Nobody waits for an answer any more: the field was emptied, the page was left. */
  drop(): void {
    this.current = {};
  }
}
