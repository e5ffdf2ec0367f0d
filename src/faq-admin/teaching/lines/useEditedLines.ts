import { useMemo } from 'react';
import { formActions } from '#/core/forms/formActions';
import { getFormValue } from '#/core/forms/formSelectors';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { createRandomId } from '#/core/utilities/createRandomId';
import { WORKFLOW_FORM } from '#/workflow/records';
import type { FaqResponseLine } from '../../audience/faqResponseLines';
import { isBlankValue, readLineValue, type EditedLine, type LineValue } from './lineValue';

type Lines = readonly EditedLine[];

export const LINES_FIELD = 'responsesFaq';
const NONE: Lines = [];

/** The lines of the one answer that is being written, in the form around them. Changes reach the newest ones. */
export function useEditedLines() {
  const dispatch = useAppDispatch();
  const lines = useAppSelector(
    (state) => (getFormValue(state, WORKFLOW_FORM, LINES_FIELD) as Lines | undefined) ?? NONE,
  );
  const actions = useMemo(() => {
    const update = (change: (known: Lines) => Lines) =>
      dispatch((_dispatch, getState) => {
        const known =
          (getFormValue(getState(), WORKFLOW_FORM, LINES_FIELD) as Lines | undefined) ?? NONE;
        dispatch(formActions.change(WORKFLOW_FORM, LINES_FIELD, change(known)));
      });
    return {
      update,
      /** An answer always has a line to write in. */
      begin: (stored: readonly FaqResponseLine[]) =>
        update(() => (stored.length > 0 ? stored.map(openLine) : [createLine('')])),
      /** Takes the place of a first line in which nothing stands yet. */
      addFile: (value: LineValue) =>
        update(([first, ...others]) =>
          first && !isBlankValue(first.value)
            ? [first, ...others, createLine(value)]
            : [createLine(value), ...others],
        ),
      addTexts: (values: readonly LineValue[]) =>
        update((known) => {
          const [first] = known;
          const isEmpty = known.length === 1 && first && isBlankValue(first.value);
          return [...(isEmpty ? [] : known), ...values.map(createLine)];
        }),
    };
  }, [dispatch]);
  return { lines, ...actions };
}

export function createLine(value: LineValue): EditedLine {
  return { key: createRandomId(), value };
}

function openLine(origin: FaqResponseLine): EditedLine {
  const isOff = origin.active !== undefined && origin.active !== true;
  return { ...createLine(readLineValue(origin)), origin, isOff };
}
