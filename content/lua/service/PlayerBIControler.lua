-- Reports what players do.

PlayerBIControler = {}

function PlayerBIControler.Init() end
