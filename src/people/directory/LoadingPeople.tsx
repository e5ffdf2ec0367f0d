import { List } from '#/ui/kit/List';
import { ListItem } from '#/ui/lists/ListItem';
import { LOADING_PLACEHOLDERS } from '#/ui/lists/loadingPlaceholders';
import styles from './people.module.css';

/** Keeps the place of people who are on their way. */
export function LoadingPeople() {
  return LOADING_PLACEHOLDERS.PLACEHOLDER_USERS_BY_LETTER.map(({ letter, users }) => (
    <div key={letter} className={styles.waiting}>
      <List>
        {users.map(({ id, images, nickname, title, department }) => (
          <ListItem
            key={id}
            isLoading
            isAvatar
            image={images[0]?.thumbnail}
            name={nickname}
            content={title}
            description={department}
          />
        ))}
      </List>
    </div>
  ));
}
