import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { fetchList } from '#/backend/http/fetchList';
import { forChanges } from '#/backend/http/forChanges';
import { pollJob } from '#/backend/http/pollJob';
import { readChanged } from '#/backend/http/readChanged';
import type { Command } from '#/core/store/command';
import type { UserRule } from './records';
import { userRuleActions } from './userRuleActions';

/** What a job of the server leaves behind that has made a rule. */
interface MadeRule {
  readonly rbac_rule_id?: number;
  readonly rbac_rule?: string;
}

type Answer = Partial<UserRule> & { readonly status_url?: string };

const LOOK = { wait: 1000, bound: 20 } as const;

/** Creates a rule about people. A large company's server needs a while to find out whom it admits, and makes it in a job. */
export function createUserRule(rule: string): Command<Promise<UserRule>> {
  return async (dispatch, _getState, { APIcall }) => {
    const url = apiEndpoints.genPath('qvrRbac.userRules');
    const answer = await forChanges(APIcall).post<Answer>({ url, data: { rule }, token: true });
    const find = async () => {
      const call = { url, query: { rule }, token: true, preventShowError: true };
      return (await fetchList<UserRule>(APIcall, call)).results[0];
    };
    const body = answer.body?.status_url
      ? answer.body
      : await readChanged<Answer>(APIcall, answer, { find });
    let { id } = body;
    if (id === undefined && body.status_url) {
      const job = await pollJob(APIcall, { url: body.status_url, ...LOOK });
      if (job !== 'dropped') {
        id = (job.result_details?.app_specific as MadeRule | undefined)?.rbac_rule_id;
      }
    }
    if (id === undefined) throw new Error('The rule is not there yet.');
    const place = apiEndpoints.genPath('qvrRbac.userRules.instance', { userRuleID: id });
    const made: UserRule = { id, url: body.url ?? place, rule: body.rule ?? rule };
    dispatch(userRuleActions.setUserRules([made]));
    return made;
  };
}
