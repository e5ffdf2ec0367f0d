import { weakMapMemoize } from '@reduxjs/toolkit';
import type { ChatKitAuthor, ChatKitMessage, ChatKitUser } from './records';

export type ChatKitUsers = Readonly<Record<number | string, ChatKitUser>>;

/** The same record for the same person. Nobody has an author where no users are known. */
export const getMessageAuthor = weakMapMemoize(
  (
    users: ChatKitUsers | undefined,
    userID: ChatKitMessage['user_id'],
  ): ChatKitAuthor | undefined => {
    if (!users) return undefined;
    const user = userID == null ? undefined : users[userID];
    const fullName = [user?.firstName, user?.lastName].filter(Boolean).join(' ');
    return { ...user, fullName, userID };
  },
);
