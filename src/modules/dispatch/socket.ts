import { onScopeDispose } from 'vue'
import { onReturn } from '@/platform/shell'

type Timer = ReturnType<typeof setTimeout>

/** In milliseconds: how soon a lost connection is tried again. */
const AGAIN = 5000
/** After so long a silence the connection may be dead without either side knowing, and a new one is opened. */
const SILENCE = 90_000
/** How long a connection may take to open. */
const PATIENCE = 15_000

interface Listener<Message> {
  /** Asked for at each try. Without an address there is nothing to connect to yet. */
  address: () => string | undefined
  /** Answers with undefined for a frame that is no message. */
  read: (frame: unknown) => Message | undefined
  hear: (message: Message) => void
  /** No message has come for too long, though the socket was asked for one. */
  miss: () => void
}

/** Listens to a socket until its screen is left, and connects again whenever the connection is lost or silent. */
export function useSocket<Message>({ address, read, hear, miss }: Listener<Message>) {
  let socket: WebSocket | undefined
  let next: Timer | undefined
  function connectIn(time: number) {
    clearTimeout(next)
    next = setTimeout(connect, time)
  }

  let doubt: Timer | undefined
  /** A connection that is open may take its time until it speaks, but no longer than between two messages. */
  function doubtAfter(waited: number) {
    doubt = setTimeout(() => {
      if (socket?.readyState === WebSocket.OPEN && waited < SILENCE) doubtAfter(waited + PATIENCE)
      else miss()
    }, PATIENCE)
  }

  function connect() {
    end()
    // Counts from the first of several tries in a row.
    if (!doubt) doubtAfter(PATIENCE)
    // Set before the socket is made, which fails where the address is wrong.
    connectIn(AGAIN)
    const url = address()
    if (!url) return
    socket = new WebSocket(url)
    connectIn(SILENCE)
    socket.onmessage = ({ data }) => {
      connectIn(SILENCE)
      const message = read(data)
      if (!message) return
      clearTimeout(doubt)
      doubt = undefined
      hear(message)
    }
    socket.onclose = () => connectIn(AGAIN)
  }
  function end() {
    clearTimeout(next)
    if (!socket) return
    socket.onmessage = null
    socket.onclose = null
    socket.close()
    socket = undefined
  }

  // Not at once: the screen has to open even where the address is wrong.
  connectIn(0)
  /** While the phone slept, neither the clock nor the connection need have gone on. */
  const stopWaking = onReturn(() => connectIn(0))
  onScopeDispose(() => {
    stopWaking()
    clearTimeout(doubt)
    end()
  })
}
