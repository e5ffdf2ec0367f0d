import { escape } from 'es-toolkit/string';
import { tellwynActions } from '#/agent/tellwynActions';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { fetchList } from '#/backend/http/fetchList';
import { forChanges } from '#/backend/http/forChanges';
import { readChanged } from '#/backend/http/readChanged';
import type { Task } from '#/cases/records';
import { readField } from '#/core/forms/fieldPath';
import { appHistory } from '#/core/routes/appHistory';
import type { Command } from '#/core/store/command';
import { getTenantRecord } from '#/core/tenant/tenantSelectors';
import { getCurrentUser } from '#/core/users/currentUser';
import { isAdmin, isFaqAdmin } from '#/core/users/userRoleHelpers';
import { deskLookupThunks } from '#/service-desk/deskLookupCommands';
import type { ServiceDepartment } from '#/service-desk/records';
import { workflowScratchThunks } from '#/workflow/workflowScratchCommands';
import { workflowStateActions } from '#/workflow/workflowStateActions';
import { answersFromLines } from './answerLines';
import { attachPendingFiles } from './attachPendingFiles';
import { faqAdminActions } from './faqAdminActions';
import { createFaq } from './faqChangeCommands';
import { faqLoadThunks } from './faqLoadCommands';
import { DEPARTMENT_ATTRIBUTES } from './faqLookupCommands';
import { fillAudienceNames } from './fillAudienceNames';
import { findTaughtFaq } from './findTaughtFaq';
import { kbReferenceText } from './kbReferenceText';
import { mergeOverStoredFaq, type BuiltFaq } from './mergeOverStoredFaq';
import { NO_TEACHING_BLOB } from './noTeachingBlob';
import type { Faq } from './records';
import { saveAnswerLines } from './saveAnswerLines';
import {
  faqFromScratch,
  getTeachScratch,
  NO_FAQ_CHOSEN,
  scratchFromFaq,
  type TeachScratch,
} from './teachScratch';

type TeachTask = Pick<Task, 'service_department' | 'service_team' | 'title'>;

/** The workflow itself says so by then, in place of its task. */
export class MayNotTeachError extends Error {
  constructor() {
    super('You may not teach the agent.');
  }
}

/** Questions that a workflow has made whose files are still missing: by request. Another try goes on with them. */
const unfinished = new Map<number | null, Faq>();

/** For workflows that teach the agent an answer, or correct one. The block that calls tells of a failure. */
export const faqTeachThunks = {
  /** Begins with the title of a case, or with a phrase; shows whoever may not teach that they may not. */
  setTeachTellwynBEScratch:
    (taskId?: number, phrase?: string): Command<Promise<Task | undefined>> =>
    async (dispatch, getState) => {
      const user = getCurrentUser(getState());
      if (!(isAdmin(user) || isFaqAdmin(user)) || !(taskId || phrase)) {
        dispatch(workflowStateActions.resumeWorkflowFail(NO_TEACHING_BLOB));
        throw new MayNotTeachError();
      }
      const task = taskId ? (getState().entities.tasks.entities[taskId] as Task) : undefined;
      const question = phrase || task?.title;
      const scratch: TeachScratch = {
        faq_initial_question: question,
        faq_question: question,
        faq_trigger: question,
      };
      await dispatch(workflowScratchThunks.saveToBackEndScratch({ 'scratch.temp_data': scratch }));
      return task;
    },

  /** The best answer to a case or phrase becomes the one that is edited. Gives nothing where there is none. */
  getFAQMatchByTrigger:
    (task: TeachTask = {}, phrase?: string): Command<Promise<Faq | undefined>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(faqAdminActions.loadFAQMatchStart());
      dispatch(workflowStateActions.loading());
      try {
        const kind = task.service_department?.service_department_type_id;
        const departmentID = readField(task.service_team, 'service_department_id');
        dispatch(tellwynActions.faqSelectDepartment(departmentID as number | undefined, kind));
        const { results } = await fetchList<Faq>(forChanges(APIcall), {
          url: apiEndpoints.genPath('qvrTellwyn.faqs.general.intentLookup'),
          query: {
            attribute_name: DEPARTMENT_ATTRIBUTES,
            attributes: !phrase && kind ? `service_department_type=${kind}` : null,
            is_archetype: 'False',
            best_match: true,
            input_text: phrase || task.title,
          },
          token: true,
          preventShowError: true,
        });
        const [faq] = results;
        if (!faq) {
          dispatch(faqAdminActions.loadFAQMatchFail());
          return undefined;
        }
        dispatch(workflowStateActions.loading());
        dispatch(tellwynActions.faqSelectFAQtoEdit(faq.eid));
        await dispatch(
          workflowScratchThunks.updateTempDataBackEndScratch({ case_trigger: faq.name }),
        );
        await dispatch(faqTeachThunks.setFaqBEScratch(true, task, phrase));
        dispatch(faqAdminActions.loadFAQMatchSuccess(faq));
        return faq;
      } catch (error) {
        dispatch(faqAdminActions.loadFAQMatchFail());
        throw error;
      } finally {
        dispatch(workflowStateActions.exitLoading());
      }
    },

  /** Hands `selectedFAQtoEdit` to the workflow; in update mode with a phrase more, for which it will be found. */
  setFaqBEScratch:
    (updateMode: boolean, task?: TeachTask | null, phrase?: string): Command<Promise<unknown>> =>
    async (dispatch, getState) => {
      const known = getTeachScratch(getState());
      const { entityLabel, selected_template: template } = known;
      // After a reload only the workflow knows.
      const faqEid =
        getState().adminFaqs.selectedFAQtoEdit ??
        known.faq_edited ??
        (readField(known.faq_selected, 'faq_selected') as string | undefined);
      if (!faqEid) throw new Error(NO_FAQ_CHOSEN);
      dispatch(tellwynActions.faqSelectFAQtoEdit(faqEid));
      const faq = await dispatch(faqLoadThunks.refreshFAQbyEID(faqEid));
      if (faq === 'dropped') return faq;
      await dispatch(selectDepartmentOf(faq, phrase !== undefined));

      const built = scratchFromFaq(getState());
      const words = phrase || (built.is_faq_protected ? undefined : task?.title);
      const scratch: TeachScratch = {
        ...built,
        faq_response: await dispatch(fillAudienceNames(built.faq_response ?? {})),
        phrases_faq: updateMode && words ? addPhrase(built, words) : built.phrases_faq,
        ...(template &&
          Object.keys(template).length > 0 && {
            selected_template: template,
            entityLabel,
          }),
      };
      const saved = await dispatch(
        updateMode
          ? workflowScratchThunks.updateTempDataBackEndScratch({ ...scratch })
          : workflowScratchThunks.saveToBackEndScratch({ 'scratch.temp_data': scratch }),
      );
      if (saved === 'dropped') return saved;
      dispatch(workflowStateActions.updateAttributesFromBEScratch());
      return saved.backend_scratch;
    },

  /** Saves what the workflow has put together, as a new question or over `selectedFAQtoEdit`. */
  createNewFaqFromBEScratch:
    (updateMode = false, fromEntity = false): Command<Promise<void>> =>
    async (dispatch) => {
      dispatch(workflowStateActions.loading());
      try {
        await dispatch(updateMode ? updateFromScratch(fromEntity) : createFromScratch(fromEntity));
      } finally {
        dispatch(workflowStateActions.exitLoading());
      }
    },

  /** Begins with an article: its title is the question, and the answer leads to it. */
  setValueFAQFromKB:
    (text: string): Command<Promise<void>> =>
    async (dispatch) => {
      const line = { active: true, locationdeptrole: {}, order: 1, response: kbReferenceText() };
      await dispatch(
        workflowScratchThunks.updateTempDataBackEndScratch({
          faq_desc: text,
          faq_question: text,
          faq_trigger: text,
          faq_response: { 0: line },
        }),
      );
    },

  /** Adds the words that were typed in the workflow to its keyword. */
  updateEntityValueInstance:
    (): Command<Promise<void>> =>
    async (dispatch, getState, { APIcall }) => {
      const { selected_template: chosen, synonym } = getTeachScratch(getState());
      const { template: entityEID, word: valueEID } = chosen ?? {};
      if (!synonym || Object.keys(synonym).length === 0) return;
      if (!entityEID || !valueEID) {
        throw new Error(
          `Data error - either entityEID or valueEID is missing. entityEID: ${entityEID} - valueEID:${valueEID}`,
        );
      }
      dispatch(workflowStateActions.loading());
      try {
        await forChanges(APIcall).post({
          url: apiEndpoints.genPath('qvrTellwyn.entities.instance.values.instance.instances', {
            entityEID,
            valueEID,
          }),
          data:
            typeof synonym === 'string'
              ? {
                  active: true,
                  entity: entityEID,
                  is_protected: false,
                  label: synonym,
                  normalized_label: null,
                }
              : { instances: Object.values(synonym).map(({ phrase }) => ({ label: phrase })) },
          token: true,
          preventShowError: true,
        });
      } finally {
        dispatch(workflowStateActions.exitLoading());
      }
    },

  /**
   * Tells the support team of an answer that a workflow was about: by its article, else by the case that it was for. The
   * caller tells of a failure.
   */
  sendFAQReport:
    (taskPK: number | undefined, fromKb: boolean): Command<Promise<void>> =>
    async (dispatch, getState, { APIcall }) => {
      dispatch(faqAdminActions.sendFAQReportStart());
      const state = getState();
      const company = escape(getTenantRecord(state)?.name ?? '');
      const email = escape(getCurrentUser(state)?.email ?? '');
      const scratch = state.workflowState.backendScratch['scratch.temp_data'];
      const answer = readField(scratch, 'faq_selected.faq_selected') as string | undefined;
      const task = taskPK && apiEndpoints.genPath('task.tasks.instance', { taskPK });
      const article = fromKb ? kbReferenceText() : '';
      const subject = article
        ? `Knowledge link: ${article}`
        : `${task ? `Case Selected: ${task}, ` : ''}VTN Selected: ${answer ?? ''}`;
      try {
        await forChanges(APIcall).post({
          url: apiEndpoints.genPath('qvrNotification.supportEmail'),
          data: {
            // It travels as HTML.
            body: `Msg: FAQ Report for VTN<br> Tenant: ${company}<br> User email: ${email}`,
            receiver_category: 'VTN_SUPPORT',
            subject,
          },
          token: true,
          preventShowError: true,
        });
        dispatch(faqAdminActions.sendFAQReportSuccess());
      } catch (error) {
        dispatch(faqAdminActions.sendFAQReportFail());
        throw error;
      }
    },
};

/** Where one has the right words already, it gets no second one; a protected question takes any. */
function addPhrase(
  { is_faq_protected: isProtected, phrases_faq: phrases = {} }: TeachScratch,
  phrase: string,
) {
  const known = Object.values(phrases);
  if (!isProtected && known.some((one) => one.phrase === phrase)) return phrases;
  return { ...phrases, [known.length]: { phrase } };
}

/** A question stays in its department, whatever case or article has led to it. */
function selectDepartmentOf({ attributes = [] }: Faq, isRequired: boolean): Command<Promise<void>> {
  return async (dispatch, _getState, { APIcall }) => {
    const read = (wanted: string) => attributes.find(({ name }) => name === wanted)?.value;
    const eid = read('service_department');
    if (!eid) {
      if (!isRequired) return;
      dispatch(tellwynActions.faqSelectDepartment(null, read('qvr.service_department_type')));
      return;
    }
    const [department] = (
      await fetchList<ServiceDepartment>(forChanges(APIcall), {
        url: apiEndpoints.genPath('qvrCaseMgmt.serviceDepartment'),
        query: { qvr_filters: `eid__EQ=${eid}` },
        token: true,
        preventShowError: true,
      })
    ).results;
    if (!department) {
      if (!isRequired) return;
      throw new Error(`No service department match the eid:${eid}`);
    }
    dispatch(tellwynActions.faqSelectDepartment(department.id, department.service_department));
  };
}

/** The question of the workflow, with the department that was chosen. */
function buildFaq(
  fromEntity: boolean,
): Command<Promise<Omit<ReturnType<typeof faqFromScratch>, 'faqName' | 'serviceDepartmentId'>>> {
  return async (dispatch, getState) => {
    const { faqName, serviceDepartmentId, ...built } = faqFromScratch(getState(), fromEntity);
    const { list } = getState().caseMgmt.serviceDepartment;
    const department = serviceDepartmentId
      ? (list.find(({ id }) => id === serviceDepartmentId) ??
        (await dispatch(deskLookupThunks.loadServiceDepartmentById(serviceDepartmentId))))
      : undefined;
    const attributes = built.objectFaq.attributes?.map((attribute) =>
      attribute.name === 'service_department' && department?.eid
        ? { ...attribute, value: department.eid }
        : attribute,
    );
    const objectFaq: BuiltFaq = { ...built.objectFaq, attributes, application_name: faqName };
    return { ...built, objectFaq };
  };
}

function updateFromScratch(fromEntity: boolean): Command<Promise<void>> {
  return async (dispatch, getState) => {
    const { imageNewFaq } = getState().adminFaqs;
    const listed = await dispatch(findTaughtFaq());
    if (listed === 'dropped') return;
    const { faqIsProtected, lines, objectFaq } = await dispatch(buildFaq(fromEntity));
    const { triggers, ...others } = objectFaq;
    const built = faqIsProtected && !fromEntity ? others : { ...others, triggers };
    const faq = await dispatch(saveAnswerLines(listed, lines, imageNewFaq, built));
    dispatch(tellwynActions.faqUpdate(faq));
  };
}

function createFromScratch(fromEntity: boolean): Command<Promise<void>> {
  return async (dispatch, getState, { APIcall }) => {
    const { lines = {}, objectFaq } = await dispatch(buildFaq(fromEntity));
    const { triggers, ...others } = objectFaq;
    const { fileToUpload, newObj } = answersFromLines(
      lines,
      fromEntity ? others : { ...others, triggers },
      getState().adminFaqs.imageNewFaq,
    );
    const requestID = getState().workflowState.sessionId.workflowRequestID;
    const made = unfinished.get(requestID);
    const complete = async (stored: Faq) => {
      const { application_name, name } = newObj;
      const answer = await forChanges(APIcall).put<Faq>({
        url: apiEndpoints.genPath('qvrTellwyn.faqs.general.instance', { faqID: stored.eid }),
        // Nobody knows it yet, and people may have gone back to rename it.
        data: { ...mergeOverStoredFaq(newObj, stored), name, application_name },
        token: true,
        preventShowError: true,
      });
      const changes = { application_name, name };
      return readChanged(APIcall, answer, { key: 'eid', known: () => stored, changes });
    };
    const body = await (made ? complete(made) : dispatch(createFaq(newObj)));
    unfinished.set(requestID, body);
    const faq = await dispatch(attachPendingFiles(body, fileToUpload));
    unfinished.delete(requestID);
    dispatch(tellwynActions.faqAdd(faq));
    appHistory.push(appHistory.location.pathname);
  };
}
