import { Lib } from '../lib/Lib';
import { AuthorizationModal } from './AuthorizationModal';

/** Has the member enter a code, which opens their orders and personal data. */
export const verifyAccount = () => Lib.Modals.component(<AuthorizationModal />);
