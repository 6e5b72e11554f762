import type { DocumentAction } from '@/kit/document/documentAction'
import { showDone } from '@/kit/overlay/showDone'
import { renew } from '@/kit/page/useLoad'
import { useOnce } from '@/kit/useOnce'
import { confirm } from '@/platform/dialogs'
import { closeTodoTask, finishTodoTask, restartTodoTask, type TodoTask } from './todo.api'
import { openTodoSource } from './openTodoSource'
import { canRestart, isOpen } from './todoTask'

interface Options {
  /** The task is no longer what is shown. */
  changed: () => Promise<unknown>
  /** Told once a task is completed by hand. */
  finished: string
  /** The document on which a task is completed is about to open. */
  leaving?: (task: TodoTask) => void
  /** The kind of work decides on which part of the document one lands. */
  namesTask?: boolean
}

/** What can be done with a task, the likeliest last. */
export function taskActions(task: TodoTask, { changed, finished, leaving, namesTask }: Options) {
  const { once } = useOnce({ load: changed })
  const change = (question: string, request: typeof finishTodoTask, done: string) => () =>
    once(async () => {
      if (!(await confirm(question))) return
      await request({ body: { id: task.id } })
      await showDone(done)
      await renew(changed)
    })
  const restart: DocumentAction = { text: '重启', act: change('是否重启？', restartTodoTask, '重启成功') }
  if (canRestart(task)) return [restart]
  if (!isOpen(task)) return []

  const close: DocumentAction = {
    text: '关闭',
    act: change('您确定要关闭该待办？', closeTodoTask, '关闭成功'),
  }
  const finish: DocumentAction = task.isManualFinish
    ? { text: '完成', act: change('是否完成该待办？', finishTodoTask, finished) }
    : {
        text: '去完成',
        act() {
          leaving?.(task)
          const { finishSourceItem: item, finishSourceKey: key, taskName } = task
          return openTodoSource({ item, key, taskName: namesTask ? taskName : undefined })
        },
      }
  return [close, finish]
}
