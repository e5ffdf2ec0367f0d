import { selectEntity } from '#/core/entities/entitySelectors';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Dropdown } from '#/ui/kit/Dropdown';
import { ImageGallery } from '#/ui/movement/ImageGallery';
import { BlockFrame } from '#/workflow/blocks/BlockFrame';
import { bundleActions } from '../bundles/bundleActions';
import { bundleSelectThunks } from '../bundles/bundleSelectCommands';
import { ProductHeader } from '../shop/ProductHeader';
import { ProductInfoSection } from '../shop/ProductInfoSection';
import { BundlePartFrame } from './BundlePartFrame';
import styles from './catalog.module.css';

/** Picks one of the devices of the bundle that was chosen: only that one is ordered. */
export function ProductConfigurationBlock() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const {
    activeHardwareBundleProductImageIdx: activeImage,
    hardwareBundleId,
    hardwareBundleProductsIds: ids,
    selectedHardwareBundleProductId: chosen,
  } = useAppSelector(({ bundles }) => bundles);
  const bundle = useAppSelector((state) => selectEntity(state, 'bundles', hardwareBundleId));
  const known = useAppSelector(({ entities }) => entities.products.entities);
  const products = (ids ?? []).flatMap((id) => known[id] ?? []);
  const [first] = products;
  const images = first?.images ?? [];
  return (
    <BundlePartFrame
      isEmpty={products.length === 0}
      load={() => dispatch(bundleSelectThunks.getChildBundleProducts('hardware'))}
    >
      <BlockFrame className={styles.usage}>
        <ProductHeader title={bundle?.name ?? ''} />
        <ImageGallery
          images={images}
          productID={first?.id ?? -1}
          isLightbox={false}
          activeImage={activeImage}
          setActiveImage={(_productId, position) => (event) => {
            event?.preventDefault();
            dispatch(bundleActions.setActiveHardwareBundleProductImageIdx(position));
          }}
        />
        <ProductInfoSection
          label="label.description"
          content={first?.description}
          product={{ name: bundle?.name, images }}
        />
        <Dropdown
          fluid
          aria-label={formatMessage({ id: 'ui.gear.configuration' })}
          placeholder={formatMessage({ id: 'ui.gear.configuration' })}
          selectOnBlur={false}
          options={products.map(({ id, name = '' }) => ({ value: id, text: name }))}
          value={chosen}
          onChange={(id) => dispatch(bundleSelectThunks.pickDevice(id))}
        />
      </BlockFrame>
    </BundlePartFrame>
  );
}
