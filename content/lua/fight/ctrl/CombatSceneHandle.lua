-- Leads a battle.

CombatSceneHandle = {}

function CombatSceneHandle.Init() end
