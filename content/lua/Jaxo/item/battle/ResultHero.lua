-- A hero on the page of results; the fallen are dim.

ResultHero = class()

function ResultHero:Show(unit)
  LuaUtil.SetImage(self.face, unit.about.icon, false)
  local light = unit:IsAlive() and 1 or 0.35
  self.face.Color = Color.New(light, light, light, 1)
end
