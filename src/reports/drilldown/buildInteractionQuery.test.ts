import { expect, test } from 'vitest';
import { readQueryText } from '#/core/urls/queryText';
import { buildInteractionQuery } from './buildInteractionQuery';

const LANGUAGES = [
  { code: 'de', legacy_code: 'de-de' },
  { code: 'pt-br', legacy_code: 'br' },
  { code: 'it', legacy_code: null },
];

test.each([
  ['no_response=true', 'no_response__IBOOL=True'],
  ['no_response=False', 'no_response__IBOOL=False'],
  ['no_response=any&iso_country_code=all&operator_os=', ''],
  ['helpful_feedback=feedback', 'helpful_feedback__!EQ='],
  ['helpful_feedback=non_helpful', 'helpful_feedback__EQ=not-helpful'],
  [
    'helpful_feedback=helpful&helpful_feedback=no_feedback',
    'helpful_feedback__EQ=&ORhelpful_feedback__IN=helpful,',
  ],
  [
    'case_reference=INC1&operator_case_reference=contains',
    'task_type__!EQ=automation&task_type__!EQ=deflect_request&case_reference__IC=INC1',
  ],
  [
    'duplicate_tickets&operator_duplicate_tickets=isNull',
    'duplicate_tickets__ISNULL=True&ORduplicate_tickets__EQ=',
  ],
  ['kb_displayed=true&operator_kb_displayed=DIFFERENTTO', 'kb_response__!IBOOL=True'],
  [
    'interaction_text=true&operator_interaction_text=contains',
    'interaction_text_translation__IC=true',
  ],
  ['interaction_text=2026-12-01', 'interaction_text_translation__EQ=2026-12-01'],
  ['keywords=2026-12-01&operator_keywords=contains', 'keywords__IC=2026-12-01'],
  ['automation_status=&operator_automation_status=isNull', 'automation_status__ISNULL=True'],
  ['channel=Web&match=or&os=iOS', 'channel__EQ=Web&ORos__EQ=iOS'],
  ['os=iOS&os=Android', 'os__IN=iOS,Android'],
  ['os=iOS&operator_os=in', 'os__IN=iOS'],
  ['os=iOS&operator_os=constructor', ''],
  ['user_language=de', 'user_language__EQ=de&ORuser_language__EQ=de-de'],
  [
    'user_language=de&operator_user_language=differentTo',
    'user_language__!EQ=de&user_language__!EQ=de-de',
  ],
  [
    'user_language=it&user_language=pt-br&user_language=de',
    'user_language__IN=it,pt-br,de&ORuser_language__IN=de-de,br',
  ],
  [
    // Whoever asks for a department gets nobody else, whatever they said.
    'helpful_feedback=helpful&helpful_feedback=no_feedback&user_department=IT',
    'helpful_feedback__EQ=&user_department__EQ=IT' +
      '&ORhelpful_feedback__IN=helpful,&user_department__EQ=IT',
  ],
])('%s asks for %s', (query, filter) => {
  expect(buildInteractionQuery(readQueryText(query), LANGUAGES).qvr_filters ?? '').toBe(filter);
});

test('dates, the spared call and articles are asked for beside the filter', () => {
  const query = 'deflected=false&kb_articles=KB1001&operator_kb_articles=contains';
  expect(buildInteractionQuery(readQueryText(query))).toEqual({
    deflected: 'false',
    kb_articles__C: 'KB1001',
  });
  const missing = readQueryText('kb_articles&operator_kb_articles=isNull');
  expect(buildInteractionQuery(missing)).toEqual({ qvr_filters: 'kb_results__ISNULL=True' });
});

test('a moment is sent in UTC', () => {
  const day = new Date(2024, 0, 1).toISOString().slice(0, 19).replace('T', ' ');
  const query = { sys_date_created_operator_greaterThan: '2024-01-01T00:00' };
  expect(buildInteractionQuery(query).qvr_filters).toBe(`sys_date_created__GT=${day}`);
});
