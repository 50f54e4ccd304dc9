-- The name of an isle on the chart; pressing it plans the way there.

local T = require("service/Language").Text

ChartPin = class()

local OverTower = Vector3.New(0, 3.2, 1)

function ChartPin:Show(isle, name, isLit, press)
  self.lb:AddClick(self.gameObject, press)
  self.name.text = T(name)
  self.lit.Color = isLit and Color.New(1, 0.78, 0.34, 1) or Color.New(0.45, 0.52, 0.68, 1)
  -- It looks for its cameras when it is switched on.
  self.follow.Enabled = false
  self.follow.target, self.follow.offset3d = isle, OverTower
  self.follow.Enabled = true
end
