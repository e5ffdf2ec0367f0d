/*
 * Keeps two linked tables: rules, which are expressions about a person, and grants, which tie a
 * rule to products or bundles. A grant names its rule by address, so listRules joins the two by
 * url. The methods that restrict or offer something write the rule's text themselves and go
 * through findRule, so that equal texts share one rule. To decide about a record, its rules from
 * listRules are handed to admits.
 */
import { Table } from '../engine/records';
import { nextId } from '../engine/resource';
import { findByCode } from '../people/places';
import type { Places } from '../people/users';
import { JOB_ROLES } from './jobRoles';
import { parseUserRule, type RuledPerson } from './userRule';

export type UserRule = {
  readonly id: number;
  readonly url: string;
  readonly rule: string;
};

/** Lets those whom a rule admits see some products, or a bundle. */
export type EntityPermission = {
  readonly id: number;
  readonly url: string;
  /** The rule's address. */
  readonly rule: string;
  readonly entity_app_label: string;
  readonly entity_model: string;
  readonly entity_filter: { readonly id?: number; readonly pk__in?: readonly number[] };
  readonly obj_permissions: readonly string[];
};

type Model = 'qvrbundle' | 'qvrproduct';

/** Who may see what in the shop. What no permission names is for everybody. */
export class Permissions {
  readonly rules = new Table<UserRule>();
  readonly grants = new Table<EntityPermission>();
  readonly #places: Places;

  constructor(places: Places) {
    this.#places = places;
    // Whoever looks for the rule of one job role must not take this one.
    this.addRule('user.job_role.name == "Engineer" or user.job_role.name == "IT specialist"');
  }

  addRule(rule: string): UserRule {
    // The result isn't kept. Parsing first means that a text on which the parser throws never
    // reaches the table.
    parseUserRule(rule, this.#places);
    const id = nextId(this.rules);
    return this.rules.put({ id, url: `/api/rbac/v0.1/user_rule/${id}/`, rule });
  }

  /**
   * Compares the whole text, so a different space or order of ids makes another rule. A text not
   * found is added.
   */
  findRule(text: string): UserRule {
    return this.rules.all().find(({ rule }) => rule === text) ?? this.addRule(text);
  }

  grant(fields: Omit<EntityPermission, 'id' | 'url'>): EntityPermission {
    const id = nextId(this.grants);
    return this.grants.put({ ...fields, id, url: `/api/rbac/v0.1/entity_permissions/${id}/` });
  }

  /** The rules that open this record. */
  listRules(model: Model, id: number): UserRule[] {
    // A grant names its records by a single id or by a list, and either may match. Several grants
    // can lead to the same rule, which is why duplicates are removed at the end.
    const rules = this.grants
      .all()
      .filter(
        ({ entity_filter: { id: one, pk__in: some }, entity_model }) =>
          entity_model === model && (one === id || some?.includes(id)),
      )
      .flatMap(({ rule }) => this.rules.all().filter(({ url }) => url === rule));
    return [...new Set(rules)];
  }

  admits(person: RuledPerson, rules: readonly UserRule[]): boolean {
    // One admitting rule is enough. An empty list admits nobody, so a caller has to treat a record
    // without rules as open before asking here.
    return rules.some(({ rule }) => parseUserRule(rule, this.#places)(person));
  }

  /** What only some job roles may have. */
  restrictProducts(rolesByProduct: ReadonlyMap<number, readonly string[]>): void {
    const idsByRule = new Map<string, number[]>();
    for (const [id, names] of rolesByProduct) {
      // Roles are taken in the order of JOB_ROLES, not of the caller, so the same roles always
      // give the same text. Products 5 and 9, both for roles 2 and 3, end up in one grant with the
      // rule 'user.job_role_id in [2,3]'.
      const roles = JOB_ROLES.filter(({ name }) => names.includes(name));
      const rule = `user.job_role_id in [${roles.map((role) => role.id).join(',')}]`;
      idsByRule.set(rule, [...(idsByRule.get(rule) ?? []), id]);
    }
    for (const [rule, ids] of idsByRule) this.#openProducts(rule, ids);
  }

  /** Harbour House, and a house that has been given up since. */
  restrictToBerlin(ids: readonly number[]): void {
    const { id } = findByCode(this.#places.locations, 'BER-H');
    this.#openProducts(`(user.is_in_location(${id}) or user.is_in_location(299))`, ids);
  }

  /**
   * Makes one grant for each role; holding one of the roles is enough. JSON.stringify supplies the
   * quotes and escapes those within a name.
   */
  offerBundle(id: number, roles: readonly string[]): void {
    for (const role of roles) {
      this.grant({
        entity_app_label: 'catalog',
        entity_model: 'qvrbundle',
        entity_filter: { id },
        obj_permissions: ['catalog.view_qvrbundle'],
        rule: this.findRule(`user.job_role.name == ${JSON.stringify(role)}`).url,
      });
    }
  }

  #openProducts(rule: string, ids: readonly number[]): void {
    this.grant({
      entity_app_label: 'catalog',
      entity_model: 'qvrproduct',
      entity_filter: { pk__in: ids },
      obj_permissions: ['catalog.view_qvrproduct'],
      rule: this.findRule(rule).url,
    });
  }
}
