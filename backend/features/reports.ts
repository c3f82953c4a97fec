/*
 * Takes members' reports on beacons and stores each of them once. The choices are checked first,
 * then the beacon is looked up, and only then is the table searched for the same report.
 */
import { type Feature, forMembers, type Table } from '../feature';
import { raised } from '../refusal';
import { findOthersBeacon } from './community/hiding';

interface Report {
  event_id: string;
  member_id: string;
  target: string;
  reason: string;
}

const reported: Table<Report> = {
  name: 'beacon_reports',
  columns: {},
  key: ['event_id', 'member_id', 'target'],
};

const TARGETS = ['content', 'member'];
/**
 * Shared with the reports on notes, so a word added here is accepted there as well.
 */
export const REPORT_REASONS = ['inappropriate', 'misleading', 'privacy', 'child-safety', 'other'];

export const reports: Feature = {
  tables: [reported],
  functions: {
    report_community_beacon: forMembers(
      { event: 'uuid', target: 'text', reason: 'text' },
      ({ event, target, reason }, call) => {
        if (!TARGETS.includes(target) || !REPORT_REASONS.includes(reason)) {
          throw raised(400, 'Choose what to report, and why');
        }
        const row = {
          event_id: findOthersBeacon(call, event).id,
          member_id: call.member.id,
          target,
          reason,
        };
        const rows = call.rows(reported);
        // Compares the key columns only. One member can report both the content and the member
        // behind a beacon, but a second report on the same target isn't stored, even with another
        // reason.
        if (rows.some((other) => reported.key.every((column) => other[column] === row[column]))) {
          return 'already-reported';
        }
        rows.push(row);
        return 'reported';
      },
    ),
  },
};
