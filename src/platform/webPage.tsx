import type { ReactElement, Ref } from 'react';
import { WebView } from 'react-native-webview';
import { secured } from './webAddress';

export interface WebPageHandle {
  /** Goes back one step in the page's own history, if possible. */
  goBack(): void;
  reload(): void;
}

interface WebPageProps {
  /** The address of the page. Alternatively, `html` is its content. */
  address?: string;
  html?: string;
  /** Allows scripts. Use it only for web pages, never for `html` from a server. */
  hasScripts?: boolean;
  /** Called for pressed links that aren't web pages, such as store links and phone numbers. */
  onOtherLink: (address: string) => void;
  ref?: Ref<WebPageHandle>;
}

/** Shows a web page within the app, without access to the app's data. */
export type WebPageFacility = (props: WebPageProps) => ReactElement;

export const WebPage: WebPageFacility = ({ address, html, hasScripts, onOtherLink, ref }) => (
  <WebView
    ref={ref as Ref<WebView>}
    source={html === undefined ? { uri: secured(address) } : { html }}
    javaScriptEnabled={hasScripts ?? false}
    domStorageEnabled={hasScripts ?? false}
    // The permission for the location is for the app, not for the web pages that it shows.
    geolocationEnabled={false}
    startInLoadingState
    androidLayerType="software"
    // With a shorter list, the phone would open all other links by itself.
    originWhitelist={['*']}
    onShouldStartLoadWithRequest={({ url, isTopFrame }) => {
      // iOS also calls this for frames within a page, which may load anything.
      if (isTopFrame === false) return true;
      const isOfWeb = /^(https?|about):/i.test(url);
      if (!isOfWeb) onOtherLink(url);
      return isOfWeb;
    }}
  />
);

/** Whether a site can forbid being shown here. */
export const canBeRefused = false;
