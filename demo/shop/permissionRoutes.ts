import { orNotFound, Refusal, Reply, requireGroup, type Call } from '../engine/call';
import { answerList } from '../engine/list';
import { isRecord, toText } from '../engine/records';
import type { User } from '../people/users';
import type { World } from '../world';
import { JOB_ROLES } from './jobRoles';
import { KEEPERS } from './shop';

const RBAC = 'rbac/v0.1';

/** Rules about people, and what they open in the shop. */
export function addPermissionRoutes({ routes, shop }: World): void {
  const { permissions } = shop;
  const { grants, rules } = permissions;
  const readJson = (text: string | null) => {
    try {
      return JSON.stringify(JSON.parse(text ?? ''));
    } catch {
      return text;
    }
  };

  routes.get(`${RBAC}/user_rule`, (call) => {
    requireGroup(call, ...KEEPERS);
    const wanted = call.address.searchParams.get('rule');
    return answerList(
      rules.all().filter(({ rule }) => wanted === null || rule === wanted),
      call.address,
    );
  });
  routes.post(`${RBAC}/user_rule`, (call) => {
    requireGroup(call, ...KEEPERS);
    return new Reply(201, permissions.addRule(toText(call.body.rule)));
  });
  routes.get(`${RBAC}/user_rule/:id/entity_filters`, (call) => {
    requireGroup(call, ...KEEPERS);
    const { url } = orNotFound(rules.get(call.params.id));
    const query = call.address.searchParams;
    return answerList(
      grants
        .all()
        .filter(
          ({ entity_app_label: app, entity_model: entity, rule }) =>
            rule === url && app === query.get('app') && entity === query.get('entity'),
        ),
      call.address,
    );
  });
  // A group of people and the rule that gathers them have one number.
  routes.get(`${RBAC}/group/:id/rule`, (call) => {
    requireGroup(call, ...KEEPERS);
    return orNotFound(rules.get(call.params.id));
  });

  const path = `${RBAC}/entity_permissions`;
  routes.get(path, (call) => {
    requireGroup(call, ...KEEPERS);
    const query = call.address.searchParams;
    const isAsked = (name: string, value: string) =>
      !query.has(name) || readJson(query.get(name)) === readJson(value);
    return answerList(
      grants
        .all()
        .filter(
          (grant) =>
            isAsked('rule', /(\d+)\/$/.exec(grant.rule)?.[1] ?? '') &&
            isAsked('entity_model', grant.entity_model) &&
            isAsked('entity_app_label', grant.entity_app_label) &&
            isAsked('entity_filter', JSON.stringify(grant.entity_filter)),
        ),
      call.address,
    );
  });
  routes.post(path, (call) => {
    requireGroup(call, ...KEEPERS);
    const { body } = call;
    const rule = rules.all().find(({ url }) => url === body.rule);
    if (!rule) throw new Refusal(400, 'There is no such rule.', 'rule');
    const filter = isRecord(body.entity_filter) ? body.entity_filter : {};
    const ids = Array.isArray(filter.pk__in) ? filter.pk__in.map(Number) : undefined;
    return new Reply(
      201,
      permissions.grant({
        entity_app_label: toText(body.entity_app_label),
        entity_model: toText(body.entity_model),
        entity_filter: ids ? { pk__in: ids } : { id: Number(filter.id) },
        obj_permissions: Array.isArray(body.obj_permissions)
          ? body.obj_permissions.map(toText)
          : [],
        rule: rule.url,
      }),
    );
  });
  routes.delete(`${path}/:id`, (call) => {
    requireGroup(call, ...KEEPERS);
    const { id } = orNotFound(grants.get(call.params.id));
    grants.remove(id);
    return new Reply(204);
  });

  routes.get('catalog/v0.1/product/:id/permission_groups', (call: Call<User>) => {
    requireGroup(call, ...KEEPERS);
    const { id } = orNotFound(shop.products.get(call.params.id));
    return { groups: permissions.listRules('qvrproduct', id).map((rule) => rule.id) };
  });
  routes.get('qvruser/v0.1/job_role/permissions', () => ({
    application: 'catalog',
    entity_type: 'qvrbundle',
    permission: 'view',
    job_role_permissions: Object.fromEntries(
      JOB_ROLES.flatMap(({ id, name, url }) => {
        const colleague = { department: '', job_role: url, location: '' };
        const bundles = shop.bundles
          .all()
          .filter((bundle) =>
            permissions.admits(colleague, permissions.listRules('qvrbundle', bundle.id)),
          );
        return bundles.length > 0 ? [[name, { id, bundles: bundles.map((one) => one.id) }]] : [];
      }),
    ),
  }));
}
