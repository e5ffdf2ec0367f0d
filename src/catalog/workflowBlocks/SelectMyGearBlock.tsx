import { useEffect, useState } from 'react';
import { askToConfirm } from '#/backend/shells/askToConfirm';
import { useStoreField } from '#/core/forms/useStoreField';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Loader } from '#/ui/kit/Loader';
import { NoticeMessage } from '#/ui/text/NoticeMessage';
import { BlockFrame } from '#/workflow/blocks/BlockFrame';
import { useBackHook, useBusyBlock, useSubmitHook } from '#/workflow/blocks/WorkflowStep';
import { getChosenBundleId } from '../bundles/bundleSelectors';
import { isStepComplete } from '../selectMyGear/gearChoices';
import { GearQuestions, type GearAnswers } from '../selectMyGear/GearQuestions';
import { GearStepView } from '../selectMyGear/GearStepView';
import { selectMyGearActions } from '../selectMyGear/selectMyGearActions';
import { selectMyGearThunks } from '../selectMyGear/selectMyGearCommands';
import {
  getCurrentGearStep,
  getSelectedProductsWithFulfillmentQuestions,
} from '../selectMyGear/selectMyGearSelectors';
import { ShopFailure } from '../shop/ShopFailure';

/** Leads somebody through the bundle that was chosen for them. */
export function SelectMyGearBlock() {
  const { formatMessage } = useIntl();
  const bundleId = useAppSelector(getChosenBundleId);
  const isLoading = useAppSelector(({ workflowState }) => workflowState.loading);
  return (
    <BlockFrame>
      {bundleId ? (
        <GearSteps key={bundleId} bundleId={bundleId} />
      ) : (
        !isLoading && (
          <NoticeMessage
            negative
            header={formatMessage({ id: 'ui.gear.no_bundle' })}
            content={formatMessage({ id: 'ui.gear.no_bundle_hint' })}
          />
        )
      )}
    </BlockFrame>
  );
}

function GearSteps({ bundleId }: { readonly bundleId: number }) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { steps, currentStep, fulfillmentAnswers } = useAppSelector((state) => state.selectMyGear);
  const step = useAppSelector(getCurrentGearStep);
  const asking = useAppSelector(getSelectedProductsWithFulfillmentQuestions);
  const [ask, setAsk] = useState<{ readonly end: (answers?: GearAnswers) => void }>();
  const [hasMoved, setMoved] = useState(false);

  const load = () => dispatch(selectMyGearThunks.getSelectMyGearSteps(bundleId));
  useEffect(() => {
    void dispatch(selectMyGearThunks.getSelectMyGearSteps(bundleId));
    return () => dispatch(selectMyGearThunks.dropSteps());
  }, [dispatch, bundleId]);
  useBusyBlock(steps.isLoading);

  const { onChange: tellForm } = useStoreField('selectMyGear').input;
  const isComplete = step ? isStepComplete(step) : undefined;
  useEffect(() => {
    if (isComplete !== undefined) tellForm(isComplete);
  }, [isComplete, tellForm]);

  const askQuestions = async () => {
    const answers = await new Promise<GearAnswers | undefined>((end) => setAsk({ end }));
    setAsk(undefined);
    if (answers) dispatch(selectMyGearActions.answerFulfillmentQuestions(answers));
    return answers !== undefined;
  };
  useBackHook((proceed) => {
    setMoved(true);
    return dispatch(selectMyGearThunks.movePrevStep(proceed));
  });
  useSubmitHook(async (proceed) => {
    if (!step) return load();
    if (!isComplete && !(await askToConfirm({ text: 'ui.gear.incomplete' }))) return undefined;
    if (asking.length > 0 && !(await askQuestions())) return undefined;
    setMoved(true);
    return dispatch(selectMyGearThunks.moveNextStep(proceed));
  });

  if (steps.isLoading) return <Loader size="large" />;
  if (steps.failed) return <ShopFailure onRetry={() => void load()} />;
  if (!step) {
    return (
      steps.values && (
        <NoticeMessage
          negative
          header={formatMessage({ id: 'ui.gear.contact_manager' })}
          content={formatMessage({ id: 'ui.gear.no_products' })}
        />
      )
    );
  }
  return (
    <>
      <GearStepView key={currentStep} step={step} takesFocus={hasMoved} />
      {ask && (
        <GearQuestions
          productIds={asking}
          answers={fulfillmentAnswers[currentStep ?? 0] ?? {}}
          onEnd={ask.end}
        />
      )}
    </>
  );
}
