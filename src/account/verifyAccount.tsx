import { Lib } from '../lib/Lib';
import { AuthorizationModal } from './AuthorizationModal';

/** Asks the member for a code, which gives access to orders, personal data and invitations. */
export const verifyAccount = (reason: 'default' | 'recruitment' = 'default') =>
  Lib.Modals.component(<AuthorizationModal type={reason} />);
