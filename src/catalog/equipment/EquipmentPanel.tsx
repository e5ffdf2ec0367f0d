/*
 * Chooses what stands beside the equipment list. An order goes before an asset, and the welcome
 * comes last.
 */
import { AgentWelcome } from '#/agent/speech/AgentWelcome';
import { useIntl } from '#/i18n/useIntl';
import { EquipmentDetail } from './EquipmentDetail';
import { PendingOrderDetail } from './PendingOrderDetail';
import { useFirstEquipment, type EquipmentParams } from './useFirstEquipment';

/** Beside the list: the order or the thing that the address names, else the first. */
export function EquipmentPanel({ params = {} }: { readonly params?: EquipmentParams }) {
  const { equipmentID, orderID } = params;
  const { asset, isLoading, order } = useFirstEquipment(params);
  // A missing id gives `NaN`, which is falsy, so the first order takes over; "12" gives 12 and
  // wins. `active` looks at the address alone, so a fallback is shown without being active.
  const shownOrder = Number(orderID) || order;
  if (shownOrder) {
    return <PendingOrderDetail key={shownOrder} orderID={shownOrder} active={Boolean(orderID)} />;
  }
  const shownAsset = Number(equipmentID) || asset;
  if (shownAsset) {
    return (
      <EquipmentDetail key={shownAsset} equipmentID={shownAsset} active={Boolean(equipmentID)} />
    );
  }
  // Nothing is drawn while loading, or the welcome would flash up before the first entry is known.
  return isLoading ? null : <EquipmentWelcome />;
}

function EquipmentWelcome() {
  const { formatMessage } = useIntl();
  return (
    <AgentWelcome
      texts={[
        formatMessage({ id: 'ui.equipment.welcome' }),
        formatMessage({ id: 'ui.equipment.welcome_assets' }),
        formatMessage({ id: 'ui.equipment.welcome_orders' }),
      ]}
    />
  );
}
