/*
 * Pairs each account block's definition with the component that draws it, under the name of its
 * template. It holds no logic; the components take their props from the definitions through
 * `createBlock`.
 */
import { createBlock } from '../createBlock';
import {
  changePasswordDefinition,
  createNewUserDefinition,
  loginDefinition,
  resetPasswordCodeDefinition,
  resetPasswordMethodDefinition,
  sendDownloadAppSmsDefinition,
  sendReportDefinition,
  systemAvatarsDefinition,
} from './accountDefinitions';
import { ChangePasswordBlock } from './ChangePasswordBlock';
import { CreateEmployeeBlock } from './CreateEmployeeBlock';
import { LoginBlock } from './LoginBlock';
import { ResetCodeBlock } from './ResetCodeBlock';
import { ResetMethodBlock } from './ResetMethodBlock';
import { SendAppLinkBlock } from './SendAppLinkBlock';
import { SendReportBlock } from './SendReportBlock';
import { SystemAvatarsBlock } from './SystemAvatarsBlock';

/**
 * The entries with "acts" are those whose components register a submit hook or a field check.
 * `login01` and `systemavatars01` do neither, so they go without it. A new block that works or
 * checks on Next belongs with the former, as `Block` treats the failure of an acting view
 * differently.
 */
export const blocks = {
  changepassword01: createBlock(changePasswordDefinition, ChangePasswordBlock, 'acts'),
  createnewuser01: createBlock(createNewUserDefinition, CreateEmployeeBlock, 'acts'),
  login01: createBlock(loginDefinition, LoginBlock),
  resetpasswordcode01: createBlock(resetPasswordCodeDefinition, ResetCodeBlock, 'acts'),
  resetpasswordmethod01: createBlock(resetPasswordMethodDefinition, ResetMethodBlock, 'acts'),
  senddownloadappsms01: createBlock(sendDownloadAppSmsDefinition, SendAppLinkBlock, 'acts'),
  sendreport01: createBlock(sendReportDefinition, SendReportBlock, 'acts'),
  systemavatars01: createBlock(systemAvatarsDefinition, SystemAvatarsBlock),
};
