import type { BonusRecord } from '../rewards/records';

/** A kind of message. Members can unsubscribe from most of them. */
export interface MessageCategory {
  id?: number;
  name?: string;
  description?: string;
  /** Null for a top-level category. */
  parent_category_id?: number | null;
  priority?: unknown;
  can_opt_out?: boolean;
  created_at?: string;
  updated_at?: string;
  /** Only present in the list of subscriptions. */
  opted_out?: boolean;
}

/** A message as the server sends it, or a `MessageModel`. */
export type MessageRecord = Partial<MessageModel> & {
  /** The id of the help desk's ticket that was answered. */
  message_id?: string;
  /** The reason why the server made no message. */
  errors?: unknown;
};

/** A message in the inbox. Fields that the server left out are undefined, which is not the same as null. */
export class MessageModel {
  readonly active?: boolean = undefined;
  readonly badge?: boolean = undefined;
  /** The picture of the layout "background_image". */
  readonly bg_image?: string | null = undefined;
  readonly body?: string = undefined;
  readonly bonus?: BonusRecord | null = undefined;
  readonly bonus_id?: number | null = undefined;
  readonly bonus_template?: object | null = undefined;
  readonly bonus_template_id?: number | null = undefined;
  /** The label of the button. Without it there is no button. */
  readonly call_to_action?: string = undefined;
  /** The event that is tracked when the button is pressed. */
  readonly call_to_action_event?: string | null = undefined;
  readonly call_to_action_points?: number | null = undefined;
  readonly campaign_id?: number | null = undefined;
  readonly category?: MessageCategory | null = undefined;
  readonly category_id?: number | null = undefined;
  readonly complete_on_call_to_action?: boolean | null = undefined;
  readonly completed_at?: string | null = undefined;
  readonly completed_event_id?: unknown = undefined;
  /** The name of the screen that is embedded in the message. */
  readonly component?: string | null = undefined;
  /** The parameters of the embedded screen: "offer_id=12&featured=1". */
  readonly component_params?: string | null = undefined;
  readonly created_at?: string = undefined;
  readonly created_date?: string = undefined;
  readonly created_hour?: number = undefined;
  readonly daily_cap?: number | null = undefined;
  readonly delay_next_message?: unknown = undefined;
  readonly delay_next_message_time?: string | null = undefined;
  readonly delay_next_message_units?: string | null = undefined;
  readonly event_count?: number | null = undefined;
  readonly event_counter?: number | null = undefined;
  readonly event_name?: string | null = undefined;
  readonly events?: unknown = undefined;
  readonly full_screen?: boolean | null = undefined;
  /** The route that the button opens. */
  readonly goto?: string | null = undefined;
  readonly id?: number = undefined;
  readonly image?: string | null = undefined;
  readonly layout?: string | null = undefined;
  readonly mandatory?: boolean | null = undefined;
  readonly member_id?: string = undefined;
  readonly message_template_id?: number = undefined;
  readonly monthly_cap?: number | null = undefined;
  /** The name of the message's template. "Cheers" come from friends. */
  readonly name?: string = undefined;
  /** The template of the next message, which the button opens instead of `goto`. */
  readonly next_message?: string | null = undefined;
  readonly next_message_template_id?: number | null = undefined;
  readonly on_complete_event_name?: string | null = undefined;
  readonly on_complete_next_message?: string | null = undefined;
  readonly on_complete_next_message_template_id?: number | null = undefined;
  readonly platforms?: unknown = undefined;
  readonly player_id?: number = undefined;
  readonly push_delivered?: boolean = undefined;
  /** The title of the message's notification. */
  readonly push_message?: string | null = undefined;
  readonly push_provider?: string | null = undefined;
  readonly push_response?: object | null = undefined;
  readonly s3_program_image_extension?: string | null = undefined;
  /** The name of a picture of which each edition has its own version. */
  readonly s3_program_image_name?: string | null = undefined;
  readonly skip_inbox?: boolean | null = undefined;
  readonly sms_message_id?: unknown = undefined;
  readonly title?: string = undefined;
  readonly total_cap?: number | null = undefined;
  readonly updated_at?: string = undefined;
  /** The points for opening the message. */
  readonly view_points?: number | null = undefined;
  readonly viewed_at?: string | null = undefined;

  constructor(message: MessageRecord) {
    const known = Object.keys(this) as (keyof MessageModel)[];
    Object.assign(this, Object.fromEntries(known.map((name) => [name, message[name]])));
  }
}
