import type { ReactElement, Ref } from 'react';
import { WebView } from 'react-native-webview';
import { secured } from './webAddress';

export interface WebPageHandle {
  /** One step back in the page's own history, if there is one. */
  goBack(): void;
  reload(): void;
}

interface WebPageProps {
  /** Where the page is, or `html` in its place. */
  address?: string;
  html?: string;
  /** Only for pages of the web: what a server sends as HTML has no business to run. */
  hasScripts?: boolean;
  /** Gets pressed links that are not of the web: to the store, to a phone number. */
  onOtherLink: (address: string) => void;
  ref?: Ref<WebPageHandle>;
}

/** A page of the web within the app, with a sign while it loads. Nothing of the app is in its reach. */
export type WebPageFacility = (props: WebPageProps) => ReactElement;

export const WebPage: WebPageFacility = ({ address, html, hasScripts, onOtherLink, ref }) => (
  <WebView
    ref={ref as Ref<WebView>}
    source={html === undefined ? { uri: secured(address) } : { html }}
    javaScriptEnabled={hasScripts ?? false}
    domStorageEnabled={hasScripts ?? false}
    // The app may know where the member is; the sites that it shows may not.
    geolocationEnabled={false}
    startInLoadingState
    androidLayerType="software"
    // With a shorter list the phone opens all other links by itself, whatever they are.
    originWhitelist={['*']}
    onShouldStartLoadWithRequest={({ url, isTopFrame }) => {
      // iOS also asks for the frames within a page. They may hold data of their own, but lead nowhere else.
      if (isTopFrame === false) return true;
      const isOfWeb = /^(https?|about):/i.test(url);
      if (!isOfWeb) onOtherLink(url);
      return isOfWeb;
    }}
  />
);

/** Whether a site can forbid to be shown here. */
export const canBeRefused = false;
