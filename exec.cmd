@rem `npm start` says "exec", so that no shell stays between npm and the server. The one of Windows has no such command.
@%*
