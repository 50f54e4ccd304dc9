-- Reports what players do. The client starts it; this game has nothing to report.

PlayerBIControler = {}

function PlayerBIControler.Init() end
