import { createBlock } from '../createBlock';
import { ContactsBlock } from './ContactsBlock';
import { DepartmentBlock } from './DepartmentBlock';
import { DepartmentCategoryBlock } from './DepartmentCategoryBlock';
import { ComputerSystemBlock, PhoneSystemBlock } from './DeviceBlock';
import { ImageBlock } from './ImageBlock';
import { LanguageBlock } from './LanguageBlock';
import { ProfileBlock } from './ProfileBlock';
import { RoleBlock } from './RoleBlock';
import * as definitions from './selectionDefinitions';
import { ServiceTeamBlock } from './ServiceTeamBlock';
import { UserBlock } from './UserBlock';

export const blocks = {
  imageselect01: createBlock(definitions.imageDefinition, ImageBlock),
  previewprofile01: createBlock(definitions.profileDefinition, ProfileBlock),
  roleselect01: createBlock(definitions.roleDefinition, RoleBlock, 'acts'),
  selectdepartment01: createBlock(definitions.departmentDefinition, DepartmentBlock, 'acts'),
  selectdepartmentcategory01: createBlock(
    definitions.departmentCategoryDefinition,
    DepartmentCategoryBlock,
  ),
  selectlanguage01: createBlock(definitions.languageDefinition, LanguageBlock),
  selectmobiletype01: createBlock(definitions.deviceDefinition, PhoneSystemBlock),
  selectostype01: createBlock(definitions.deviceDefinition, ComputerSystemBlock),
  selectserviceteam01: createBlock(definitions.serviceTeamDefinition, ServiceTeamBlock, 'acts'),
  selectusercontactgroup01: createBlock(definitions.contactsDefinition, ContactsBlock, 'acts'),
  userselect01: createBlock(definitions.userDefinition, UserBlock, 'acts'),
};
