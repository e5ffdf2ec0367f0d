import type { EntityId } from '#/core/entities/entityRecords';
import { tableReducer } from '#/core/store/tableReducer';

/** How the last load of one record went. A field is absent until something has set it. */
export interface LoadStatus {
  readonly loading?: boolean;
  readonly error?: boolean;
  /** When the record last came, in milliseconds. */
  readonly timestamp?: number;
}

/** Which single people and company pictures are loading, failed, or came when. */
export interface ContainersStatusState {
  readonly users: Readonly<Record<EntityId, LoadStatus>>;
  readonly tenantImages: Readonly<Record<string, LoadStatus>>;
}

declare module '#/core/store/rootState' {
  interface RootState {
    readonly containersStatus: ContainersStatusState;
  }
}

interface ImageAction {
  readonly imgType?: string;
  readonly tenantImage?: { readonly type?: string };
  readonly timestamp: number;
}

const INITIAL: ContainersStatusState = { users: {}, tenantImages: {} };

export const containersStatusReducer = tableReducer<ContainersStatusState>(INITIAL, {
  ADD_USER_ENTITY_START: ({ users }, { userId }: { userId: EntityId }) => {
    users[userId] = { ...users[userId], loading: true };
  },
  ADD_USER_ENTITY_SUCCESS: (
    { users },
    { userId, timestamp }: { userId: EntityId; timestamp: number },
  ) => {
    users[userId] = { loading: false, error: false, timestamp };
  },
  ADD_USER_ENTITY_FAIL: ({ users }, { userId }: { userId: EntityId }) => {
    users[userId] = { ...users[userId], loading: false, error: true };
  },

  GET_TENANT_ONE_IMAGE_START: ({ tenantImages }, { imgType }: ImageAction) => {
    const key = imageKey(imgType);
    tenantImages[key] = { ...tenantImages[key], loading: true };
  },
  // The answer may hold no picture, or one without a type: the load that was asked for has ended all the same.
  GET_TENANT_ONE_IMAGE_SUCCESS: (
    { tenantImages },
    { imgType, tenantImage, timestamp }: ImageAction,
  ) => {
    const loaded = { loading: false, error: false, timestamp };
    if (imgType || !tenantImage) tenantImages[imageKey(imgType)] = loaded;
    if (tenantImage) tenantImages[imageKey(tenantImage.type)] = loaded;
  },
  GET_TENANT_ONE_IMAGE_FAIL: ({ tenantImages }, { imgType }: ImageAction) => {
    const key = imageKey(imgType);
    tenantImages[key] = { ...tenantImages[key], loading: false, error: true };
  },
  GET_TENANT_IMAGES_SUCCESS: (
    { tenantImages: status },
    {
      tenantImages,
      timestamp,
    }: { tenantImages: readonly { readonly type?: string }[]; timestamp: number },
  ) => {
    for (const { type } of tenantImages) {
      status[imageKey(type)] = { loading: false, error: false, timestamp };
    }
  },
});

function imageKey(type: string | undefined): string {
  return type || 'empty';
}
