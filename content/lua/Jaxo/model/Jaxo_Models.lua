-- The game's data, one model a kind.

Jaxo_Models = {}

function Jaxo_Models.Init() end

function Jaxo_Models.Clear() end

Jaxo_Services = {}

function Jaxo_Services.Clear() end
