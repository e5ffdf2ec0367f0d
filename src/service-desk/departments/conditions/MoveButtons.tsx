import { useState } from 'react';
import { passOver } from '#/core/store/passOver';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Buttons } from '#/ui/kit/Buttons';
import type { TellwynSearchCondition } from '../../records';
import { tellwynSearchConditionThunks } from '../../searchConditionCommands';

/** Lets a condition trade places with its neighbours. */
export function MoveButtons({ condition }: { readonly condition: TellwynSearchCondition }) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const list = useAppSelector(({ caseMgmt }) => caseMgmt.tellwynSearchConditions.list);
  const [isBusy, setBusy] = useState(false);
  const place = list.findIndex(({ eid }) => eid === condition.eid);

  const move = async (step: 1 | -1) => {
    const neighbour = list.find(
      ({ order_of_execution: order }) => order === condition.order_of_execution + step,
    );
    if (!neighbour || isBusy) return;
    setBusy(true);
    // People hear of a failure from the client.
    await dispatch(tellwynSearchConditionThunks.swapCondition(condition.eid, neighbour.eid)).catch(
      passOver,
    );
    setBusy(false);
  };
  return (
    <Buttons>
      <Button
        transparent
        size="small"
        icon="arrow up"
        aria-label={formatMessage({ id: 'console.desk.move_up' })}
        disabled={place === 0}
        onClick={() => void move(-1)}
      />
      <Button
        transparent
        size="small"
        icon="arrow down"
        aria-label={formatMessage({ id: 'console.desk.move_down' })}
        disabled={place === list.length - 1}
        onClick={() => void move(1)}
      />
    </Buttons>
  );
}
