import { lazy, Suspense, type ComponentType } from 'react';

/**
 * A component that a browser loads after the first paint. Nothing is drawn until it has loaded, or
 * when loading fails, so use it only for parts that a screen can do without.
 */
export function lazyOptional<Props extends object>(load: () => Promise<ComponentType<Props>>) {
  const Nothing: ComponentType<Props> = () => null;
  const Part = lazy(() =>
    load().then(
      (part) => ({ default: part }),
      () => ({ default: Nothing }),
    ),
  );
  return function LateOrnament(props: Props) {
    return (
      <Suspense fallback={null}>
        <Part {...props} />
      </Suspense>
    );
  };
}
