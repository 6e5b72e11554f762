/** Whether somebody has to agree first; then it waits for `approved` or `refused`. Takes a purchase or a group. */
export const startApproval = (_sn: string) => false

/** Whoever acts agrees. */
export const consent = (_sn: string) => {}

/** It was taken back: nobody has to decide any more. */
export const endApproval = (_sn: string) => {}
