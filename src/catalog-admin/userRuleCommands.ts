import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { forChanges } from '#/backend/http/forChanges';
import { pollJob } from '#/backend/http/pollJob';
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
    const { body } = await forChanges(APIcall).post<Answer>({
      url: apiEndpoints.genPath('qvrRbac.userRules'),
      data: { rule },
      token: true,
    });
    let { id } = body;
    if (id === undefined && body.status_url) {
      const job = await pollJob(APIcall, { url: body.status_url, ...LOOK });
      if (job !== 'dropped') {
        id = (job.result_details?.app_specific as MadeRule | undefined)?.rbac_rule_id;
      }
    }
    if (id === undefined) throw new Error('The rule is not there yet.');
    const url = body.url ?? apiEndpoints.genPath('qvrRbac.userRules.instance', { userRuleID: id });
    const made: UserRule = { id, url, rule: body.rule ?? rule };
    dispatch(userRuleActions.setUserRules([made]));
    return made;
  };
}
