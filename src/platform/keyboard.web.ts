import { createElement, useEffect, useRef, useState } from 'react';
import { Animated, ScrollView, type ViewStyle } from 'react-native';

import type { Keyboard } from './keyboard.types';

const typed = 'textarea, input:not([type=checkbox], [type=radio], [type=button], [type=range])';
const takesText = (target: EventTarget | null) =>
  target instanceof HTMLElement && target.matches(typed);

/** A browser does not tell the keyboard's height, but which part of the page is visible. */
const visible = globalThis.visualViewport;
const coveredBelow = (bottom = window.innerHeight) =>
  visible ? Math.max(bottom - visible.height - visible.offsetTop, 0) : 0;

const height = new Animated.Value(0);
const followKeyboard = () => height.setValue(coveredBelow());
visible?.addEventListener('resize', followKeyboard);
visible?.addEventListener('scroll', followKeyboard);

/** Ends above the keyboard, so that the browser can scroll every field into view. */
const FormScrollView: Keyboard['ScrollView'] = ({ bottomOffset, style, ...others }) => {
  const scroll = useRef<ScrollView>(null);
  const [marginBottom, setMargin] = useState(0);
  useEffect(() => {
    const resize = () => {
      const frame = (scroll.current?.getScrollableNode() as HTMLElement).parentElement;
      setMargin(coveredBelow(frame?.getBoundingClientRect().bottom));
    };
    visible?.addEventListener('resize', resize);
    return () => visible?.removeEventListener('resize', resize);
  }, []);
  const room = { marginBottom, scrollPaddingBottom: bottomOffset } as ViewStyle;
  return createElement(ScrollView, { ...others, ref: scroll, style: [style, room] });
};

/** On a computer no keyboard appears, but it counts as open while a text field has the focus. */
export const keyboard: Keyboard = {
  useHeight: () => height,
  listen: (onChange) => {
    const open = () => onChange('open', coveredBelow());
    const focus = ({ target }: FocusEvent) => takesText(target) && open();
    const blur = ({ relatedTarget }: FocusEvent) =>
      !takesText(relatedTarget) && onChange('closed', 0);
    const resize = () => takesText(document.activeElement) && open();
    document.addEventListener('focusin', focus);
    document.addEventListener('focusout', blur);
    visible?.addEventListener('resize', resize);
    resize();
    return () => {
      document.removeEventListener('focusin', focus);
      document.removeEventListener('focusout', blur);
      visible?.removeEventListener('resize', resize);
    };
  },
  ScrollView: FormScrollView,
};
