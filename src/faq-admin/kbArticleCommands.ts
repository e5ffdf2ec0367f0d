import type { KbArticleRef, KbSource, LoadedKbArticle, ProxyKey } from '#/agent/records';
import { rewriteKbHtml } from '#/agent/rewriteKbHtml';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import type { ApiClient } from '#/backend/http/httpTypes';
import { platformDetect } from '#/backend/shells/platformDetect';
import type { Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';
import { getCurrentUserId } from '#/core/users/currentUser';
import { readAsDataAddress } from '#/core/utilities/readAsDataAddress';
import { kbArticleActions } from './kbArticleActions';

interface FoundArticles {
  readonly records?: readonly {
    readonly text: string | null;
    readonly short_description: string;
  }[];
}

const IVANTI_EID = 'f3611550-e3a6-43e1-965a-6b578d17c876';

/** Changes each time that somebody opens an article: answers of an earlier one come too late. */
const openings = new WeakMap<ApiClient, object>();

/** Opens articles in the viewer. A loader tells the viewer how it went, and rejects with its failure. */
export const kbArticleThunks = {
  openKbArticle:
    (ref: KbArticleRef): Command<Promise<void>> =>
    async (dispatch, _getState, { APIcall }) => {
      const loaders = findLoaders(ref);
      if (loaders.length === 0) {
        dispatch(kbArticleActions.closeKBArticleModal());
        console.log('Trying to open a KB without sys_id or KB number');
        throw undefined;
      }
      openings.set(APIcall, {});
      dispatch(kbArticleActions.openKBArticleModal());
      for (const load of loaders) dispatch(load).catch(passOver);
    },

  loadKBArticleFromSysId: (sysId: string) => loadFromServiceNow('sys_id', sysId),
  loadKBArticleFromNumber: (number: string) => loadFromServiceNow('number', number),

  loadQvrKBArticle: (responseEid: string): Command<Promise<unknown>> => {
    if (!responseEid) return rejectWith('No responseEid passed');
    return loadArticle(async (_dispatch, _getState, { APIcall }) => {
      const { body } = await APIcall.get<{ readonly plain_text: string }>({
        url: apiEndpoints.genPath('qvrTellwyn.faqKbs.faqResponseLookup'),
        query: { eid: responseEid },
        token: true,
      });
      return { article: { plainText: body.plain_text, source: 'qvr' }, answer: body };
    });
  },

  loadConfluenceArticle: (articleId: string) =>
    loadFromSource(
      'confluence',
      articleId,
      apiEndpoints.genPath('qvrIntegration.confluence.search'),
    ),
  loadZendeskArticle: (articleId: string) =>
    loadFromSource('zendesk', articleId, apiEndpoints.genPath('qvrIntegration.zendesk.search')),
  loadInvatiArticle: (articleId: string) =>
    loadFromSource(
      'invati',
      articleId,
      apiEndpoints.genPath('qvrIntegration.integrations.instance.search', {
        integrationEID: IVANTI_EID,
      }),
    ),

  /** The viewer fetches the file itself. */
  loadSharepointArticle: (articleId: string): Command<Promise<unknown>> => {
    if (!articleId) return rejectWith('No articleId passed');
    return loadArticle(async () => ({
      article: { tellwynKbArticleId: articleId, source: 'sharepoint' },
      answer: undefined,
    }));
  },

  /** The file as an address that a page can show, or as it is where the shell saves it. */
  downloadSharepointPDF:
    (articleId: string): Command<Promise<string | Blob>> =>
    async (_dispatch, _getState, { APIcall }) => {
      const { body } = await APIcall.get<Blob>({
        url: apiEndpoints.genPath('qvrIntegration.sharepoint.search'),
        query: { article_id: articleId },
        responseType: 'blob',
        token: true,
      });
      const isSaved =
        platformDetect.isAndroidApp() || platformDetect.isIOSApp() || platformDetect.isMSTeams();
      return isSaved ? body : readAsDataAddress(new Blob([body], { type: 'application/pdf' }));
    },

  getProxyKey:
    (): Command<Promise<ProxyKey>> =>
    async (_dispatch, getState, { APIcall }) => {
      const { body: key } = await APIcall.get<string>({
        url: apiEndpoints.genPath('serviceNowIntegration.proxy.getKey'),
        token: true,
      });
      if (!key) throw new Error('Authentication failed');
      return { key, user_id: getCurrentUserId(getState()) };
    },
};

type Loader = Command<Promise<unknown>>;

/** One for each key, in this order. The company's own answer gives way to an article of Ivanti. */
function findLoaders(ref: KbArticleRef): readonly Loader[] {
  return [
    ref.sys_id && kbArticleThunks.loadKBArticleFromSysId(ref.sys_id),
    ref.number && kbArticleThunks.loadKBArticleFromNumber(ref.number),
    ref.confluenceId && kbArticleThunks.loadConfluenceArticle(ref.confluenceId),
    ref.zendeskId && kbArticleThunks.loadZendeskArticle(ref.zendeskId),
    ref.sharepointId && kbArticleThunks.loadSharepointArticle(ref.sharepointId),
    ref.ivantiId && kbArticleThunks.loadInvatiArticle(ref.ivantiId),
    !ref.ivantiId && ref.responseEid && kbArticleThunks.loadQvrKBArticle(ref.responseEid),
  ].filter((loader) => typeof loader === 'function');
}

const loadFromServiceNow = (field: 'sys_id' | 'number', id: string): Command<Promise<string>> =>
  loadArticle(async (dispatch, _getState, { APIcall }) => {
    const { body } = await APIcall.post<FoundArticles>({
      url: apiEndpoints.genPath('serviceNowIntegration.custom.search'),
      data: {
        encoded_query: `${field}=${id}`,
        extra_fields: 'text',
        table_name: 'kb_knowledge',
      },
      token: true,
    });
    const { short_description: title, text } = takeFirst(body, id);
    const proxyKey = await dispatch(kbArticleThunks.getProxyKey());
    const proxyUrl = apiEndpoints.genPath('serviceNowIntegration.proxy.serve');
    const htmlBody = rewriteKbHtml(text ?? '', proxyUrl, proxyKey);
    return { article: { htmlBody, source: 'snow', title }, answer: htmlBody };
  });

function loadFromSource(source: KbSource, articleId: string, url: string): Loader {
  if (!articleId) return rejectWith('No articleId passed');
  return loadArticle(async (_dispatch, _getState, { APIcall }) => {
    const data = { encoded_query: `article_id=${articleId}` };
    const { body } = await APIcall.post<FoundArticles>({ url, data, token: true });
    const { short_description: title, text } = takeFirst(body, articleId);
    return { article: { htmlBody: text ?? '', source, title }, answer: body };
  });
}

function takeFirst({ records = [] }: FoundArticles, id: string) {
  const [first] = records;
  if (!first) throw new Error(`No records available for ${id}`);
  return first;
}

interface Loaded<Answer> {
  readonly article: LoadedKbArticle;
  /** For the caller. */
  readonly answer: Answer;
}

/** Shows an article unless somebody has opened another one meanwhile. */
function loadArticle<Answer>(load: Command<Promise<Loaded<Answer>>>): Command<Promise<Answer>> {
  return async (dispatch, _getState, { APIcall }) => {
    const opening = openings.get(APIcall);
    const tell = (action: { type: string }) => {
      if (openings.get(APIcall) === opening) dispatch(action);
    };
    dispatch(kbArticleActions.loadKBArticleStart());
    try {
      const { answer, article } = await dispatch(load);
      tell(kbArticleActions.loadKBArticleSuccess(article));
      return answer;
    } catch (error) {
      tell(kbArticleActions.loadKBArticleError(error));
      throw error;
    }
  };
}

const rejectWith = (reason: string) => (): Promise<never> => Promise.reject(new Error(reason));
