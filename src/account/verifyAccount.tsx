import { Lib } from '../lib/Lib';
import { AuthorizationModal } from './AuthorizationModal';

/** Has the member enter a code, which opens their orders and personal data, and invitations of friends. */
export const verifyAccount = (reason: 'default' | 'recruitment' = 'default') =>
  Lib.Modals.component(<AuthorizationModal type={reason} />);
