import type { ReactNode } from 'react';
import type { PagedList } from '../screen/usePagedList';
import { EmptyDataNotice } from './EmptyDataNotice';
import { PagedEnd } from './PagedEnd';
import { RetryNotice } from './RetryNotice';

interface Props {
  list: PagedList<unknown>;
  /** Stands there until the first page has come. */
  waiting?: ReactNode;
  /** What it says when there are none. */
  empty?: string;
  /** The rows. */
  children: ReactNode;
}

/** The rows of a list that grows, and its end; or what stands in their place while there are none. */
export function PagedRows({ list, waiting, empty, children }: Props) {
  if (list.missing) return <RetryNotice onRetry={list.reload} />;
  if (!list.items.length) return list.loading ? waiting : <EmptyDataNotice text={empty} />;
  return (
    <>
      {children}
      <PagedEnd list={list} />
    </>
  );
}
