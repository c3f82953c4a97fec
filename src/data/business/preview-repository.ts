import { type BusinessRepository } from '@/data/business/business-repository';

let preview: BusinessRepository | null = null;

/** Lets previews and tests run the business screens without a backend. Null ends that. */
export function setPreviewBusinessRepository(repository: BusinessRepository | null): void {
  preview = repository;
}

export function previewBusinessRepository(): BusinessRepository | null {
  return preview;
}
